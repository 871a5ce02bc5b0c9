import { ScrollView, StyleSheet, View } from 'react-native';
import { Refresh } from '@/platform/controls/Refresh';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { navigate } from '@/services/navigation/NavigationService';
import type { ScreenProps } from '@/services/navigation/routes';
import { useHeader } from '@/services/navigation/screenHooks';
import { Theme } from '@/theme';
import { LoadFrame, layout, TextBolder } from '@/widgets';
import { loadPlatformCourse } from './api';
import { CourseProgressRing } from './CourseProgressRing';
import { type CourseUnit, unitsOf } from './CourseUnit';
import { CourseUnitRow } from './CourseUnitRow';

const VIEWERS = ['DocumentUnit', 'VideoUnit', 'YoutubeVideoUnit'] as const;

export function BrivoloCourse({ params }: ScreenProps<'BrivoloCourse'>) {
  useHeader({ title: 'Learn how Brivolo Platform works' });
  const { data: course = {}, status, message, reload, refresh } = useLoaded(loadPlatformCourse);
  const [pull, isPulled] = useSubmitOnce(refresh);

  function updateStateOnBack() {
    void reload();
    params.updateStateOnCallBack?.();
  }

  function open(courseDetail: CourseUnit, itemIndex: number) {
    const viewer = VIEWERS.find((name) => name === `${courseDetail.type}Unit`);
    if (viewer)
      navigate(viewer, { courseDetail, headerTitle: courseDetail.name, itemIndex, updateStateOnBack });
  }

  return (
    <LoadFrame status={status} message={message} onRetry={reload}>
      <ScrollView refreshControl={<Refresh refreshing={isPulled} onRefresh={pull} />}>
        <View style={styles.header}>
          <TextBolder variant="subtitle" style={layout.fill}>
            {`${course.completedUnits ?? 0} of ${course.totalUnits ?? 0} units completed`}
          </TextBolder>
          <CourseProgressRing progress={course.progress} />
        </View>
        {unitsOf(course).map((unit, place) => (
          <CourseUnitRow
            key={unit.id ?? `at ${place}`}
            item={unit}
            isTutorAttendee
            onPressItem={() => open(unit, place)}
          />
        ))}
      </ScrollView>
    </LoadFrame>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: Theme.SPACE_LARGE, padding: Theme.SPACE_XLARGE },
});
