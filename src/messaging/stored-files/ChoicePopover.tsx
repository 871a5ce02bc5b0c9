import { useRef, useState } from 'react';
import { StyleSheet, type View } from 'react-native';
import { Theme } from '@/theme';
import { AnchoredPopover, type GlyphSource, IconButton, RadioGroup } from '@/widgets';

type ChoicePopoverProps<Value> = {
  icon: GlyphSource;
  label: string;
  choices: { label: string; value: Value }[];
  value: Value;
  onChoose: (value: Value) => void;
};

/** An icon of the header, under which one of a few values is chosen. */
export function ChoicePopover<Value>({ icon, label, choices, value, onChoose }: ChoicePopoverProps<Value>) {
  const anchor = useRef<View>(null);
  const [isOpen, setOpen] = useState(false);

  return (
    <>
      <IconButton
        ref={anchor}
        icon={icon}
        label={label}
        aria-expanded={isOpen}
        onPress={() => setOpen(true)}
      />
      <AnchoredPopover
        anchor={anchor}
        align="end"
        label={label}
        visible={isOpen}
        onClose={() => setOpen(false)}
        style={styles.card}
      >
        <RadioGroup
          isActive
          radioButtons={choices.map((choice) => ({ ...choice, checked: choice.value === value }))}
          updateSelectedObject={(choice) => {
            setOpen(false);
            onChoose(choice.value);
          }}
        />
      </AnchoredPopover>
    </>
  );
}

const styles = StyleSheet.create({
  card: { width: 260, paddingHorizontal: Theme.SPACE_XLARGE, paddingVertical: Theme.SPACE_SMALL },
});
