import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isEmpty } from '@/services/isEmpty';
import { Theme } from '@/theme';
import { Text, TextBolder } from './Text';

const isWords = (node: ReactNode) => typeof node === 'string' || typeof node === 'number';

/** A label over its value. Without a value, nothing. */
export function DetailItem({ label, children }: { label?: string; children?: ReactNode }) {
  if (isEmpty(children)) return null;
  return (
    <View style={styles.item}>
      <TextBolder variant="body">{label}</TextBolder>
      {isWords(children) ? (
        <Text variant="body" tone="muted">
          {children}
        </Text>
      ) : (
        children
      )}
    </View>
  );
}

type ValueRowProps = {
  label: ReactNode;
  children?: ReactNode;
  /** The last line of a sum: bold, under a rule. */
  isTotal?: boolean;
};

/** A label with its value at the right, as in a bill. Without a value, nothing. */
export function ValueRow({ label, children, isTotal }: ValueRowProps) {
  if (isEmpty(children)) return null;
  const Words = isTotal ? TextBolder : Text;
  const variant = isTotal ? 'subtitle' : 'body';
  return (
    <View style={[styles.row, isTotal && styles.total]}>
      <View style={styles.label}>
        {isWords(label) ? (
          <Words variant={variant} tone={isTotal ? undefined : 'muted'}>
            {label}
          </Words>
        ) : (
          label
        )}
      </View>
      {isWords(children) ? (
        <Words variant={variant} style={styles.value}>
          {children}
        </Words>
      ) : (
        children
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  item: { marginTop: 15 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_LARGE,
    paddingVertical: Theme.SPACE_SMALL,
  },
  total: {
    marginTop: Theme.SPACE_SMALL,
    paddingTop: Theme.SPACE_MEDIUM,
    borderTopWidth: 1,
    borderTopColor: Theme.HAIRLINE_COLOR,
  },
  label: { flex: 1 },
  value: { maxWidth: '60%', textAlign: 'right', fontVariant: ['tabular-nums'] },
});
