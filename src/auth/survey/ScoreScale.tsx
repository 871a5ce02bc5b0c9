import { StyleSheet, View } from 'react-native';
import { Palette, Theme } from '@/theme';
import { CircularButton, Text } from '@/widgets';

export function ScoreScale({ onChoose }: { onChoose: (score: number) => void }) {
  return (
    <View style={styles.scale}>
      <View style={[styles.row, styles.scores]}>
        {Palette.surveyScores.map((backgroundColor, place) => (
          <CircularButton
            key={backgroundColor}
            containerStyle={[styles.score, { backgroundColor }]}
            onPress={() => onChoose(place + 1)}
          >
            {place + 1}
          </CircularButton>
        ))}
      </View>
      <View style={styles.row}>
        <Text variant="caption" tone="faint">
          1 - Not Likely at all
        </Text>
        <Text variant="caption" tone="faint">
          10 - Extremely likely
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  scale: { gap: Theme.SPACE_MEDIUM },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  scores: { paddingHorizontal: 2, borderWidth: 1, borderColor: Theme.HAIRLINE_COLOR, borderRadius: 10 },
  // Ten must fit side by side on the narrowest phone.
  score: { minWidth: 26, minHeight: 26 },
});
