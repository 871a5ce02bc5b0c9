import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, Palette, Theme } from '@/theme';
import { InfoPopover, Text, TextBolder } from '@/widgets';
import { hoursText } from './studentTexts';

type NameProps = { name: string | undefined; isClosed?: boolean; isHeading?: boolean; children?: ReactNode };

export function NameLine({ name, isClosed, isHeading, children }: NameProps) {
  return (
    <View style={styles.line}>
      <TextBolder
        role={isHeading ? 'heading' : undefined}
        numberOfLines={1}
        variant="subtitle"
        style={styles.words}
      >
        {name}
      </TextBolder>
      {children}
      {isClosed ? (
        <Text variant="caption" tone="faint">
          Closed Account
        </Text>
      ) : null}
    </View>
  );
}

/** Nothing without a value. */
export function DetailLine({ children }: { children: string | false | null | undefined }) {
  return children ? (
    <Text variant="note" tone="muted">
      {children}
    </Text>
  ) : null;
}

export function GroupLine({ name, color }: { name: string | undefined; color: string | undefined }) {
  if (!name) return null;
  const tint = color || Palette.noGroup;
  return (
    <View style={styles.line}>
      <TextBolder numberOfLines={1} variant="note" style={[styles.words, { color: tint }]}>
        {name}
      </TextBolder>
      <Icon name="group" size={18} color={tint} />
    </View>
  );
}

type HoursProps = {
  completed: number | undefined;
  paid: number | undefined;
  hasNoneLeft: boolean | undefined;
};

export function CompletedHours({ completed, paid, hasNoneLeft }: HoursProps) {
  return (
    <View style={styles.wrappingLine}>
      <DetailLine>{hoursText(completed, paid)}</DetailLine>
      {hasNoneLeft ? (
        <View style={styles.line}>
          <Icon name="error" size={14} color={Theme.ORANGE_COLOR} />
          <Text variant="caption" tone="muted">
            0 Paid hours
          </Text>
        </View>
      ) : null}
      {paid ? null : (
        <InfoPopover
          label="No Payment"
          text="This Student has not made a payment via Brivolo"
          size={16}
          style={styles.noPayment}
        >
          <Text variant="note" tone="faint">
            - No Payment
          </Text>
        </InfoPopover>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: Theme.SPACE_SMALL },
  wrappingLine: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  words: { flexShrink: 1, maxWidth: '100%' },
  noPayment: { minHeight: 28 },
});
