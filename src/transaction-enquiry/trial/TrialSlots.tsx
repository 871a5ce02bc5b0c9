import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigate } from '@/services/navigation/NavigationService';
import { Icon, Theme } from '@/theme';
import { LinkText, layout, Text, TextBolder, Touchable } from '@/widgets';
import type { TrialSlot } from '../routes';

const SLOTS_SHOWN = 5;
const PLACES = 5;

const openCalendar = () => navigate('CalendarPage', { isTrialClass: true });

/** The next trial slots, folded away at first. */
export function TrialSlots({ slots }: { slots: TrialSlot[] | null | undefined }) {
  const [showCalendar, setShowCalendar] = useState(false);
  if (!slots) {
    return (
      <View style={[styles.box, styles.none]}>
        <Text variant="body">
          Sorry you don't have any available trial slots at the moment.Please create one by going to your
          calendar.
        </Text>
        <LinkText onPress={openCalendar}>Go to Calendar</LinkText>
      </View>
    );
  }

  return (
    <View style={styles.box}>
      <Touchable
        aria-expanded={showCalendar}
        onPress={() => setShowCalendar(!showCalendar)}
        style={styles.heading}
      >
        <TextBolder variant="body" style={layout.fill}>
          {showCalendar ? `Next ${slots.length} available Trial Slots` : 'View available Trial Slots'}
        </TextBolder>
        <Icon name={showCalendar ? 'chevron-up' : 'chevron-down'} size={20} color={Theme.SECONDARY_COLOR} />
      </Touchable>
      {showCalendar ? (
        <>
          <Row isHead cells={['Date', 'Time', 'Students in this Class']} />
          {slots
            .slice(0, SLOTS_SHOWN)
            .map(({ date = '', day = '', startTime = '', endTime = '', attendeeCount = 0 }, place) => (
              <Row
                // biome-ignore lint/suspicious/noArrayIndexKey: slots have no id, and never change places
                key={place}
                // The unseen blank lets a narrow column break there.
                cells={[`${date},\u200b${day}`, `${startTime}-${endTime}`, `${attendeeCount}/${PLACES}`]}
              />
            ))}
          <View style={styles.add}>
            <LinkText onPress={openCalendar}>Add trial slot</LinkText>
          </View>
        </>
      ) : null}
    </View>
  );
}

function Row({ cells: [date, time, students], isHead }: { cells: string[]; isHead?: boolean }) {
  const Cell = isHead ? TextBolder : Text;
  return (
    <View style={styles.row}>
      <Cell variant="caption" style={styles.date}>
        {date}
      </Cell>
      <Cell variant="caption" style={styles.time}>
        {time}
      </Cell>
      <Cell variant="caption" style={styles.students}>
        {students}
      </Cell>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    paddingHorizontal: Theme.SPACE_LARGE,
    borderWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
    borderRadius: 10,
  },
  none: { paddingTop: Theme.SPACE_LARGE },
  heading: { minHeight: 48, flexDirection: 'row', alignItems: 'center' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_SMALL,
    paddingVertical: Theme.SPACE_MEDIUM,
    borderTopWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
  },
  date: { flex: 3 },
  time: { flex: 4 },
  students: { flex: 3, textAlign: 'right' },
  add: { alignItems: 'flex-end' },
});
