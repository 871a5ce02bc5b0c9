import { StyleSheet, View } from 'react-native';
import { Theme } from '@/theme';
import { Labelled, RadioButton } from '@/widgets';
import type { FeeForm } from '../feeForm';

export type FormProps = { form: FeeForm; change: (fields: Partial<FeeForm>) => void };

type EitherProps = {
  label: string;
  choices: [string, string];
  isSecond: boolean;
  onChange: (isSecond: boolean) => void;
};

/** Two radio buttons side by side. */
export function EitherField({ label, choices, isSecond, onChange }: EitherProps) {
  return (
    <Labelled label={label}>
      <View role="radiogroup" aria-label={label} style={styles.choices}>
        {choices.map((choice, place) => (
          <RadioButton
            key={choice}
            checked={isSecond === (place === 1)}
            onPress={() => onChange(place === 1)}
          >
            {choice}
          </RadioButton>
        ))}
      </View>
    </Labelled>
  );
}

const styles = StyleSheet.create({
  choices: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Theme.SPACE_XLARGE },
});
