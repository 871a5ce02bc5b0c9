import { ScrollView, StyleSheet } from 'react-native';
import { showAlert } from '@/platform/dialogs';
import { useTimers } from '@/services/clock';
import { useIsInFront } from '@/services/navigation/screenHooks';
import { Theme } from '@/theme';
import { Text } from '@/widgets';

/** The sending dialog must have faded, or an iPhone takes the alert away with it. */
const ALERT_DELAY = 1000;

/** Whoever has left the screen is told by the snack bar instead. */
export function useFailureAlert() {
  const timers = useTimers();
  const isInFront = useIsInFront();
  return () =>
    timers.after(ALERT_DELAY, () => {
      if (isInFront()) showAlert('', 'Oops Something went wrong.. Try again');
    });
}

export type NotSent = { name?: string; refusal?: string; isRecipient?: boolean };

export function notSentText(notSent: NotSent[]) {
  const names = notSent.map(({ name }) => name).join(', ');
  return notSent[0]?.isRecipient ? `Your message was not sent to ${names}.` : `Not sent: ${names}`;
}

/** Names the files, or the recipients, that a sending left out. */
export function NotSentNotice({ notSent }: { notSent: NotSent[] }) {
  if (notSent.length === 0) return null;
  const lines = [
    'Some error occured',
    notSentText(notSent),
    ...new Set(notSent.map(({ refusal }) => refusal).filter(Boolean)),
  ];
  return (
    <ScrollView style={styles.notice}>
      <Text role="alert" variant="note" tone="error" style={styles.text}>
        {lines.join('\n')}
      </Text>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  notice: {
    flexGrow: 0,
    flexShrink: 0,
    maxHeight: 96,
    borderTopWidth: 1,
    borderTopColor: Theme.HAIRLINE_COLOR,
  },
  text: { paddingHorizontal: Theme.SPACE_XLARGE, paddingVertical: Theme.SPACE_MEDIUM },
});
