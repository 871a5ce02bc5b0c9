import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ClassFacts } from '@/classes';
import type { ScreenProps } from '@/services/navigation/routes';
import { useHeader } from '@/services/navigation/screenHooks';
import { NO_ANSWER } from '@/services/network/RequestError';
import { beginErrand } from '@/services/storage/errands';
import { useShowsClass } from '@/services/video-class/classInFront';
import { Icon, Theme } from '@/theme';
import { FormPage, InfoPopover, LoadFrame, layout, NoticeStrip, Text, TextBolder } from '@/widgets';
import { SdkErrorView } from '../meeting/SdkErrorView';
import type { LiveClassDetails } from './api';
import { FreeClassLine, isOverFreeLimit, UpgradeSection } from './freeClasses';
import { useHandOff } from './handOff';
import { LaunchSection } from './LaunchSection';
import { MasterClassAdvice, SetUpFailure, WaitingPopup } from './notices';
import { StudentList } from './StudentList';
import { useClassLaunch } from './useClassLaunch';
import { useJoin } from './useJoin';

export function ZoomClassLauncher({ params }: ScreenProps<'ZoomClassLauncher'>) {
  const { joinClass, isJoining, isWaiting, stopWaiting } = useJoin();
  const { details, failure, status, isOutOfTouch, tryAgain, prepareSdk } = useClassLaunch(params, joinClass);
  const [hasJoined, setJoined] = useState(params.hasJoined === true);
  useHandOff(details, status, hasJoined);
  useShowsClass(details?.sessionId);
  useHeader({ title: details?.courseTitle ?? params.title });

  function join() {
    setJoined(true);
    if (details?.isTrialClass) void beginErrand('trialClass', details.sessionId);
    if (status) joinClass(status);
  }

  if (status?.classStatus === 'SHOW_FAILURE_TO_SETUP_CLASS') return <SetUpFailure onRetry={tryAgain} />;
  return (
    <>
      <LoadFrame
        status={details ? 'ready' : failure ? 'failed' : 'loading'}
        message={failure}
        onRetry={tryAgain}
      >
        {details ? (
          <FormPage contentContainerStyle={styles.page}>
            {isOutOfTouch ? <NoticeStrip kind="warning">{NO_ANSWER}</NoticeStrip> : null}
            <Heading />
            <Facts {...details} />
            <StudentList details={details} />
            {details.isWebinar ? <MasterClassAdvice /> : null}
            {details.testMemberForFreeLiveClass ? <FreeClassLine {...details} /> : null}
            {isOverFreeLimit(details) ? (
              <UpgradeSection />
            ) : (
              <LaunchSection code={status?.classStatus} {...{ details, isJoining }} onJoin={join} />
            )}
          </FormPage>
        ) : null}
      </LoadFrame>
      {isWaiting ? <WaitingPopup onClose={stopWaiting} /> : null}
      <SdkErrorView onRetry={prepareSdk} />
    </>
  );
}

function Heading() {
  return (
    <View style={layout.row}>
      <TextBolder variant="title">Brivolo</TextBolder>
      <View style={styles.badge}>
        <Icon name="play-filled" size={10} color={Theme.WHITE_COLOR} />
        <TextBolder variant="caption" tone="white">
          LIVE
        </TextBolder>
      </View>
    </View>
  );
}

function Facts({ courseTitle = '', isTrialClass, hours, ...details }: LiveClassDetails) {
  return (
    <ClassFacts
      course={isTrialClass ? `${courseTitle} - Demo Class` : courseTitle}
      attributes={isTrialClass ? details.sessionAttributeString : undefined}
      day={details.classTimingDayDate}
      times={[details.classTimings]}
    >
      {isTrialClass || hours === undefined ? null : (
        <InfoPopover
          label={`${hours} hour`}
          icon="question"
          text={`This Class is counted as ${hours} hour class when accounting for the class payments.`}
        >
          <Text variant="body" tone="muted">{`${hours} hour`}</Text>
        </InfoPopover>
      )}
    </ClassFacts>
  );
}

const styles = StyleSheet.create({
  page: { gap: Theme.SPACE_LARGE },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_SMALL,
    paddingHorizontal: Theme.SPACE_MEDIUM,
    borderRadius: Theme.BORDER_RADIUS,
    backgroundColor: Theme.NEGETIVE_COLOR,
  },
});
