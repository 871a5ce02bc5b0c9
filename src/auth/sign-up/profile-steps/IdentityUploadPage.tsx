import { StyleSheet, View } from 'react-native';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import type { ScreenProps } from '@/services/navigation/routes';
import { goToStep } from '@/services/navigation/steps';
import { FormPage, LinkText, layout, StepsView, Text, TextBigBolder } from '@/widgets';
import { DOCUMENT_KINDS } from '../../identity/documentKinds';
import { IdentityForm } from '../../identity/IdentityForm';
import { skipIdentityDocument } from './api';
import { useEndOfStep } from './useEndOfStep';

export function IdentityUploadPage({ params }: ScreenProps<'IdentityUploadPage'>) {
  const gotoNextPage = useEndOfStep(params, (nextStep) => goToStep(nextStep, { replace: true }));
  const [skipStep] = useSubmitOnce(async () => gotoNextPage((await skipIdentityDocument()).nextStep));

  return (
    <FormPage>
      {params.fromDetailScreen ? null : <StepsView activeStep={4} />}
      <View style={styles.centred}>
        <TextBigBolder role="heading">Identity Document</TextBigBolder>
        <Text variant="body" tone="muted" style={layout.centred}>
          Upload your identity document to get your identity verified.
        </Text>
      </View>
      <IdentityForm
        kinds={DOCUMENT_KINDS}
        filePrompt={(kind) => `Select & Upload ${kind ? `${kind.label} document` : ''}`}
        buttonLabel="Continue"
        onUploaded={gotoNextPage}
      >
        <LinkText onPress={skipStep} style={layout.centred}>
          I'll do it later
        </LinkText>
      </IdentityForm>
    </FormPage>
  );
}

const styles = StyleSheet.create({ centred: { alignItems: 'center' } });
