import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { CoinBidSlider, InsertStudentName, RefusalText } from '@/enquiry-detail';
import { SafetyCard } from '@/messaging';
import { Theme } from '@/theme';
import {
  ButtonFullWidth,
  CheckBox,
  type FieldHandle,
  FormFooter,
  InputWithErrorBlock,
  SectionCard,
  useShownWhenOpen,
} from '@/widgets';
import type { Composer, ComposerProps } from './useComposer';

export function ClassicComposer({ header, contacting, composer }: ComposerProps & { composer: Composer }) {
  const field = useRef<FieldHandle>(null);
  const fieldInSight = useShownWhenOpen(true);

  function send() {
    if (composer.message.trim() === '') field.current?.focus();
    composer.send();
  }

  return (
    <SectionCard>
      <SafetyCard variant="enquiry" style={styles.safety} />
      <CoinBidSlider bid={composer.bid} />
      <InsertStudentName onPress={composer.addStudentName} />
      <View ref={fieldInSight} collapsable={false}>
        <InputWithErrorBlock
          ref={field}
          multiline
          readOnly={contacting.isSending}
          placeholder="Message"
          value={composer.message}
          onChangeText={composer.write}
          isValid={composer.isValid}
          errorMessage="Please enter valid message"
          textInputStyle={styles.message}
        />
      </View>
      <CheckBox checked={composer.savesMessage} onPress={composer.setSavesMessage}>
        Save above message for future responses in {header.categoryName ?? 'this category'}
      </CheckBox>
      <FormFooter>
        <RefusalText {...contacting.refusal} />
        <ButtonFullWidth spendsCoins onPress={send} isSubmitting={contacting.isSending}>
          {composer.bid.isOffered ? 'Send Message (If available later)' : 'Send Message'}
        </ButtonFullWidth>
      </FormFooter>
    </SectionCard>
  );
}

const styles = StyleSheet.create({
  safety: { marginBottom: Theme.SPACE_SMALL },
  message: { minHeight: 130 },
});
