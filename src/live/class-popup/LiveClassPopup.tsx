import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { announce } from '@/platform/accessibility/screenReader';
import { useWatched } from '@/platform/common/signal';
import { onAppStateChange } from '@/platform/lifecycle';
import { clock, useTimers } from '@/services/clock';
import { NavigationService } from '@/services/navigation/NavigationService';
import { useNews } from '@/services/news';
import { useClassInFront } from '@/services/video-class/classInFront';
import { Shadows, Theme } from '@/theme';
import { Button, IconButton, layout, PersonAvatar, Text, TextBolder } from '@/widgets';
import { announcement, checkAgain, statusText, type TimedClass } from './announcement';

export { announcement };

/** It stands under the screens and not over them, so that it covers no tab and no button. */
export function LiveClassPopup() {
  const { shown, answers } = useWatched(announcement);
  const classInFront = useClassInFront();
  useNews({ answers, catchUp: announcement.catchUp });
  // No timer runs while the phone sleeps.
  useEffect(
    () => onAppStateChange((state) => state === 'active' && NavigationService.isHomeOpen() && checkAgain()),
    [],
  );
  if (!shown || String(shown.courseSessionId) === String(classInFront)) return null;
  return <Bar key={shown.courseSessionId} liveClass={shown} />;
}

function Bar({ liveClass }: { liveClass: TimedClass }) {
  const { courseName, attendeeNameString, photoUrl, attendeeList, endsAt } = liveClass;
  const [now, setNow] = useState(clock.now);
  const timers = useTimers();
  useEffect(
    () =>
      timers.every(1000, () => {
        if (clock.now() < endsAt) setNow(clock.now());
        // Not hidden for good: the phone's clock may have been set, and the server's time comes with the next answer.
        else announcement.change({ shown: undefined });
      }),
    [timers, endsAt],
  );
  const status = statusText(liveClass, now);
  const [firstWords] = useState(`${courseName ?? ''}: ${status}`);
  useEffect(() => announce(firstWords), [firstWords]);

  return (
    <View role="region" aria-label="Live class" style={styles.bar}>
      <View style={styles.lines}>
        <TextBolder variant="body" numberOfLines={1}>
          {courseName}
        </TextBolder>
        <View style={styles.students}>
          {photoUrl || attendeeNameString ? (
            <PersonAvatar
              name={attendeeNameString}
              imageUrl={photoUrl || attendeeList?.[0]?.imageUrl}
              size={20}
            />
          ) : null}
          <Text variant="note" tone="muted" numberOfLines={2} style={layout.fill}>
            {attendeeNameString}
          </Text>
        </View>
        <TextBolder role="timer" variant="note" style={styles.status}>
          {status}
        </TextBolder>
      </View>
      <Button onPress={announcement.viewClass}>View Class</Button>
      <IconButton
        icon="close"
        label="Close reminder"
        size={18}
        onPress={announcement.hide}
        style={layout.atStart}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: Theme.SPACE_LARGE,
    borderTopWidth: 2,
    borderColor: Theme.PRIMARY_COLOR,
    backgroundColor: Theme.WHITE_COLOR,
    boxShadow: Shadows.raised,
  },
  lines: { flex: 1, gap: 2, paddingRight: Theme.SPACE_MEDIUM, paddingVertical: 6 },
  students: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  status: { color: Theme.ORANGE_COLOR, fontVariant: ['tabular-nums'] },
});
