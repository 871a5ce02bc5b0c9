import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAccount } from '@/services/account/storedAccount';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { goToStep } from '@/services/navigation/steps';
import { accepted } from '@/services/network/readReply';
import { Icon, Theme } from '@/theme';
import { Button, FormFooter, FormPage, InputWithErrorBlock, StepsView, Text } from '@/widgets';
import { ProfileStatusSteps } from '../../onboarding/ProfileStatusSteps';
import { StepTitle } from '../../onboarding/StepTitle';
import { saveDescription } from './api';

const FEWEST_WORDS = 25;
const TITLE = 'What is your background & experience?';
const EXAMPLE =
  'Eg.: I am a teacher/engineer/dancer... I am giving home/online/tutor home tuition since...I am certified in... I have a degree in... My key skills are...My accomplishments... Any other relevant details to make your profile look richer.';

export function SummaryPage() {
  const { providerType, isCompany } = useAccount();
  const [summary, setSummary] = useState('');
  const [isFocused, setFocused] = useState(false);
  const words = summary.match(/\w+/g)?.length ?? 0;
  const isLongEnough = words >= FEWEST_WORDS;

  const [save, isSubmitting] = useSubmitOnce(async () => {
    const reply = await saveDescription(summary);
    if (accepted(reply)) await goToStep(reply.nextStep, { replace: true });
  });

  return (
    <FormPage>
      {providerType === 'INDIVIDUAL' ? <StepsView activeStep={2} /> : <ProfileStatusSteps currentStep={1} />}
      <StepTitle>{TITLE}</StepTitle>
      <View style={styles.writing}>
        {isFocused ? (
          <Text variant="note" tone="muted" style={styles.example}>
            {EXAMPLE}
          </Text>
        ) : null}
        <View style={styles.counter}>
          {isLongEnough ? <Icon name="check" size={18} color={Theme.PRIMARY_COLOR} /> : null}
          <Text variant="note" tone="faint">{` ${words} of minimum ${FEWEST_WORDS} words`}</Text>
        </View>
        <InputWithErrorBlock
          aria-label={TITLE}
          placeholder={isFocused ? undefined : EXAMPLE}
          isValid
          multiline
          autoCapitalize="none"
          returnKeyType="done"
          clearButtonMode="while-editing"
          value={summary}
          onChangeText={setSummary}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          textInputStyle={{ minHeight: isCompany ? 400 : 300 }}
        />
      </View>
      <FormFooter>
        <Button disabled={!isLongEnough} isSubmitting={isSubmitting} onPress={save}>
          Continue
        </Button>
      </FormFooter>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  writing: { gap: Theme.SPACE_MEDIUM },
  example: { padding: Theme.SPACE_LARGE, borderRadius: 8, backgroundColor: Theme.BLUE_BACKGROUND },
  counter: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
});
