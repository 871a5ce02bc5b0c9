import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { TextBolder } from '@/widgets';

type Props = { number: number; headline: string; children: ReactNode };

/** One step of an explanation, behind its number in a green circle. */
export function NumberedPoint({ number, headline, children }: Props) {
  return (
    <View style={styles.point}>
      <View style={styles.circle}>
        <TextBolder variant="subtitle" tone="white" allowFontScaling={false}>
          {number}
        </TextBolder>
      </View>
      <View style={styles.words}>
        <TextBolder variant="subtitle">{headline}</TextBolder>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  point: { flexDirection: 'row', gap: Theme.SPACE_LARGE },
  circle: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.PRIMARY_COLOR,
  },
  words: { flex: 1, gap: Theme.SPACE_SMALL, paddingTop: 5 },
});
