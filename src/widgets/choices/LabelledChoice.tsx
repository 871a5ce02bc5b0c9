import { useState } from 'react';
import { Touchable } from '../buttons/Touchable';
import { Labelled } from '../inputs/labelledFields';
import { layout } from '../layout';
import { Text } from '../text/Text';
import { DropDown } from './DropDown';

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
