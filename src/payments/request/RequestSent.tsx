import { Image, StyleSheet } from 'react-native';
import { Pictures, Theme } from '@/theme';
import { ButtonFullWidth, FormFooter, FormPage, layout, SectionCard, Text, TextBolder } from '@/widgets';
import type { Confirmation } from './api';
import { PaymentLink } from './PaymentLink';

export function RequestSent({ confirmation, onOkay }: { confirmation: Confirmation; onOkay: () => void }) {
  const { studentName, topicName, installmentString, classString, shortUrl } = confirmation;
  return (
    <FormPage contentContainerStyle={styles.page}>
      <Image source={Pictures.rsz_tick1} style={styles.tick} />
      <TextBolder role="heading" variant="headline" style={layout.centred}>
        Payment request sent
      </TextBolder>
      <Text variant="body" tone="muted" style={layout.centred}>
        {'We have sent the Payment link to the Student.\nPlease follow-up if required.'}
      </Text>
      <SectionCard rounded title="Payment Summary">
        <Text variant="body">
          {[studentName, topicName, installmentString, classString].filter(Boolean).join('\n')}
        </Text>
        <PaymentLink label="Payment Link" link={shortUrl} copiedText="Copied to clipboard" />
      </SectionCard>
      <FormFooter>
        <ButtonFullWidth onPress={onOkay}>Okay</ButtonFullWidth>
      </FormFooter>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  page: { justifyContent: 'center' },
  tick: { width: 80, height: 80, alignSelf: 'center', marginTop: Theme.SPACE_MEDIUM },
});
