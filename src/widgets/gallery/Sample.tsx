import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { Text } from '../text/Text';

type SampleProps = {
  /** The names of the widgets shown. */
  name: string;
  inRow?: boolean;
  /** What the widget has told its host. */
  reported?: string;
  children: ReactNode;
};

export function Sample({ name, inRow, reported, children }: SampleProps) {
  return (
    <View>
      <Text variant="caption" tone="muted" style={styles.caption}>
        {name}
      </Text>
      <View style={[styles.widgets, inRow && styles.row]}>{children}</View>
      {reported ? (
        <Text variant="caption" tone="muted" style={styles.caption}>{`Reported: ${reported}`}</Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  caption: { marginBottom: Theme.SPACE_SMALL, lineHeight: 22 },
  widgets: { gap: 10 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
});
