import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import { loadEnquiryMessageList } from '@/messaging';
import { AboveKeyboard } from '@/platform/controls/keyboard';
import { useLoaded } from '@/services/hooks/useLoaded';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { isEmpty, isPresent } from '@/services/isEmpty';
import { NavigationService } from '@/services/navigation/NavigationService';
import type { ScreenProps } from '@/services/navigation/routes';
import { useCloseScreen, useIsInFront, useOnLeave } from '@/services/navigation/screenHooks';
import { useNews } from '@/services/news';
import { Theme } from '@/theme';
import { EmptyState, LoadFrame, SectionCard } from '@/widgets';
import { UnderlinedTabs } from '@/widgets/frames/UnderlinedTabs';
import { onDemand } from '@/widgets/status/onDemand';
import { archiveStudent } from '@/widgets/students/archiveStudent';
import { type EnquiryId, loadEnquiryDetail, loadEnquiryHeader, loadStudentHeader } from '../api';
import { EnquiryDetailBody } from '../details/EnquiryDetailBody';
import { handBack } from '../handBack';
import { EnquiryHeaderCard, HiredMenuOptions } from '../header/EnquiryHeaderCard';
import { HiredBlock } from '../next-step/blocks';
import { NextStepFrame } from '../next-step/stepParts';
import { useEnquiryHeaderBar } from '../pages/pageFrame';
import type { EnquiryHeader } from '../records/EnquiryHeader';
import { useReportIssue } from '../report/useReportIssue';
import { useSlidingHeader } from './useSlidingHeader';

const EnquiryMessageList = onDemand(loadEnquiryMessageList);
const Pages = createMaterialTopTabNavigator();

/** A student who came through an enquiry: the conversation, and what they once asked for. */
export function HiredMessageBoxPage({ params }: ScreenProps<'HiredMessageBoxPage'>) {
  const ids = params.enquiryItem ?? params;
  const { data: reply, status, message, reload } = useNews(useLoaded(() => loadHired(ids)));
  const header = reply?.data;
  const enquiryId = (header ? header.enquiryId : ids.enquiryId) ?? '';
  const isChatDisabled = header && (!header.platformTag || isEmpty(header.enquiryId));
  const { reportIssue, reportNotice } = useReportIssue(reply);
  const slide = useSlidingHeader('MESSAGE');
  const isInFront = useIsInFront();
  const close = useCloseScreen();
  useEnquiryHeaderBar(header, params.headerTitle ?? undefined);
  useOnLeave(() => handBack({ ...params, enquiryId }, 'read'));

  // Only the header knows whom to archive: a notification gives the member id.
  const archive = () =>
    header && archiveStudent(header.attendeeId, () => isInFront() && NavigationService.popToTop());
  const leaveMoved = useStableCallback(() => {
    handBack({ ...params, enquiryId }, 'archive');
    close();
  });

  return (
    <AboveKeyboard style={styles.page}>
      <Animated.View {...slide.frame} style={[styles.header, slide.frame.style]}>
        {reply ? (
          <ScrollView alwaysBounceVertical={false}>
            <EnquiryHeaderCard
              reply={reply}
              enquiryType="HIRED"
              menu={<HiredMenuOptions archiveAction={archive} />}
              reportIssue={reportIssue}
            />
          </ScrollView>
        ) : (
          <View style={styles.comingHeader}>
            <LoadFrame status={status} message={message} onRetry={reload} />
          </View>
        )}
      </Animated.View>
      {isChatDisabled ? (
        <EmptyState icon="comment" text="Chat is currently disabled for outside students" />
      ) : isEmpty(enquiryId) ? null : (
        <Pages.Navigator
          backBehavior="none"
          screenListeners={({ route }) => ({ focus: () => slide.turnTo(route.name) })}
          tabBar={({ state, navigation }) => (
            <UnderlinedTabs
              label="Pages"
              tabs={state.routeNames}
              selected={state.routeNames[state.index]}
              onSelect={(page) => navigation.navigate(page)}
            />
          )}
        >
          <Pages.Screen name="MESSAGE">
            {() => (
              <EnquiryMessageList
                key={enquiryId}
                enquiryId={enquiryId}
                seekerMemberId={header?.seekerMemberId}
                seekerName={params.headerTitle || header?.name}
                enquiryItem={header}
                updateStateOnBack={leaveMoved}
                onArchiveIconPress={archive}
                onScrollBack={(distance) => slide.follow('MESSAGE', distance)}
                onWriting={slide.setWriting}
              />
            )}
          </Pages.Screen>
          <Pages.Screen name="DETAILS">
            {() => (
              <Details
                key={enquiryId}
                enquiryId={enquiryId}
                header={header}
                onScroll={(distance, reach) => slide.follow('DETAILS', distance, reach)}
              />
            )}
          </Pages.Screen>
        </Pages.Navigator>
      )}
      {reportNotice}
    </AboveKeyboard>
  );
}

type HiredIds = { enquiryId?: EnquiryId | null; attendeeId?: EnquiryId | null };

/** Several children of one parent share the member id. Then the enquiry tells which of them has hired. */
async function loadHired({ enquiryId, attendeeId }: HiredIds) {
  const reply = await loadStudentHeader(attendeeId ?? undefined);
  if (!isPresent(enquiryId) || String(reply.data.enquiryId) === String(enquiryId)) return reply;
  const { data } = await loadEnquiryHeader(enquiryId);
  return data.attendeeId ? loadStudentHeader(data.attendeeId) : reply;
}

type DetailsProps = {
  enquiryId: EnquiryId;
  header?: EnquiryHeader;
  onScroll: (distance: number, reach: number) => void;
};

function Details({ enquiryId, header, onScroll }: DetailsProps) {
  const { data: detail, status, message, reload } = useNews(useLoaded(() => loadEnquiryDetail(enquiryId)));
  if (!header || !detail)
    return <LoadFrame status={status === 'failed' ? status : 'loading'} message={message} onRetry={reload} />;
  return (
    <ScrollView
      scrollEventThrottle={50}
      onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) =>
        onScroll(contentOffset.y, contentSize.height - layoutMeasurement.height)
      }
    >
      {header.enquiryStatus === 'HIRED' ? (
        <SectionCard>
          <NextStepFrame title="Start Teaching">
            <HiredBlock header={header} />
          </NextStepFrame>
        </SectionCard>
      ) : null}
      <EnquiryDetailBody header={header} detail={detail} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: Theme.PAGE_BACKGROUND },
  // With large letters it would leave no room for the conversation.
  header: { maxHeight: '45%' },
  comingHeader: { minHeight: 170 },
});
