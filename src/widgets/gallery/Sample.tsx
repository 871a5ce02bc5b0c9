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
      <Text style={styles.caption}>{name}</Text>
      <View style={[styles.widgets, inRow && styles.row]}>{children}</View>
      {reported ? <Text style={styles.caption}>{`Reported: ${reported}`}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  caption: { fontSize: Theme.FONT_SIZE_SMALL, color: Theme.MEDIUM_TXT_COLOR },
  widgets: { gap: 10 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
});
