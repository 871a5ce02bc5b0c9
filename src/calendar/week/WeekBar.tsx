import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { layout, TextBolder } from '@/widgets';
import { weekTitle } from './weeks';

/** The row over the strip: the months of the week, and the host's controls. */
export function WeekBar({ day, children }: { day: Date; children: ReactNode }) {
  return (
    <View style={styles.bar}>
      <TextBolder
        role="heading"
        aria-live="polite"
        variant="body"
        maxFontSizeMultiplier={1.3}
        style={layout.fill}
      >
        {weekTitle(day)}
      </TextBolder>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: Theme.SPACE_XLARGE,
    backgroundColor: Theme.OFF_WHITE_COLOR,
  },
});
