import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { clock } from '@/services/clock';
import { instantOf, secondsUntil } from '@/services/dates/accountClock';
import { atMinute } from '@/services/dates/classTimes';
import { formatDate } from '@/services/dates/DateUtils';
import { Icon, Palette, Theme } from '@/theme';
import { LinkText, layout, PopupCard, Text } from '@/widgets';
import { DateTimeField } from '@/widgets/choices/DateTimeField';
import { CountdownTimer } from '@/widgets/countdown/CountdownTimer';

type Props = {
  reminderDate?: string | number;
  /** The server's words for it. */
  reminderString?: string;
  /** What was chosen for a new reminder. The host keeps it, so that closing the pop-up does not lose it. */
  picked?: Date;
  onPick: (at: Date) => void;
  hint?: string;
  isSending?: boolean;
  onSave: (at: Date) => void;
  onCancelReminder: () => void;
  onClose: () => void;
};

const HINT = 'Once a reminder is set, the enquiry will be visible in Starred Tab.';

/** Sets a reminder, counts down to it, changes it or cancels it. */
export function ReminderPopup({ reminderDate, picked, hint = HINT, ...props }: Props) {
  const [changed, setChanged] = useState<Date>();

  if (!reminderDate) {
    return (
      <ReminderForm {...props} title="Setup reminder to Follow-up" at={notOfThePast(picked)} hint={hint} />
    );
  }
  if (changed) return <ReminderForm {...props} title="Change Reminder" at={changed} onPick={setChanged} />;

  const set = instantOf(reminderDate);
  return (
    <PopupCard visible label="Reminder" onClose={props.onClose}>
      <View style={styles.reminder}>
        <Text variant="lead" style={layout.centred}>
          {props.reminderString || formatDate(set, 'DD MMM YYYY [at] hh:mma')}
        </Text>
        <TimeLeft key={reminderDate} until={set.getTime()} />
        <View style={styles.links}>
          <LinkText disabled={props.isSending} onPress={props.onCancelReminder}>
            Cancel this Reminder
          </LinkText>
          <LinkText disabled={props.isSending} onPress={() => setChanged(notOfThePast(set))}>
            Change Reminder
          </LinkText>
        </View>
      </View>
    </PopupCard>
  );
}

/** Tomorrow at noon, if that day has passed or cannot be read. */
function notOfThePast(day: Date | undefined) {
  const today = atMinute(clock.date(), 0);
  return day && day >= today ? day : atMinute(today, (24 + 12) * 60);
}

function ReminderForm({
  title,
  at,
  hint,
  onPick,
  onSave,
  isSending,
  onClose,
}: Props & { title: string; at: Date }) {
  const field = { value: at, onChange: onPick, disabled: isSending, showLabel: true };
  return (
    <PopupCard
      visible
      closeIcon
      title={title}
      onClose={onClose}
      buttons={[{ label: 'Save', onPress: () => onSave(at), isSubmitting: isSending }]}
    >
      <View style={styles.form}>
        <DateTimeField {...field} mode="date" label="Send Reminder on:" minimumDate={clock.date()} />
        <DateTimeField {...field} mode="time" label="at time:" pattern="hh:mma" />
        {hint ? (
          <View style={styles.hint}>
            <Icon name="bulb" size={20} color={Theme.SECONDARY_COLOR} />
            <Text variant="note" style={layout.fill}>
              {hint}
            </Text>
          </View>
        ) : null}
      </View>
    </PopupCard>
  );
}

function TimeLeft({ until }: { until: number }) {
  const seconds = useMemo(() => secondsUntil(until) ?? 0, [until]);
  if (seconds <= 0) return null;
  return (
    <CountdownTimer
      until={seconds}
      size={25}
      digitBgColor={Palette.tick}
      timeTxtColor={Theme.DARK_TXT_COLOR}
    />
  );
}

const styles = StyleSheet.create({
  reminder: { alignItems: 'center', gap: Theme.SPACE_LARGE },
  links: { alignItems: 'center' },
  form: { gap: Theme.SPACE_LARGE },
  hint: {
    flexDirection: 'row',
    gap: Theme.SPACE_MEDIUM,
    padding: Theme.SPACE_LARGE,
    borderRadius: 10,
    backgroundColor: Palette.reminderHint,
  },
});
