import { ScrollView, StyleSheet, View } from 'react-native';
import { secondsUntil } from '@/services/dates/accountClock';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { navigate } from '@/services/navigation/NavigationService';
import { useHeader, useIsInFront } from '@/services/navigation/screenHooks';
import { useNews } from '@/services/news';
import { Palette, Theme } from '@/theme';
import { Button, LoadFrame, layout, SectionCard, Text, TextBolder } from '@/widgets';
import { CountdownTimer } from '@/widgets/countdown/CountdownTimer';
import { loadClassOfKey, loadCourseProgress, loadTraining, type Training } from './api';
import { classKeyOf } from './classKey';

/** The course about the platform, and the partners' live training. */
export function MyTaskList() {
  const course = useNews(useLoaded(loadCourseProgress));
  const { data: training } = useNews(useLoaded(loadTraining));
  useHeader({ title: 'Learn' });

  const isKnown = Object.values(training ?? {}).some((value) => value !== undefined);
  return (
    <LoadFrame status={course.status} message={course.message} onRetry={course.reload}>
      <ScrollView contentContainerStyle={styles.page}>
        <CourseCard percent={course.data?.progressPercent ?? 0} />
        {training && isKnown && training.trainingStatus?.name !== 'ATTENDED' ? (
          <TrainingCard training={training} />
        ) : null}
      </ScrollView>
    </LoadFrame>
  );
}

function CourseCard({ percent }: { percent: number }) {
  return (
    <SectionCard rounded title="Learn how Brivolo Platform works" style={styles.card}>
      {percent === 100 ? null : (
        <Text variant="body" tone="muted">
          To get the most out of your Brivolo account, please understand different product features and how to
          use them.
        </Text>
      )}
      <View style={layout.row}>
        <View role="progressbar" aria-label="Course done" aria-valuenow={percent} style={styles.track}>
          <View style={[styles.done, { width: `${percent}%` }]} />
        </View>
        <TextBolder variant="body">{percent}%</TextBolder>
      </View>
      <Button onPress={() => navigate('BrivoloCourse')}>Learn</Button>
    </SectionCard>
  );
}

function TrainingCard({ training }: { training: Training }) {
  return (
    <SectionCard rounded title="Register for a Tutor partner Training Session" style={styles.card}>
      <Text variant="body" tone="muted">
        To understand the Brivolo platform, it is important that you go through a 1 hour online training
        session.
      </Text>
      {training.trainingStatus?.name === 'REGISTER' ? (
        <BookedSession key={training.startTime} {...training} />
      ) : (
        <Button onPress={() => navigate('CalendlyScreen')}>Register</Button>
      )}
    </SectionCard>
  );
}

function BookedSession({ startTime, classLink }: Training) {
  const seconds = secondsUntil(startTime) ?? 0;
  const isInFront = useIsInFront();
  const [joinTrainingSession, isJoining] = useSubmitOnce(async () => {
    if (!classLink) return;
    const { liveClassId } = await loadClassOfKey(classKeyOf(classLink));
    if (isInFront()) navigate('ZoomClassLauncher', { liveClassId });
  });

  return (
    <>
      {seconds > 0 ? (
        <View style={styles.countdown}>
          <TextBolder variant="body">Your Training session starts in</TextBolder>
          <CountdownTimer
            until={seconds}
            size={22}
            digitBgColor={Palette.tick}
            timeTxtColor={Theme.DARK_TXT_COLOR}
          />
        </View>
      ) : null}
      <Button isSubmitting={isJoining} onPress={joinTrainingSession}>
        Join Training Session
      </Button>
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: Theme.SPACE_XLARGE, padding: Theme.SPACE_XLARGE },
  card: { gap: Theme.SPACE_LARGE },
  track: { flex: 1, height: 10, overflow: 'hidden', borderWidth: 1, borderColor: Theme.MEDIUM_TXT_COLOR },
  done: { height: '100%', backgroundColor: Palette.tasksDone },
  countdown: { alignItems: 'center', gap: Theme.SPACE_MEDIUM },
});
