import { StyleSheet } from 'react-native';
import { Shadows, Theme } from '@/theme';
import { IconButton } from '@/widgets';

/** Floats over the foot of the details while most of them are still out of sight. */
export function ScrollDownButton({ onPress }: { onPress: () => void }) {
  return <IconButton icon="arrow-down" label="Scroll to the end" onPress={onPress} style={styles.down} />;
}

const styles = StyleSheet.create({
  down: {
    position: 'absolute',
    bottom: Theme.SPACE_MEDIUM,
    alignSelf: 'center',
    backgroundColor: Theme.WHITE_COLOR,
    boxShadow: Shadows.raised,
  },
});
