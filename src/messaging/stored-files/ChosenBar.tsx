import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Shadows, Theme } from '@/theme';
import { TextBolder } from '@/widgets';

type ChosenBarProps = { icon?: ReactNode; summary: string; children: ReactNode };

/** Under a list: what is chosen, and the button that goes on with it. */
export function ChosenBar({ icon, summary, children }: ChosenBarProps) {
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
