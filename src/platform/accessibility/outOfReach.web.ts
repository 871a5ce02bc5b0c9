import type { ViewStyle } from 'react-native';

// Not `display: none`: a long list would measure itself as empty and lose its place.
export const outOfReach = { visibility: 'hidden' } as ViewStyle;
