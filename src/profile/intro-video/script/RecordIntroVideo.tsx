import { useState } from 'react';
import { useTyping } from '@/platform/common/halfTyped';
import type { PickedFile } from '@/platform/files/pickers';
import { useSafePick } from '@/services/hooks/useSafePick';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { NavigationService } from '@/services/navigation/NavigationService';
import type { ScreenProps } from '@/services/navigation/routes';
import { useBackStep, useCloseScreen, useIsInFront } from '@/services/navigation/screenHooks';
import { showSnackBarMessage } from '@/services/snackBar';
import { Button, FormFooter, FormPage, Text, TopBar } from '@/widgets';
import { UploadStep } from '../UploadStep';
import { useVideoUpload } from '../useVideoUpload';
import { partsOf } from './introScript';

const FILM = { from: 'camera', kind: 'video' } as const;

/** Shows the script, opens the phone's camera, and uploads what it recorded. */
export function RecordIntroVideo({ params }: ScreenProps<'RecordIntroVideo'>) {
  const { showScriptsInput, scriptText, scriptObject, selectedCategories = [], oldVideoId } = params;
  const close = useCloseScreen();
  const isInFront = useIsInFront();
  const upload = useVideoUpload(() => isInFront() && closeWizard());
  const [file, setFile] = useState<PickedFile>();
  // The camera keeps no copy.
  useTyping(file?.uri);

  const pickSafely = useSafePick('intro video', FILM, ([lost]) => setFile(lost));
  const [recordVideo] = useSubmitOnce(async () => {
    const recorded = await pickSafely(FILM);
    if (recorded.outcome === 'failed') throw recorded.error;
    if (recorded.outcome === 'picked') setFile(recorded.files[0]);
    if (recorded.outcome === 'refused') {
      const guarded = recorded.permission === 'camera' ? 'the camera' : 'access to your storage';
      showSnackBarMessage('negetive', `Please allow ${guarded} in your phone's settings to record a video.`);
    }
  });

  const backToScript = () => setFile(undefined);
  useBackStep(file && backToScript);

  return (
    <>
      <TopBar
        title={file ? 'Upload Intro Video' : 'Record Intro Video'}
        onBack={file ? backToScript : close}
      />
      <FormPage>
        {file ? (
          <UploadStep label="Upload" categoryIds={selectedCategories} {...{ upload, file, oldVideoId }} />
        ) : (
          <>
            <Text variant="title">
              {showScriptsInput && scriptObject ? partsOf(scriptObject).join('\n\n') : scriptText}
            </Text>
            <FormFooter>
              {/* The screen closes with the upload, and would take a second recording with it. */}
              <Button isSubmitting={upload.isUploading} onPress={recordVideo}>
                Record
              </Button>
            </FormFooter>
          </>
        )}
      </FormPage>
    </>
  );
}

function closeWizard() {
  const wizard = NavigationService.openScreens().find(({ name }) => name === 'ScriptForIntroVideo');
  if (wizard?.key) NavigationService.close(wizard.key);
}
