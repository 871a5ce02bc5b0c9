import { useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { Icon, Pictures, Theme } from '@/theme';
import { IconButton, layout, Text, TextBolder, Touchable } from '@/widgets';
import { SECURE_PAY_FAQ } from './questions';

const STEPS = [
  'Student pays Fee via Brivolo Secure Pay',
  'Track Classes on the App',
  'You Receive Payment on Completion',
];

/**
 * How a fee passes from the student through the platform to the provider.
 * Part of the documented interface. Nothing here uses it yet.
 */
export function SecurePayHowItWorks({
  showCloseIcon,
  closeModal,
}: {
  showCloseIcon?: boolean;
  closeModal?: () => void;
}) {
  const [openQuestion, setOpenQuestion] = useState<string>();
  return (
    <ScrollView contentContainerStyle={styles.panel}>
      <View style={styles.row}>
        <TextBolder role="heading" variant="title" style={layout.fill}>
          How Payment works?
        </TextBolder>
        {showCloseIcon ? <IconButton icon="close" label="Close" onPress={closeModal} /> : null}
      </View>
      <View aria-hidden style={[styles.row, styles.pictures]}>
        <Image source={Pictures.Group1} style={styles.large} />
        <Image source={Pictures.cash} style={styles.small} />
        <Image source={Pictures.arrowUp} style={styles.small} />
        <Image source={Pictures.BrvLogo} resizeMode="contain" style={styles.large} />
        <Image source={Pictures.arrowDown} style={styles.small} />
        <Image source={Pictures.cash} style={styles.small} />
        <Image source={Pictures.Group2} style={styles.large} />
      </View>
      <View style={styles.steps}>
        {STEPS.map((step) => (
          <Text key={step} variant="caption" style={styles.step}>
            {step}
          </Text>
        ))}
      </View>
      <TextBolder role="heading" variant="subtitle">
        Frequently Asked Questions
      </TextBolder>
      {SECURE_PAY_FAQ.map(({ ques, ans }) => (
        <View key={ques}>
          <Touchable
            aria-expanded={ques === openQuestion}
            onPress={() => setOpenQuestion(ques === openQuestion ? undefined : ques)}
            style={styles.row}
          >
            <TextBolder variant="body" style={layout.fill}>
              {ques}
            </TextBolder>
            <Icon name="chevron-down" color={Theme.LIGHT_TXT_COLOR} />
          </Touchable>
          {ques === openQuestion ? (
            <Text variant="body" tone="muted">
              {ans}
            </Text>
          ) : null}
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  panel: { gap: Theme.SPACE_SMALL, padding: Theme.SPACE_XLARGE },
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center' },
  pictures: { justifyContent: 'space-evenly' },
  large: { width: 52, height: 52 },
  small: { width: 24, height: 24 },
  steps: { flexDirection: 'row', gap: Theme.SPACE_MEDIUM, marginBottom: Theme.SPACE_XLARGE },
  step: { flex: 1, textAlign: 'center' },
});
