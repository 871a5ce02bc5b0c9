import { StyleSheet, View } from 'react-native';
import { Icon, Palette, Theme } from '@/theme';
import { Text } from '../text/Text';

/** A check mark before what has happened; with `failed`, a cross before what has not. */
export function DoneMark({ failed, children }: { failed?: boolean; children: string }) {
  return (
    <View style={styles.mark}>
      <Icon
        name={failed ? 'close' : 'check'}
        size={18}
        color={failed ? Palette.missed : Theme.PRIMARY_COLOR}
      />
      <Text aria-live="polite" variant="body" tone="muted" style={styles.words}>
        {children}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  mark: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: Theme.SPACE_SMALL },
  words: { flexShrink: 1 },
});
