import type { ViewStyle } from 'react-native';

// Not `display: none`: a long list would measure itself as empty and lose its place. What is only invisible
// would still be laid out with every row that the shown list draws.
export const outOfReach = { visibility: 'hidden', contentVisibility: 'hidden' } as ViewStyle;
