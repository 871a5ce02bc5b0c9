import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { IconButton } from '../buttons/IconButton';
import { TextBolder } from '../text/Text';

export function DialogTitle({ children, onClose }: { children: string; onClose: () => void }) {
  return (
    <View style={styles.row}>
      <TextBolder role="heading" style={styles.title}>
        {children}
      </TextBolder>
      <IconButton icon="close" label="Close" size={20} onPress={onClose} style={styles.cross} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  title: { flex: 1, marginBottom: 0, fontSize: Theme.FONT_SIZE_XLARGE },
  cross: { marginVertical: -10, marginRight: -12 },
});
