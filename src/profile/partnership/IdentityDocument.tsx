import { IdentityForm } from '@/auth';
import { useLoaded } from '@/services/hooks/useLoaded';
import { navigate } from '@/services/navigation/NavigationService';
import type { ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen, useHeader, useIsInFront } from '@/services/navigation/screenHooks';
import { useNews } from '@/services/news';
import { Pictures } from '@/theme';
import { Button, EmptyState, FormFooter, FormPage, REQUIRED_MARK, Text } from '@/widgets';
import { loadEligibility } from './api';
import { IDENTITY_KINDS } from './identityKinds';

export function IdentityDocument({ params }: ScreenProps<'IdentityDocument'>) {
  useHeader({ title: 'Identity Document' });
  const isInFront = useIsInFront();
  const close = useCloseScreen();
  const { data: eligibility } = useNews(useLoaded(loadEligibility));
  const hasPhoto = eligibility?.profilePhotoUploaded ?? params.profilePhotoUploaded;

  return (
    <FormPage>
      <Text variant="lead">Upload any of your identity document to get your identity verified.</Text>
      {hasPhoto ? (
        <IdentityForm
          kinds={IDENTITY_KINDS}
          hidesUnderList
          filePrompt={() => <>Select & upload document{REQUIRED_MARK}</>}
          buttonLabel="Save Changes"
          onUploaded={() => (isInFront() ? navigate('TutorPartnershipEligibility') : close())}
        />
      ) : (
        <>
          <EmptyState
            picture={Pictures.state_profile}
            text="Your profile photo is not uploaded. Please upload your profile photo first to get your ID document verified."
          />
          <FormFooter>
            <Button onPress={() => navigate('UploadPhotoPage')}>Upload your Photo Now</Button>
          </FormFooter>
        </>
      )}
    </FormPage>
  );
}
