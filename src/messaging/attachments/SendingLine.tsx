import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { Spinner, Text } from '@/widgets';

export function SendingLine({ title = 'Sending Attachment' }: { title?: string }) {
  return (
    <View style={styles.line}>
      <Spinner size={16} style={styles.spinner} />
      <Text role="status" variant="note" tone="muted" style={styles.text}>
        {title}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_MEDIUM,
    paddingHorizontal: Theme.SPACE_XLARGE,
    paddingVertical: Theme.SPACE_MEDIUM,
  },
  spinner: { flexGrow: 0 },
  text: { marginBottom: 0 },
});
