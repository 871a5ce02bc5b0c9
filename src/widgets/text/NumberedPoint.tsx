import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { TextBolder } from './Text';

type Props = { number: number; headline: string; children: ReactNode };

/** One step of an explanation, behind its number in a green circle. */
export function NumberedPoint({ number, headline, children }: Props) {
  return (
    <View style={styles.point}>
      <View style={styles.circle}>
        <TextBolder variant="body" tone="white" allowFontScaling={false}>
          {number}
        </TextBolder>
      </View>
      <View style={styles.words}>
        <TextBolder variant="lead">{headline}</TextBolder>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  point: { flexDirection: 'row', gap: Theme.SPACE_LARGE },
  circle: {
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.PRIMARY_COLOR,
  },
  words: { flex: 1, gap: Theme.SPACE_SMALL, paddingTop: 3 },
});
