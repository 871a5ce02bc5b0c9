import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTimers } from '@/services/clock';

const DOUBLE_TAP_MILLISECONDS = 400;

/**
 * Covers its parent for the first moment. The second half of a double tap on a row or on "Next Enquiry"
 * would land on whatever has taken that place, and one tap there can spend coins.
 */
export function SecondTapShield() {
  const [isUp, setUp] = useState(true);
  const timers = useTimers();
  useEffect(() => timers.after(DOUBLE_TAP_MILLISECONDS, () => setUp(false)), [timers]);
  // An empty view would be flattened away on a phone, and then catch nothing.
  return isUp ? <View testID="tap-shield" collapsable={false} style={StyleSheet.absoluteFill} /> : null;
}
