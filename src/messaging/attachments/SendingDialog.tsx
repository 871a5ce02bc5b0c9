import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Palette, Theme } from '@/theme';
import { PopupCard, Spinner, Text, TextBolder } from '@/widgets';
import { SendingLine } from './SendingLine';

type SendingDialogProps = {
  title?: string;
  percent?: number;
  barWidth?: number;
  /** By default a line takes the dialog's place. */
  onClose?: () => void;
};

/** For as long as something is being sent, which goes on without the dialog. Untitled it is a line. */
export function SendingDialog({ title, percent, barWidth = 200, onClose }: SendingDialogProps) {
  const [isClosed, setClosed] = useState(false);
  if (!title || isClosed) return <SendingLine title={title} />;
  return (
    <PopupCard visible label="Sending" closeOnBackdrop={false} onClose={onClose ?? (() => setClosed(true))}>
      <View style={styles.body}>
        <Spinner size={28} />
        <TextBolder role="status" variant="lead">
          {title}
        </TextBolder>
        {percent === undefined ? null : (
          <>
            <View
              accessible
              role="progressbar"
              aria-label="Sent"
              aria-valuenow={percent}
              style={[styles.bar, { width: barWidth }]}
            >
              <View style={[styles.sent, { width: `${percent}%` }]} />
            </View>
            <Text variant="note" tone="muted">{`${percent} %`}</Text>
          </>
        )}
      </View>
    </PopupCard>
  );
}

const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: Theme.SPACE_LARGE },
  bar: {
    maxWidth: '100%',
    height: 6,
    overflow: 'hidden',
    borderRadius: 3,
    backgroundColor: Palette.notYetSent,
  },
  sent: { height: 6, backgroundColor: Theme.SECONDARY_COLOR },
});
