import { useState } from 'react';
import type { PickedFile } from '@/platform/files/pickers';
import { requestFilesPermission } from '@/platform/permissions';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import type { ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen } from '@/services/navigation/screenHooks';
import { SOMETHING_WENT_WRONG } from '@/services/snackBar';
import { Button, EmptyState, FormFooter, FormPage, TextBolder, TopBar } from '@/widgets';
import { type IntroVideoItem, type OpenCategory, saveIntroVideo } from './api';
import { CategoryTicks } from './CategoryTicks';
import { SendOrCancel, UploadStep, VideoPreview } from './UploadStep';
import { useVideoUpload } from './useVideoUpload';
import { pickVideo, playableAddress } from './videoFiles';

export function EditIntroVideo({ params }: ScreenProps<'EditIntroVideo'>) {
  const { editCategory, item, remainingCategories = [] } = params;
  const close = useCloseScreen();
  return (
    <>
      <TopBar title={editCategory ? 'Change Category' : 'Change Intro Video'} onBack={close} />
      {item ? (
        <FormPage>
          {editCategory ? (
            <ChangeCategories item={item} others={remainingCategories} />
          ) : (
            <ChangeVideo item={item} />
          )}
        </FormPage>
      ) : (
        <EmptyState icon="warning" text={SOMETHING_WENT_WRONG} />
      )}
    </>
  );
}

function ChangeCategories({ item, others }: { item: IntroVideoItem; others: OpenCategory[] }) {
  const close = useCloseScreen();
  const own = (item.topicList ?? []).map(({ id, name }) => ({ id, topicName: name }));
  const [categoryIds, setCategoryIds] = useState(own.map(({ id }) => id));

  const [save, isSaving] = useSubmitOnce(async () => {
    await saveIntroVideo({ categoryIds, oldVideoId: item.introVideo.id });
    close();
  });

  return (
    <>
      <TextBolder variant="body">Select Categories that this video is applicable for</TextBolder>
      <CategoryTicks categories={[...own, ...others]} chosenIds={categoryIds} onChange={setCategoryIds} />
      <FormFooter>
        <SendOrCancel label="Save" isSubmitting={isSaving} onSend={save} onCancel={close} />
      </FormFooter>
    </>
  );
}

function ChangeVideo({ item }: { item: IntroVideoItem }) {
  const upload = useVideoUpload();
  const [file, setFile] = useState<PickedFile>();
  const [choose, isChoosing] = useSubmitOnce(async () => {
    if (await requestFilesPermission()) setFile(await pickVideo());
  });

  if (file) {
    const categoryIds = (item.topicList ?? []).map(({ id }) => id);
    return <UploadStep label="Save" oldVideoId={item.introVideo.id} {...{ upload, file, categoryIds }} />;
  }
  return (
    <>
      <VideoPreview url={playableAddress(item)} />
      <FormFooter>
        <Button isSubmitting={isChoosing} onPress={choose}>
          Upload from Phone
        </Button>
      </FormFooter>
    </>
  );
}
