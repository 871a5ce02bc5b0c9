import { useState } from 'react';
import type { PickedFile } from '@/platform/files/pickers';
import { requestFilesPermission } from '@/platform/permissions';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { useBackStep, useCloseScreen } from '@/services/navigation/screenHooks';
import { Button, FormFooter, FormPage, Spinner, Text, TopBar } from '@/widgets';
import { loadIntroVideos } from './api';
import { OpenCategoryTicks, requireCategory } from './CategoryTicks';
import { UploadStep } from './UploadStep';
import { useVideoUpload } from './useVideoUpload';
import { pickVideo } from './videoFiles';

/** A new intro video: its categories, then the file. */
export function CategorySelection() {
  const close = useCloseScreen();
  const loaded = useLoaded(loadIntroVideos);
  const upload = useVideoUpload();
  const [chosenIds, setChosenIds] = useState<number[]>([]);
  const [file, setFile] = useState<PickedFile>();
  const [isPicking, setPicking] = useState(false);

  const [selectVideo] = useSubmitOnce(async () => {
    if (!(await requestFilesPermission()) || !requireCategory(chosenIds)) return;
    setPicking(true);
    setFile(await pickVideo());
    setPicking(false);
  });

  const backToCategories = () => setFile(undefined);
  useBackStep(file && backToCategories);

  if (isPicking) return <Spinner />;
  if (file) {
    return (
      <>
        <TopBar title="Upload Intro Video" onBack={backToCategories} />
        <FormPage>
          <UploadStep label="Upload" upload={upload} file={file} categoryIds={chosenIds} />
        </FormPage>
      </>
    );
  }
  return (
    <>
      <TopBar title="Select Categories" onBack={close} />
      <FormPage>
        <Text variant="body" tone="muted">
          It is important to upload an Intro Video specific to each category, so you can talk specifics about
          your course.
        </Text>
        <OpenCategoryTicks loaded={loaded} chosenIds={chosenIds} onChange={setChosenIds} />
        <FormFooter>
          {/* One file at a time: the screen closes with the upload, and would take a second choice with it. */}
          <Button isSubmitting={upload.isUploading} onPress={selectVideo}>
            Select a Video
          </Button>
        </FormFooter>
      </FormPage>
    </>
  );
}
