import { StyleSheet, View } from 'react-native';
import { Icon, Palette, Theme } from '@/theme';

const PLACES = [1, 2, 3, 4, 5];

/** Five stars, filled to `rating`, fractions included. */
export function RatingStars({ rating = 0, size = 16 }: { rating: number | undefined; size?: number }) {
  const filled = Math.min(Math.max(rating, 0), PLACES.length);
  const stars = (color: string) => (
    <View style={[styles.row, { width: size * PLACES.length }]}>
      {PLACES.map((place) => (
        <Icon key={place} name="star-filled" size={size} color={color} />
      ))}
    </View>
  );
  return (
    <View accessible role="img" aria-label={`Rated ${Number(filled.toFixed(1))} out of 5`}>
      {stars(Theme.DISABLE)}
      <View style={[styles.filled, { width: size * filled }]}>{stars(Palette.amber)}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  filled: { position: 'absolute', overflow: 'hidden' },
});
