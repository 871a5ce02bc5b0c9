import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type DateValue, formatDate } from '@/services/dates/DateUtils';
import { Theme } from '@/theme';
import { layout, Text, TextBolder, Touchable } from '@/widgets';

type Props = {
  date: DateValue;
  title: string | undefined;
  /** The lines under the title; absent ones are left out. */
  details: (string | false | undefined)[];
  amount?: string;
  onPress?: () => void;
  /** Under the details. */
  children?: ReactNode;
};

/** One payment or transfer, behind a calendar leaf with its day. */
export function PaymentRow({ date, title, details, amount, onPress, children }: Props) {
  const content = (
    <>
      <View style={styles.date}>
        <View style={styles.leaf}>
          <TextBolder variant="subtitle" maxFontSizeMultiplier={1.3}>
            {formatDate(date, 'D')}
          </TextBolder>
        </View>
        <Text variant="caption" tone="muted">
          {formatDate(date, 'MMM YY')}
        </Text>
      </View>
      <View style={layout.fill}>
        <View style={styles.head}>
          <TextBolder variant="body" style={layout.fill}>
            {title}
          </TextBolder>
          {amount ? <TextBolder variant="body">{amount}</TextBolder> : null}
        </View>
        <Text variant="note" tone="muted">
          {details.filter(Boolean).join('\n')}
        </Text>
        {children}
      </View>
    </>
  );
  return onPress ? (
    <Touchable feedback="highlight" onPress={onPress} style={[styles.row, styles.inList]}>
      {content}
    </Touchable>
  ) : (
    <View style={styles.row}>{content}</View>
  );
}

export const NO_TRANSFERS = 'No payment has been transferred to your bank account';

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: Theme.SPACE_LARGE, paddingVertical: Theme.SPACE_MEDIUM },
  inList: {
    paddingHorizontal: Theme.SPACE_XLARGE,
    paddingVertical: Theme.SPACE_LARGE,
    borderBottomWidth: 1,
    borderBottomColor: Theme.HAIRLINE_COLOR,
  },
  date: { minWidth: 44, alignItems: 'center', gap: 2 },
  leaf: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderTopWidth: 8,
    borderRadius: 7,
    borderColor: Theme.SECONDARY_COLOR,
  },
  head: { flexDirection: 'row', gap: Theme.SPACE_MEDIUM },
});
