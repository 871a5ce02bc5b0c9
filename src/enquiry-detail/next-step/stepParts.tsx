import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { Button, LinkText, layout, Pill, Text, TextBolder, type TextProps } from '@/widgets';

// What every next step is made of.

/** The orange badge and the step's title, over the step itself. */
export function NextStepFrame({ title, children }: { title: string; children: ReactNode }) {
  return (
    <StepColumn>
      <View style={styles.titleRow}>
        <Pill label=" Next Step " tone="orange" />
        <TextBolder role="heading" variant="title" style={styles.title}>
          {title}
        </TextBolder>
      </View>
      {children}
    </StepColumn>
  );
}

/** Spaces the lines of a step that stands without the frame. */
export function StepColumn({ children }: { children: ReactNode }) {
  return <View style={styles.column}>{children}</View>;
}

/** Buttons of equal width, side by side while they fit. */
export function StepRow({ children }: { children: ReactNode[] }) {
  return (
    <View style={styles.row}>
      {children.filter(Boolean).map((child, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the columns never change places
        <View key={place} style={styles.cell}>
          {child}
        </View>
      ))}
    </View>
  );
}

export function StepText({ style, ...props }: TextProps) {
  return <Text variant="body" {...props} style={[layout.centred, style]} />;
}

/** A sentence and the one button that answers it. */
export function StepAction({ text, button, onPress }: { text: string; button: string; onPress: () => void }) {
  return (
    <>
      <StepText>{text}</StepText>
      <Button onPress={onPress}>{button}</Button>
    </>
  );
}

export type WaysOut = { onArchive: () => void; onReport: () => void };

export function ArchiveOrReportLine({
  lead = 'If Student is not Interested, you can',
  onArchive,
  onReport,
}: WaysOut & { lead?: string }) {
  return (
    <View style={styles.waysOut}>
      <StepText variant="note" tone="faint">
        {lead}
      </StepText>
      <View style={styles.links}>
        <LinkText onPress={onArchive} variant="note">
          Archive this Enquiry
        </LinkText>
        <StepText variant="note" tone="faint">
          or
        </StepText>
        <LinkText onPress={onReport} variant="note">
          Report an Issue
        </LinkText>
      </View>
    </View>
  );
}

const centredRow = {
  flexDirection: 'row',
  flexWrap: 'wrap',
  alignItems: 'center',
  justifyContent: 'center',
} as const;

const styles = StyleSheet.create({
  column: { gap: Theme.SPACE_LARGE },
  titleRow: { ...centredRow, gap: Theme.SPACE_MEDIUM },
  title: { flexShrink: 1, textAlign: 'center' },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: Theme.SPACE_LARGE },
  cell: { flexGrow: 1, minWidth: '45%', maxWidth: '100%', gap: 6 },
  waysOut: { marginBottom: -10 },
  links: { ...centredRow, marginTop: -8, columnGap: 6 },
});
