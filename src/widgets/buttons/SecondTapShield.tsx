import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTimers } from '@/services/clock';

const DOUBLE_TAP_MILLISECONDS = 400;

/**
 * The last child of whatever opens under a finger and can spend, send or leave the page. It covers its parent
 * for the first moment, in which the second half of a double tap would land there. A new `key` raises it again.
 */
export function SecondTapShield() {
  const [isUp, setUp] = useState(true);
  const timers = useTimers();
  useEffect(() => timers.after(DOUBLE_TAP_MILLISECONDS, () => setUp(false)), [timers]);
  // An empty view would be flattened away on a phone, and then catch nothing.
  return isUp ? <View testID="tap-shield" collapsable={false} style={StyleSheet.absoluteFill} /> : null;
}
