import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { layout, Text, TextBolder, ValueRow } from '@/widgets';

type Props = { label: ReactNode; children: string };

/** A main line of a statement. A label that is no text is drawn as it is. */
export function AmountLine({ label, children }: Props) {
  return (
    <ValueRow label={typeof label === 'string' ? <TextBolder variant="body">{label}</TextBolder> : label}>
      <TextBolder variant="body" style={layout.evenFigures}>
        {children}
      </TextBolder>
    </ValueRow>
  );
}

/** A part of the `AmountLine` above it. */
export function PartLine({ label, children }: Props) {
  return (
    <View style={styles.part}>
      <ValueRow
        label={
          <Text variant="note" tone="muted">
            {label}
          </Text>
        }
      >
        <Text variant="note" tone="muted" style={layout.evenFigures}>
          {children}
        </Text>
      </ValueRow>
    </View>
  );
}

const styles = StyleSheet.create({ part: { paddingLeft: Theme.SPACE_LARGE } });
