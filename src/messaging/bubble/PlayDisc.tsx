import { StyleSheet, View } from 'react-native';
import { Icon, Palette, Theme } from '@/theme';

/** The mark of a class recording. */
export function PlayDisc() {
  return (
    <View style={styles.disc}>
      <Icon name="play-filled" size={20} color={Theme.WHITE_COLOR} />
    </View>
  );
}

const styles = StyleSheet.create({
  disc: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: Palette.recording,
  },
});
