import { type ComponentProps, type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { Touchable } from '../buttons/Touchable';
import { DropDown } from '../choices/DropDown';
import { layout } from '../frames/layout';
import { Text, TextBolder } from '../text/Text';
import { InputWithErrorBlock } from './inputs';

type LabelProps = { label: string; isRequired?: boolean };

export function Labelled({ label, isRequired, children }: LabelProps & { children: ReactNode }) {
  return (
    <View style={layout.lines}>
      <TextBolder variant="body">
        {label}
        {isRequired ? <Text tone="error">{' *'}</Text> : null}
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

type ChoiceProps<Option> = {
  label: string;
  placeholder?: string;
  /** The chosen option's text. */
  value: string;
  options: readonly Option[];
  textOf?: (option: Option) => string;
  onChoose: (option: Option) => void;
  disabled?: boolean;
};

/** Unlike the platform's picker, it also reports a press on the option that is chosen already. */
export function LabelledChoice<Option>({
  label,
  options,
  textOf = String,
  onChoose,
  ...field
}: ChoiceProps<Option>) {
  const [isOpen, setOpen] = useState(false);

  function choose(option: Option) {
    setOpen(false);
    onChoose(option);
  }

  return (
    <Labelled label={label}>
      <DropDown
        {...field}
        aria-label={label}
        data={options}
        hideResults={!isOpen}
        onDropDownClick={() => setOpen(!isOpen)}
        listRenderItem={({ item }) => (
          <Touchable feedback="highlight" onPress={() => choose(item)} style={layout.option}>
            <Text variant="body" tone={textOf(item) === field.value ? 'link' : undefined}>
              {textOf(item)}
            </Text>
          </Touchable>
        )}
      />
    </Labelled>
  );
}
