import type { ReactNode } from 'react';
import { View } from 'react-native';
import { LinkText, layout, type PopupButton, PopupCard, RadioButton, Text } from '@/widgets';

type Props = {
  visible: boolean;
  /** The first card, which argues for paying. */
  appeal: { title: string; text: string; keepLabel: string; declineLabel: string };
  onKeep: () => void;
  onDecline: () => void;
  /** The second card, with `children` as its body, once the provider has declined. */
  isAskingWhy: boolean;
  question: string;
  submit: PopupButton;
  /** Back, and the cross of the second card. */
  onClose: () => void;
  closeIcon?: boolean;
  closeOnBackdrop?: boolean;
  children: ReactNode;
};

/** What a provider is asked who leaves a page of plans without paying. */
export function SkipSurveyFrame({
  appeal,
  onKeep,
  onDecline,
  isAskingWhy,
  question,
  submit,
  closeIcon,
  children,
  ...modal
}: Props) {
  if (isAskingWhy) {
    return (
      <PopupCard {...modal} title={question} closeIcon={closeIcon} buttons={[submit]}>
        {children}
      </PopupCard>
    );
  }
  const decline = (
    <LinkText onPress={onDecline} style={layout.centred}>
      {appeal.declineLabel}
    </LinkText>
  );
  return (
    <PopupCard
      {...modal}
      title={appeal.title}
      buttons={[{ label: appeal.keepLabel, onPress: onKeep }]}
      footer={decline}
    >
      <Text variant="lead" tone="muted" style={layout.centred}>
        {appeal.text}
      </Text>
    </PopupCard>
  );
}

export type SkipReason = { code: string; label: string };

type ReasonsProps = {
  reasons: SkipReason[];
  chosenCode: string | undefined;
  onChoose: (reason: SkipReason) => void;
};

export function SkipReasons({ reasons, chosenCode, onChoose }: ReasonsProps) {
  return (
    <View role="radiogroup" aria-label="Reason">
      {reasons.map((reason) => (
        <RadioButton key={reason.code} checked={reason.code === chosenCode} onPress={() => onChoose(reason)}>
          {reason.label}
        </RadioButton>
      ))}
    </View>
  );
}
