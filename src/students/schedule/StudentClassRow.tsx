import { StyleSheet, View } from 'react-native';
import { PlayRecordingLink } from '@/classes';
import { accountText } from '@/services/dates/accountClock';
import { navigate } from '@/services/navigation/NavigationService';
import type { Id } from '@/services/navigation/routes';
import { launchLiveClass } from '@/services/video-class/LiveClassUtils';
import { Theme } from '@/theme';
import { Button, IconLink, InfoPopover, LinkText, Text, TextBolder, Touchable, touchLine } from '@/widgets';
import { rowStyles } from '../parts/rowStyles';
import { DetailLine } from '../parts/studentLines';
import { ViewChatLink } from '../parts/ViewChatLink';
import type { ClassActivityItem } from './api';
import { CancelClassLink } from './CancelClassLink';
import { ClassStatus } from './ClassStatus';
import { countedHoursOf, dayText } from './classRules';
import { usePhase } from './usePhase';

type Props = {
  item: ClassActivityItem;
  attendeeId: Id;
  isPastScreen: boolean;
  needsUpgrade: boolean | undefined;
  refreshData: () => void;
};

const CLAIM_LABELS = {
  CLAIM_CLASS_PAID: 'Claim as Paid Class',
  CLAIM_SUBMITTED: 'Claim Submitted',
  CLAIM_ACCEPTED: 'Claim Accepted',
  CLAIM_REJECTED: 'Claim Rejected',
  CLAIM_DISPUTED: 'Claim Disputed',
};
const CLAIM_CODES = Object.keys(CLAIM_LABELS) as (keyof typeof CLAIM_LABELS)[];

export function StudentClassRow(props: Props) {
  const { item, isPastScreen, needsUpgrade, refreshData } = props;
  const { sessionId, liveClassId, startTime, endTime } = item;
  const isUpcoming = item.status?.toLowerCase() === 'upcoming';
  const phase = usePhase(item, isUpcoming, refreshData);
  const counted = countedHoursOf(item);

  const openAttendance = () => navigate('ConductedClassView', { sessionId });
  const goToClassDetail = () =>
    navigate('NewClassScheduleEditModal', {
      courseSessionId: sessionId,
      startTime: accountText(startTime, 'HH:mm A'),
    });

  const actions = isPastScreen ? (
    <ClaimLink {...props} />
  ) : !isUpcoming ? null : phase === 'other' ? (
    <>
      <LinkText onPress={goToClassDetail}>Edit</LinkText>
      <CancelClassLink item={item} />
    </>
  ) : liveClassId === undefined ? null : (
    <Button onPress={() => launchLiveClass(liveClassId, sessionId)} containerStyle={styles.launch}>
      Launch Class
    </Button>
  );

  return (
    <View testID={`class-${sessionId}`} style={[rowStyles.line, styles.row]}>
      <View style={[rowStyles.links, styles.spread]}>
        <Touchable role="link" onPress={isPastScreen ? openAttendance : goToClassDetail} style={touchLine}>
          <TextBolder variant="lead">{dayText(item)}</TextBolder>
        </Touchable>
        {item.classSummaryAvailable ? (
          <IconLink icon="document" onPress={() => navigate('ClassSummary', { sessionId })}>
            Class Summary
          </IconLink>
        ) : null}
      </View>
      <Text variant="note">
        {`${accountText(startTime, 'hh:mma')} - ${accountText(endTime, 'hh:mma')} ${item.timezone ?? ''}`}
      </Text>
      <View style={[rowStyles.links, styles.spread]}>
        <InfoPopover
          label={counted.label}
          text={counted.explanation}
          icon="help"
          size={16}
          style={styles.hours}
        >
          <DetailLine>{counted.label}</DetailLine>
        </InfoPopover>
        {item.isChatAvailable ? <ViewChatLink liveClassId={liveClassId} /> : null}
      </View>
      <DetailLine>{item.classTitle}</DetailLine>
      <View style={rowStyles.links}>
        <ClassStatus item={item} isOngoing={phase === 'ongoing'} onEditAttendance={openAttendance} />
        {actions}
        {item.isRecordingDeleted === 'INACTIVE' || item.isRecordingDeleted === 'TRASH' ? (
          <DetailLine>Recording Deleted</DetailLine>
        ) : item.isRecordingAvailable ? (
          <PlayRecordingLink
            isLow
            recording={{ id: liveClassId, courseTitle: item.courseTitle }}
            needsUpgrade={needsUpgrade}
          />
        ) : null}
      </View>
    </View>
  );
}

function ClaimLink({ item, attendeeId }: Props) {
  const showButton = CLAIM_CODES.find((code) => code === item.showButton);
  if (!showButton) return null;
  const { sessionId, sessionAttendeeInfo = '' } = item;
  const open = () =>
    navigate('ClaimPaidClass', {
      showButton,
      sessionId,
      attendeeId,
      courseItem: { ...item, sessionAttendeeInfo },
    });
  return <LinkText onPress={open}>{CLAIM_LABELS[showButton]}</LinkText>;
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: Theme.SPACE_XLARGE, paddingVertical: Theme.SPACE_SMALL },
  spread: { justifyContent: 'space-between', columnGap: Theme.SPACE_MEDIUM },
  hours: { minHeight: 36, justifyContent: 'flex-start' },
  launch: { marginBottom: Theme.SPACE_MEDIUM },
});
