import { StyleSheet, View } from 'react-native';
import { parseClassSpan } from '@/services/dates/classTimes';
import { clockText } from '@/services/dates/DateUtils';
import { Theme } from '@/theme';
import { layout, PopupCard, RadioButton, Text, TextBolder } from '@/widgets';
import { classDay } from '../classTexts';
import { courseLabel } from '../courses';
import type { Scope } from '../form/classForm';
import type { ClassDetails } from './api';
import { formOf, scopesOf } from './scheduledClass';

type DialogProps = { details: ClassDetails; onConfirm: () => void; onClose: () => void };

type ScopeProps = DialogProps & {
  cancels: boolean;
  scope: Scope | undefined;
  onChoose: (scope: Scope) => void;
};

export function ScopeDialog({ details, cancels, scope, onChoose, onConfirm, onClose }: ScopeProps) {
  const buttons = [
    { label: 'Ok', onPress: onConfirm, disabled: !scope },
    { label: 'Cancel', onPress: onClose, outlined: true },
  ];
  return (
    <PopupCard
      visible
      title={`${cancels ? 'Cancel' : 'Change'} Recurring Class`}
      buttons={buttons}
      onClose={onClose}
    >
      <View role="radiogroup">
        {scopesOf(details).map((option) => (
          <RadioButton
            key={option.scope}
            checked={option.scope === scope}
            onPress={() => onChoose(option.scope)}
          >
            <View style={layout.fill}>
              <Text variant="body">{option.label}</Text>
              <Text variant="note" tone="muted">
                {option.days}
              </Text>
            </View>
          </RadioButton>
        ))}
      </View>
    </PopupCard>
  );
}

/** Names the class as it is scheduled, whatever the form holds by now. */
export function CancelConfirmation({ details, onConfirm, onClose }: DialogProps) {
  const { event } = details;
  const span = parseClassSpan(event);
  const saved = formOf(details);
  const course = saved.isUnlimited ? courseLabel(saved.category) : saved.invitees[0]?.courseName;
  return (
    <PopupCard
      visible
      title="Cancel this Class"
      closeIcon
      buttons={[{ label: 'Cancel this Class', onPress: onConfirm }]}
      onClose={onClose}
    >
      <Text variant="body" tone="muted" style={layout.centred}>
        Are you sure, you want to cancel this class?
      </Text>
      <View style={styles.facts}>
        <TextBolder variant="subtitle">{course}</TextBolder>
        <Text variant="body">{classDay(event.date, 'dddd, D MMM YYYY')}</Text>
        <Text variant="body">
          {clockText(event.startTime, 'hh:mm A')} {span && `${span.end - span.start} mins`}
        </Text>
      </View>
    </PopupCard>
  );
}

const styles = StyleSheet.create({
  facts: {
    marginTop: Theme.SPACE_LARGE,
    padding: Theme.SPACE_LARGE,
    borderRadius: 10,
    backgroundColor: Theme.LIGHT_GREY_COLOR,
  },
});
