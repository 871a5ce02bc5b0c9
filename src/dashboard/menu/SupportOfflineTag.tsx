import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { clock, useTimers } from '@/services/clock';
import { Theme } from '@/theme';
import { TextBolder } from '@/widgets';
import { type SupportKind, supportHours } from './supportHours';

const CHECK_EVERY = 6000;

export function SupportOfflineTag({ type }: { type: SupportKind }) {
  const [isOnline, setOnline] = useState(() => supportHours[type](clock.date()));
  const timers = useTimers();
  useEffect(
    () => timers.every(CHECK_EVERY, () => setOnline(supportHours[type](clock.date()))),
    [timers, type],
  );

  return isOnline ? null : <TextBolder style={styles.tag}>- Offline</TextBolder>;
}

const styles = StyleSheet.create({
  tag: { marginBottom: 0, fontSize: Theme.FONT_SIZE_SMALL, lineHeight: 18, color: Theme.ERROR_TEXT_COLOR },
});
