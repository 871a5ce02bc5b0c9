import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { FormPage, layout, RadioButton, Text, TopBar } from '@/widgets';

type Props = {
  title?: string;
  subtitle?: string;
  /** An arrow to an earlier step, in place of the cross that closes the page. */
  onBack?: () => void;
  /** Where the cross does more than close this page. */
  onClose?: () => void;
  children: ReactNode;
};

/** A page that asks one thing about an enquiry and is closed by its own cross. */
export function QuestionPage({ title, subtitle, onBack, onClose, children }: Props) {
  const close = useCloseScreen();
  return (
    <View style={layout.screen}>
      <TopBar title={title} onBack={onBack} onClose={onBack ? undefined : (onClose ?? close)} />
      <FormPage>
        {subtitle ? (
          <Text variant="body" tone="muted">
            {subtitle}
          </Text>
        ) : null}
        {children}
      </FormPage>
    </View>
  );
}

type ChoicesProps = {
  label: string;
  options: readonly { label: string; value: string }[];
  chosen?: string;
  onChoose: (value: string) => void;
};

export function Choices({ label, options, chosen, onChoose }: ChoicesProps) {
  return (
    <View role="radiogroup" aria-label={label}>
      {options.map((option) => (
        <RadioButton
          key={option.value}
          checked={option.value === chosen}
          onPress={() => onChoose(option.value)}
        >
          {option.label}
        </RadioButton>
      ))}
    </View>
  );
}

export function Note({ children }: { children: ReactNode }) {
  return (
    <Text variant="note" tone="faint">
      {children}
    </Text>
  );
}
