import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { TextBolder } from '@/widgets';

export function RankCircle({ rank }: { rank: number | string }) {
  return (
    <View accessible role="img" aria-label={`Rank ${rank}`} style={styles.circle}>
      <TextBolder variant="note" tone="white">
        {rank}
      </TextBolder>
    </View>
  );
}

const styles = StyleSheet.create({
  circle: {
    minWidth: 36,
    minHeight: 36,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: Theme.SPACE_SMALL,
    borderRadius: 18,
    backgroundColor: Theme.SECONDARY_COLOR,
  },
});
