import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useTimers } from '@/services/clock';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { navigate } from '@/services/navigation/NavigationService';
import { useHeader, useIsInFront } from '@/services/navigation/screenHooks';
import { useNews } from '@/services/news';
import { Theme } from '@/theme';
import { LinkText, LoadFrame, layout, PopupCard, Text, TextBolder } from '@/widgets';
import { deleteIntroVideo, loadIntroVideos } from './api';
import { IntroVideoRow } from './IntroVideoRow';
import { IntroVideoHeading, Invitation, UploadButton } from './Invitation';

const PAUSE_BEFORE_QUESTION = 1000;
const QUESTION = 'Are you sure you want to delete this Intro Video?';

export function IntroVideoList() {
  useHeader({ title: 'Intro Video' });
  const { data, status, message, reload, update } = useNews(useLoaded(loadIntroVideos));
  // By id: an upload that ends meanwhile moves the rows under the open question.
  const [doomedId, setDoomedId] = useState<number>();
  const timers = useTimers();
  const isInFront = useIsInFront();
  const { videosList = [], categoryList: remainingCategories = [] } = data ?? {};
  const closeQuestion = () => setDoomedId(undefined);

  function askToDelete(videoId: number) {
    timers.cancelAll();
    timers.after(PAUSE_BEFORE_QUESTION, () => isInFront() && setDoomedId(videoId));
  }

  const [deleteDoomed] = useSubmitOnce(async () => {
    closeQuestion();
    if (doomedId === undefined) return;
    await deleteIntroVideo(doomedId);
    update((before) => ({
      ...before,
      videosList: before.videosList?.filter(({ introVideo }) => introVideo.id !== doomedId),
    }));
  });

  if (data && videosList.length === 0) {
    return <Invitation moreAdvice={['Record with your smartphone and upload now.']} />;
  }
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <IntroVideoHeading />
      <LoadFrame status={status} message={message} onRetry={reload}>
        {videosList.map((item) => (
          <IntroVideoRow
            key={item.introVideo.id}
            item={item}
            onEdit={(editCategory) => navigate('EditIntroVideo', { editCategory, item, remainingCategories })}
            onDelete={() => askToDelete(item.introVideo.id)}
          />
        ))}
        {remainingCategories.length > 0 && (
          <View style={styles.another}>
            <TextBolder role="heading" variant="subtitle">
              Upload another Intro Video
            </TextBolder>
            <Text variant="body" tone="muted">
              You can upload another video for other categories you teach.
            </Text>
            <UploadButton />
          </View>
        )}
      </LoadFrame>
      <PopupCard
        visible={doomedId !== undefined}
        label={QUESTION}
        onClose={closeQuestion}
        buttons={[{ label: 'Yes', onPress: deleteDoomed }]}
        footer={
          <LinkText onPress={closeQuestion} style={layout.centred}>
            No
          </LinkText>
        }
      >
        <TextBolder variant="subtitle" style={layout.centred}>
          {QUESTION}
        </TextBolder>
      </PopupCard>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  another: { gap: Theme.SPACE_LARGE, padding: Theme.SPACE_XLARGE },
});
