import { StyleSheet, View } from 'react-native';
import { Palette, Theme } from '@/theme';
import { PopupCard, Spinner, Text, TextBolder } from '@/widgets';

type SendingDialogProps = { title: string; percent?: number; barWidth?: number };

/** Only its host closes it. */
export function SendingDialog({ title, percent, barWidth = 200 }: SendingDialogProps) {
  return (
    <PopupCard visible label="Sending" closeIcon={false}>
      <View style={styles.body}>
        <Spinner size={28} />
        <TextBolder aria-live="polite" variant="lead">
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
