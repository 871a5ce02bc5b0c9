import { AccessibilityInfo } from 'react-native';

/** Has a screen reader say what appeared away from its focus, after what it is saying now. */
export function announce(text: string) {
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
}
