import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useWatched } from '@/platform/common/signal';
import { accountZone, secondsUntil } from '@/services/dates/accountClock';
import { classInstants, type DatedClass } from '@/services/dates/classTimes';
import type { Id } from '@/services/navigation/routes';
import { launchLiveClass } from '@/services/video-class/LiveClassUtils';
import { Palette, Theme } from '@/theme';
import { layout, TextBolder } from '@/widgets';
import { CountdownTimer } from '@/widgets/countdown/CountdownTimer';

const LAUNCH_SECONDS = 900;

type ClassStart = ReturnType<typeof useClassStart>;

/** Of all the countdown's ticks, two redraw the screen: that from which the class can be launched, and the last. */
export function useClassStart(event: DatedClass) {
  useWatched(accountZone);
  const startsAt = classInstants(event)?.start;
  // Each holds the start that it was seen for, which moves when the zone becomes known.
  const [near, setNear] = useState<number>();
  const [runOut, setRunOut] = useState<number>();
  const seconds = runOut === startsAt ? 0 : (secondsUntil(startsAt) ?? 0);

  function onTick(secondsLeft: number) {
    if (secondsLeft < LAUNCH_SECONDS) setNear(startsAt);
    if (secondsLeft === 0) setRunOut(startsAt);
  }

  return { seconds, canLaunch: near === startsAt || seconds < LAUNCH_SECONDS, onTick };
}

export function ClassCountdown({ start: { seconds, onTick } }: { start: ClassStart }) {
  return (
    <View style={styles.block}>
      <TextBolder variant="lead" style={layout.centred}>
        {seconds > 0 ? 'Live Class will begin in' : 'Class is Scheduled to start now'}
      </TextBolder>
      {seconds > 0 ? (
        <CountdownTimer
          until={seconds}
          updateTimer={onTick}
          size={28}
          digitBgColor={Palette.tick}
          timeTxtColor={Theme.DARK_TXT_COLOR}
        />
      ) : null}
    </View>
  );
}

/** Leave the class's screen first, so that the launcher does not stand on it. */
export function launchClassAt(classUrl: string | undefined, sessionId: Id) {
  const id = Number.parseInt(classUrl?.split('=')[1] ?? '', 10);
  launchLiveClass(Number.isNaN(id) ? '' : id, sessionId);
}

const styles = StyleSheet.create({
  block: {
    alignItems: 'center',
    gap: Theme.SPACE_MEDIUM,
    paddingVertical: Theme.SPACE_XLARGE,
    borderRadius: 12,
    backgroundColor: Theme.LIST_BACKGROUND_COLOR,
  },
});
