import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import { layout } from '../layout';
import { Text, TextBolder } from '../text/Text';
import { InputWithErrorBlock } from './inputs';

type LabelProps = { label: string; isRequired?: boolean };

/** Stands right behind the name of what must be filled in. */
export const REQUIRED_MARK = <Text tone="error">*</Text>;

export function Labelled({ label, isRequired, children }: LabelProps & { children: ReactNode }) {
  return (
    <View style={layout.lines}>
      <TextBolder variant="body">
        {label}
        {isRequired ? REQUIRED_MARK : null}
      </TextBolder>
      {children}
    </View>
  );
}

type InputProps = LabelProps & ComponentProps<typeof InputWithErrorBlock>;

export function LabelledInput({ label, isRequired, ...input }: InputProps) {
  return (
    <Labelled label={label} isRequired={isRequired}>
      <InputWithErrorBlock aria-label={label} isValid={!input.errorMessage} {...input} />
    </Labelled>
  );
}
