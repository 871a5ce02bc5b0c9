import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { chargeTypes } from '@/services/constants/EnquiryConstants';
import { Theme } from '@/theme';
import {
  ButtonFullWidth,
  FormFooter,
  figureField,
  InputWithErrorBlock,
  LinkText,
  SectionCard,
  SelectField,
  Text,
  useForm,
} from '@/widgets';
import { FormTitle } from './messageParts';
import type { Answer, ChangeAnswer } from './useAnswer';

const { NOT_ENOUGH_INFO, PER_MONTH } = chargeTypes;

type Props = {
  /** How the student wants to be charged: the only way that can be quoted for. */
  askedChargeType: string | undefined;
  answer: Answer;
  change: ChangeAnswer;
  onNext: () => void;
};

/** The fee that a provider names before writing the message. */
export function QuotePage({ askedChargeType, answer, change, onNext }: Props) {
  const { chargeType } = answer;
  const [lacksChargeType, setLacksChargeType] = useState(false);
  const form = useForm({
    quote: { validation: 'moneyValidate', value: answer.quote },
    numberOfClasses: {
      validation: 'wholeNumber',
      value: answer.numberOfClasses,
      errorMessage: 'Please enter the number of classes',
    },
    disclaimer: { validation: 'notEmpty', value: answer.disclaimer },
  });
  const shown = {
    quote: chargeType !== NOT_ENOUGH_INFO.value,
    numberOfClasses: chargeType === PER_MONTH.value,
    disclaimer: answer.isEditingDisclaimer,
  };

  function choose(chosen: string | undefined) {
    change({ chargeType: chosen, ...(chosen === NOT_ENOUGH_INFO.value && { quote: '' }) });
  }

  function next() {
    setLacksChargeType(chargeType === undefined);
    const only = (['quote', 'numberOfClasses', 'disclaimer'] as const).filter((field) => shown[field]);
    if (form.validateInput({ only }) && chargeType !== undefined) onNext();
  }

  return (
    <SectionCard style={styles.page}>
      <FormTitle>Please Submit a Quote</FormTitle>
      <SelectField
        label="Charge type"
        showLabel={false}
        placeholder="Select a Charge type..."
        options={Object.values(chargeTypes).filter(
          (type) => type.value === askedChargeType || type === NOT_ENOUGH_INFO,
        )}
        value={chargeType}
        onChange={choose}
        isValid={!lacksChargeType}
        errorMessage="Please enter valid charge Type"
      />
      {shown.quote ? (
        <InputWithErrorBlock
          placeholder="Please Enter the Quote"
          {...form.field('quote')}
          {...figureField(answer.quote, (quote) => change({ quote }), 8)}
        />
      ) : null}
      {shown.numberOfClasses ? (
        <InputWithErrorBlock
          placeholder="Number of classes per month"
          keyboardType="numeric"
          {...form.field('numberOfClasses')}
          onChangeText={(numberOfClasses) => change({ numberOfClasses })}
        />
      ) : null}
      {shown.disclaimer ? (
        <InputWithErrorBlock
          placeholder="Dislcaimer for Quote provided"
          multiline
          textInputStyle={styles.disclaimerInput}
          {...form.field('disclaimer')}
          onChangeText={(disclaimer) => change({ disclaimer })}
        />
      ) : (
        <Text variant="body" tone="muted">
          {answer.disclaimer}{' '}
          <LinkText inline onPress={() => change({ isEditingDisclaimer: true })}>
            Edit
          </LinkText>
        </Text>
      )}
      <FormFooter>
        <ButtonFullWidth onPress={next}>Next</ButtonFullWidth>
      </FormFooter>
    </SectionCard>
  );
}

/** "Rs. 1500 per month" */
export function quoteSummary({ chargeType = '', quote }: Answer) {
  return `${quote && `Rs. ${quote} `}${chargeType.replaceAll('_', ' ').toLowerCase()}`;
}

const styles = StyleSheet.create({
  page: { gap: Theme.SPACE_LARGE },
  disclaimerInput: { minHeight: 80, textAlignVertical: 'top' },
});
