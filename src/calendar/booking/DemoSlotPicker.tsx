import { useRef, useState } from 'react';
import { View } from 'react-native';
import { MINUTES_OF_A_DAY } from '@/services/dates/classTimes';
import { Icon, type IconName, Palette, Theme } from '@/theme';
import { Button, IconButton, layout, PopupCard, Text } from '@/widgets';
import { DayTimeline, type TimelineHandle } from '../timeline/DayTimeline';
import { useNow } from '../timeline/useNow';
import { WeekBar } from '../week/WeekBar';
import { WeekStrip } from '../week/WeekStrip';
import { turnedBy } from './pickerDays';
import { SlotSelector } from './SlotSelector';
import { fitAt, type SelectedSlot, selectedSlotOf } from './slotFit';
import { type PickedDemo, usePickerDay } from './usePickerDay';

type Props = PickedDemo & {
  isReschedule: boolean;
  topicId: number | undefined;
  onBookSlotPressed: (choice: { selectedSlot: SelectedSlot }) => void;
};

/** Four weeks in which to find a time that suits both provider and student. It books nothing itself. */
export function DemoSlotPicker({ isReschedule, topicId, onBookSlotPressed, ...demo }: Props) {
  const now = useNow();
  const timeline = useRef<TimelineHandle>(null);
  const { days, choose, demoMinutes, load } = usePickerDay(demo);
  const { day } = days;
  const loaded = load.data;
  // Each load puts the selector back at its own first start.
  const [moved, setMoved] = useState<{ on: typeof loaded; start: number }>();
  const [isAsking, setAsking] = useState(false);

  const wanted = (moved?.on === loaded ? moved?.start : loaded?.firstStart) ?? 0;
  const start = Math.min(wanted, MINUTES_OF_A_DAY - demoMinutes);
  const spanFrom = (minute: number) => ({ start: minute, end: minute + demoMinutes });
  const fit = loaded && fitAt(spanFrom(start), { day, now, busyTimes: loaded.busyTimes, topicId });
  const reveal = (minute: number) => timeline.current?.reveal(spanFrom(minute));

  /** The timeline follows, so that nobody drags the selector out of sight. */
  function move(minute: number) {
    setMoved({ on: loaded, start: minute });
    reveal(minute);
  }

  function handBack() {
    setAsking(false);
    if (fit?.matches) onBookSlotPressed({ selectedSlot: selectedSlotOf(fit, day) });
  }

  const arrow = (weeks: 1 | -1, name: IconName) => {
    const turned = turnedBy(weeks, days, now);
    const icon = <Icon name={name} size={22} color={turned ? Theme.SECONDARY_COLOR : Palette.paleGrey} />;
    return { icon, disabled: !turned, repeats: true, onPress: () => choose(turned) };
  };

  return (
    <>
      <WeekBar day={day}>
        <IconButton label="Previous week" {...arrow(-1, 'chevron-left')} />
        <IconButton label="Next week" {...arrow(1, 'chevron-right')} />
      </WeekBar>
      <WeekStrip
        futureOnly
        selectedDay={day}
        today={now}
        onSelect={(chosen) => choose({ ...days, day: chosen })}
        onSwipe={(weeks) => choose(turnedBy(weeks, days, now))}
      />
      <DayTimeline
        ref={timeline}
        day={day}
        now={now}
        load={load}
        events={loaded?.busyTimes.map(({ event }) => event)}
        minuteOfInterest={start}
        onResize={() => reveal(start)}
      >
        {fit ? (
          <SlotSelector start={start} minutes={demoMinutes} fit={fit} showsHint={!moved} onMove={move} />
        ) : null}
      </DayTimeline>
      <View style={layout.foot}>
        <Button
          disabled={!fit?.matches}
          onPress={fit?.event && !fit.event.isGroupDemoClass ? () => setAsking(true) : handBack}
        >
          {isReschedule ? 'Reschedule Demo' : 'Book Demo'}
        </Button>
      </View>
      <PopupCard
        visible={isAsking}
        onClose={() => setAsking(false)}
        title="Are you sure?"
        closeIcon
        buttons={[
          { label: 'Yes', onPress: handBack },
          { label: 'No', outlined: true, onPress: () => setAsking(false) },
        ]}
      >
        <Text variant="lead" tone="muted" style={layout.centred}>
          This action will add a Demo Student to a regular class. You will have both Demo Student and your
          Regular Students in one class.
        </Text>
      </PopupCard>
    </>
  );
}
