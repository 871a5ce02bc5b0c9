import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { useCloseScreen, useHeader } from '@/services/navigation/screenHooks';
import { Theme } from '@/theme';
import { Button, LoadFrame, layout, TextBolder } from '@/widgets';
import type { CourseUnitParams } from '../routes';
import { loadUnitContent, markUnitComplete, type UnitContent } from './api';

type Props = {
  params: Partial<CourseUnitParams>;
  showsName?: boolean;
  children: (content: UnitContent) => ReactNode;
};

/** Loads a unit, and offers to complete it. */
export function UnitFrame({ params, showsName, children }: Props) {
  const { courseDetail = {}, headerTitle, itemIndex = 0, updateStateOnBack } = params;
  useHeader({ title: headerTitle ?? undefined });
  const close = useCloseScreen();
  const { data: content, status, message, reload } = useLoaded(() => loadUnitContent(courseDetail.id));

  const [markComplete, isMarkingComplete] = useSubmitOnce(async () => {
    const data = await markUnitComplete(courseDetail.id);
    close();
    updateStateOnBack?.({ data, itemIndex });
  });

  return (
    <>
      {showsName ? (
        <TextBolder variant="headline" numberOfLines={2} style={styles.name}>
          {courseDetail.name}
        </TextBolder>
      ) : null}
      <LoadFrame status={status} message={message} onRetry={reload}>
        <View style={layout.fill}>{content ? children(content) : null}</View>
        {content?.showMarkCompleteCTA ? (
          <View style={styles.padded}>
            <Button onPress={markComplete} isSubmitting={isMarkingComplete}>
              Mark as Completed
            </Button>
          </View>
        ) : null}
      </LoadFrame>
    </>
  );
}

const styles = StyleSheet.create({
  name: { margin: Theme.SPACE_XLARGE },
  padded: { padding: Theme.SPACE_XLARGE },
});
