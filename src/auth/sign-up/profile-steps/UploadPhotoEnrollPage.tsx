import { Image, StyleSheet, View } from 'react-native';
import { useAccount } from '@/services/account/storedAccount';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import type { ScreenProps } from '@/services/navigation/routes';
import { goToStep } from '@/services/navigation/steps';
import { Pictures, Theme } from '@/theme';
import {
  BorderButton,
  ButtonFullWidth,
  FormFooter,
  FormPage,
  layout,
  RemoteImage,
  StepsView,
  Text,
  Touchable,
  WhiteButton,
} from '@/widgets';
import { StepTitle } from '../../onboarding/StepTitle';
import { PhotoUpload } from '../../photo/PhotoUpload';
import { isRealPhoto, photoNote } from '../../photo/photoRules';
import { skipPhoto } from './api';
import { useEndOfStep } from './useEndOfStep';

export function UploadPhotoEnrollPage({ params }: ScreenProps<'UploadPhotoEnrollPage'>) {
  const { user, providerType, isCompany } = useAccount();
  const stored = isRealPhoto(user?.memberPhotoURL) ? user?.memberPhotoURL : undefined;
  const endStep = useEndOfStep(params, (nextStep) => goToStep(nextStep, { replace: true }));
  const [skipUploadPhoto] = useSubmitOnce(async () => endStep((await skipPhoto()).nextStep));

  return (
    <PhotoUpload onSaved={endStep}>
      {({ picked = stored, choose, save, isSubmitting }) => (
        <FormPage>
          {providerType === 'INDIVIDUAL' && !params.fromDetailScreen ? <StepsView activeStep={3} /> : null}
          {picked ? (
            <>
              <RemoteImage source={picked} label="Your picture" resizeMode="cover" style={styles.picture} />
              <FormFooter>
                <View style={layout.buttons}>
                  <WhiteButton onPress={choose} containerStyle={layout.button}>
                    Change
                  </WhiteButton>
                  <ButtonFullWidth isSubmitting={isSubmitting} onPress={save} containerStyle={layout.button}>
                    Save
                  </ButtonFullWidth>
                </View>
              </FormFooter>
            </>
          ) : (
            <NoPicture note={photoNote(isCompany)} onChoose={choose} onSkip={skipUploadPhoto} />
          )}
        </FormPage>
      )}
    </PhotoUpload>
  );
}

function NoPicture({ note, onChoose, onSkip }: { note: string; onChoose: () => void; onSkip: () => void }) {
  return (
    <>
      <StepTitle variant="headline">Add Front-facing Profile Picture</StepTitle>
      <Touchable onPress={onChoose} style={styles.placeholder}>
        <Image source={Pictures.upload} style={styles.upload} />
        <Text variant="body" tone="muted">
          Upload Photo
        </Text>
      </Touchable>
      <Text variant="caption" tone="muted" style={layout.centred}>
        {note}
      </Text>
      <FormFooter>
        <BorderButton label="Add Profile Picture" alignSelf="stretch" onPress={onChoose} />
        <WhiteButton onPress={onSkip} containerStyle={styles.skip}>
          I'll do it later
        </WhiteButton>
      </FormFooter>
    </>
  );
}

const styles = StyleSheet.create({
  // On a tablet's whole width only a strip of the face would show.
  picture: { alignSelf: 'center', width: '100%', maxWidth: 420, height: 300, borderRadius: 8 },
  placeholder: { alignSelf: 'center', alignItems: 'center', gap: Theme.SPACE_SMALL },
  upload: { width: 156, height: 155 },
  skip: { borderWidth: 0 },
});
