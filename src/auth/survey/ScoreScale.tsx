import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { CircularButton, Text } from '@/widgets';

const RED_TO_GREEN = [
  'rgb(230, 75, 75)',
  'rgb(238, 100, 70)',
  'rgb(240, 138, 88)',
  'rgb(240, 167, 85)',
  'rgb(250, 195, 98)',
  'rgb(225, 198, 60)',
  'rgb(194, 204, 51)',
  'rgb(156, 205, 50)',
  'rgb(125, 200, 60)',
  'rgb(103, 165, 69)',
];

export function ScoreScale({ onChoose }: { onChoose: (score: number) => void }) {
  return (
    <View style={styles.scale}>
      <View style={[styles.row, styles.scores]}>
        {RED_TO_GREEN.map((backgroundColor, place) => (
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
