import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { Spinner, Text } from '@/widgets';

/** For what is sent without a dialog, or waits for its turn. */
export function SendingLine() {
  return (
    <View style={styles.line}>
      <Spinner size={16} style={styles.spinner} />
      <Text aria-live="polite" variant="note" tone="muted" style={styles.text}>
        Sending Attachment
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
