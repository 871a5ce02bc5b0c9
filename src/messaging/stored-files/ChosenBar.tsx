import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Shadows, Theme } from '@/theme';
import { TextBolder } from '@/widgets';

type ChosenBarProps = { isEmpty: boolean; icon?: ReactNode; summary: string; children: ReactNode };

/**
 * Under a list: what is chosen, and the button that goes on with it. Its room is kept from the start, as the
 * button must not come to lie where the next row is about to be ticked.
 */
export function ChosenBar({ isEmpty, icon, summary, children }: ChosenBarProps) {
  if (isEmpty) return <View style={styles.bar} />;
  return (
    <View testID="chosen" style={styles.bar}>
      {icon}
      <TextBolder aria-live="polite" numberOfLines={3} variant="body" style={styles.summary}>
        {summary}
      </TextBolder>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    minHeight: 44 + 2 * Theme.SPACE_MEDIUM,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_MEDIUM,
    paddingHorizontal: Theme.SPACE_XLARGE,
    paddingVertical: Theme.SPACE_MEDIUM,
    boxShadow: Shadows.raised,
    backgroundColor: Theme.WHITE_COLOR,
  },
  summary: { flex: 1 },
});
