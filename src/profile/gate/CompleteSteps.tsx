import { StyleSheet, View } from 'react-native';
import { Refresh } from '@/platform/controls/Refresh';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { openUrl } from '@/services/links/InAppBrowser';
import { navigate } from '@/services/navigation/NavigationService';
import type { Id, ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen, useHeader } from '@/services/navigation/screenHooks';
import { Theme } from '@/theme';
import { Button, FormFooter, FormPage, layout, PopupCard, Text, TextBolder } from '@/widgets';
import { FreshFrame, useFresh } from '../shared/FreshFrame';
import { type GateState, loadGateState, markVideoWatched } from './api';
import { type GateStep, StepCard } from './StepCard';
import { useVideoQuestion } from './useVideoQuestion';

/** What a provider in the retention programme must do before contacting an enquiry. */
export function CompleteSteps({
  params: { enquiryId = '', updateStateOnBack },
}: ScreenProps<'CompleteSteps'>) {
  useHeader({ title: 'Complete your Profile' });
  const closeScreen = useCloseScreen();
  const gate = useFresh(() => loadGateState(enquiryId));
  const [pull, isPulled] = useSubmitOnce(gate.refresh);
  const video = useVideoQuestion();
  const steps = stepsOf(gate.data ?? {}, enquiryId, video.watch);

  const [confirmWatched, isMarking] = useSubmitOnce(async () => {
    video.close();
    void gate.reload();
    if (!enquiryId) return;
    await markVideoWatched(enquiryId);
    await gate.reload();
  });

  function backToEnquiry() {
    closeScreen();
    updateStateOnBack?.();
  }

  return (
    <>
      <FreshFrame {...gate} isBusy={gate.isBusy || isMarking}>
        <FormPage refreshControl={<Refresh refreshing={isPulled} onRefresh={pull} />}>
          <View style={layout.lines}>
            <TextBolder role="heading" variant="title">
              Complete your Profile to Contact this enquiry
            </TextBolder>
            <Text variant="body" tone="muted">
              Your Profile is seen by the enquiring Student, so let's make it look good.
            </Text>
          </View>
          <View style={styles.steps}>
            {steps.map((step) => (
              <StepCard key={step.title} {...step} />
            ))}
          </View>
          <FormFooter>
            <Button disabled={!steps.every((step) => step.isDone)} onPress={backToEnquiry}>
              Continue
            </Button>
          </FormFooter>
        </FormPage>
      </FreshFrame>
      <PopupCard
        title="Are you done watching the video?"
        placement="bottom"
        closeIcon
        visible={video.isAsking}
        onClose={video.close}
        buttons={[
          { label: 'Yes', onPress: confirmWatched },
          { label: 'No', outlined: true, onPress: video.close },
        ]}
      />
    </>
  );
}

function stepsOf(
  { emailVerified, v2RetentionData: done }: GateState,
  enquiryId: Id,
  watchVideo: () => void,
): GateStep[] {
  return [
    {
      title: 'Verify email id',
      icon: 'mail',
      isDone: emailVerified,
      link: 'Verify',
      onPress: () => openUrl('/newProvider/emailVerification'),
    },
    {
      title: 'Upload Profile Picture',
      icon: 'camera',
      isDone: done?.isPhotoUploaded,
      link: 'Upload',
      onPress: () => navigate('UploadPhotoPage'),
    },
    {
      title: 'Verify Id Document',
      icon: 'user-verified',
      isDone: done?.idVerified,
      link: 'Verify',
      onPress: () => openUrl('/newProvider/addIdentityDocument'),
    },
    {
      title: 'Learn how to use Brivolo',
      icon: 'play-circle',
      isDone: done?.coinsVideoWatched,
      link: 'Learn',
      onPress: watchVideo,
    },
    {
      title: 'Learn how to get Paying Student',
      icon: 'bulb',
      isDone: done?.learnHowTogetPayingStudents,
      link: 'Learn',
      onPress: () => navigate('LearnhowtogetPayingStudent', { enquiryId }),
    },
  ];
}

const styles = StyleSheet.create({ steps: { gap: Theme.SPACE_LARGE } });
