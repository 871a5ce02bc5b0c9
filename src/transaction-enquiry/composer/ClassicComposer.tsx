import { StyleSheet } from 'react-native';
import { CoinBidSlider, InsertStudentName, RefusalText } from '@/enquiry-detail';
import { SafetyCard } from '@/messaging';
import { Theme } from '@/theme';
import { ButtonFullWidth, InputWithErrorBlock, SectionCard } from '@/widgets';
import { Choice } from './Choice';
import type { Composer, ComposerProps } from './useComposer';

export function ClassicComposer({ header, contacting, composer }: ComposerProps & { composer: Composer }) {
  return (
    <SectionCard>
      <SafetyCard variant="enquiry" style={styles.safety} />
      <CoinBidSlider bid={composer.bid} />
      <InsertStudentName onPress={composer.addStudentName} />
      <InputWithErrorBlock
        multiline
        readOnly={contacting.isSending}
        placeholder="Message"
        value={composer.message}
        onChangeText={composer.write}
        isValid={composer.isValid}
        errorMessage="Please enter valid message"
        textInputStyle={styles.message}
      />
      <Choice
        label={`Save above message for future responses in ${header.categoryName ?? 'this category'}`}
        checked={composer.savesMessage}
        onPress={composer.setSavesMessage}
      />
      <RefusalText refusal={contacting.composer?.refusal ?? ''} />
      <ButtonFullWidth
        onPress={composer.send}
        isSubmitting={contacting.isSending}
        containerStyle={styles.send}
      >
        {composer.bid.isOffered ? 'Send Message (If available later)' : 'Send Message'}
      </ButtonFullWidth>
    </SectionCard>
  );
}

const styles = StyleSheet.create({
  safety: { marginBottom: Theme.SPACE_SMALL },
  message: { minHeight: 130 },
  send: { marginTop: Theme.INPUT_PADDING },
});
