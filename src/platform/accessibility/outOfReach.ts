import type { ViewStyle } from 'react-native';

/** For a page that stays mounted behind another. A phone's navigator takes such a page away by itself. */
export const outOfReach: ViewStyle = {};
