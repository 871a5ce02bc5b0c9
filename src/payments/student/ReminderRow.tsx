import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import type { Id } from '@/services/navigation/routes';
import { getOrdinalSuffix } from '@/services/textFormats';
import { Theme } from '@/theme';
import { confirm, InfoPopover, layout, Switch, Text, TextBolder } from '@/widgets';
import type { ProposalData } from '../request/FeeProposal';
import { switchReminders } from './api';

type Props = { request: ProposalData | undefined; isOn: boolean; onChange: (isOn: boolean) => void };

/** Whether the student is reminded to pay. Only the reminders of a single payment can be switched. */
export function ReminderRow({ request, isOn: isOnAtServer, onChange }: Props) {
  const isSinglePayment = request?.paymentType === 'FULL';
  const instalmentId = request?.instalmentlist?.[0]?.id;
  const [wanted, setWanted] = useState(isOnAtServer);
  const [send, isSending] = useSubmitOnce(async (id: Id, value: boolean) => {
    setWanted(value);
    await switchReminders(id, value);
    onChange(value);
  });
  const isOn = isSending ? wanted : isOnAtServer;

  function flip(id: Id) {
    if (!isOn) return send(id, true);
    confirm({
      title: 'Are you sure you want to turn off Payment Reminder?',
      answers: [{ label: 'NO' }, { label: 'YES', onPress: () => send(id, false) }],
    });
  }

  return (
    <View style={styles.row}>
      <View style={styles.label}>
        <TextBolder variant="body" style={layout.shrink}>
          Next Payment Reminder
        </TextBolder>
        <InfoPopover label="About payment reminders" icon="help" text={schedule(isSinglePayment)} />
      </View>
      <Text variant="body" tone="muted">
        {isOn ? 'On' : 'Off'}
      </Text>
      {isSinglePayment && instalmentId !== undefined ? (
        <Switch
          controlled
          label="Next Payment Reminder"
          value={isOn}
          disabled={isSending}
          onValueChange={() => flip(instalmentId)}
        />
      ) : null}
    </View>
  );
}

const BY_HOURS_LEFT = [
  'When only 1 paid hour is remaining.',
  'When 0 paid hours are remaining.',
  '2 days after second reminder.',
];
const BY_DUE_DATE = ['3 days before due date.', 'On the due date.', '2 days after the due date.'];
const SINGLE_PAYMENT_NOTES = [
  'The student will be asked to make the previous payment again, unless you have Requested a New payment with different number of hours.',
  "You can turn of payment reminder if the student doesn't plan to continue further.",
];

function schedule(isSinglePayment: boolean) {
  return (
    <>
      Student will get the following payment reminders on both email and Whatsapp.
      {(isSinglePayment ? BY_HOURS_LEFT : BY_DUE_DATE).map((when, place) => (
        <Text key={when} variant="body">
          <TextBolder variant="body">{`\n\n${getOrdinalSuffix(place + 1)} Reminder\n`}</TextBolder>
          {when}
        </Text>
      ))}
      {isSinglePayment ? (
        <Text variant="note" tone="muted">{`\n\n${SINGLE_PAYMENT_NOTES.join('\n\n')}`}</Text>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_MEDIUM,
    paddingTop: Theme.SPACE_SMALL,
    borderTopWidth: 1,
    borderTopColor: Theme.HAIRLINE_COLOR,
  },
  label: { flex: 1, flexDirection: 'row', alignItems: 'center' },
});
