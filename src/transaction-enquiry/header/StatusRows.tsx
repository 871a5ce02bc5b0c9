import { StyleSheet, View } from 'react-native';
import { DemoTimeLine } from '@/enquiries';
import {
  ActivityBubble,
  type EnquiryHeader,
  LastMessageBubble,
  PhoneLine,
  ResponseCountLink,
} from '@/enquiry-detail';
import { CallRecordingPlayer } from '@/messaging';
import { useWatched } from '@/platform/common/signal';
import { accountText, accountZone } from '@/services/dates/accountClock';
import { navigate } from '@/services/navigation/NavigationService';
import { AppIcon, Fonts, Icon, Theme } from '@/theme';
import { InfoPopover, layout, SafeHtml, Text, TextBolder, Touchable, touchLine } from '@/widgets';
import { ActionRow, type ActionRowProps } from './ActionRow';
import { isInFollowUp, standingOf } from './statusRules';

type Props = ActionRowProps & { isChatShown: boolean; onReply: () => void };

/** Where the enquiry stands, what can be done next, and the last word of its conversation. */
export function StatusRows({ isChatShown, onReply, ...props }: Props) {
  const { header, detail, onMessage } = props;
  const mayWrite = isInFollowUp(header) || header.allowSeekerContact || detail.buttonType === 'SCHEDULE_DEMO';
  return (
    <View style={styles.rows}>
      <StandingLine header={header} />
      {header.isCallsAllowed === false || !isInFollowUp(header) ? <PhoneLine header={header} /> : null}
      {header.classLocPref === 'HOME' || header.classLocPref === 'REGULAR' ? ACTUAL_NUMBER : null}
      {isChatShown ? null : <ActionRow {...props} />}
      {isChatShown || !mayWrite ? null : header.type ? (
        <ActivityBubble onReply={onMessage}>
          <LastCall header={header} onCall={props.onCall} />
        </ActivityBubble>
      ) : (
        <LastMessageBubble
          header={header}
          isInContact={header.enquiryStatus === 'CONTACTED'}
          onReadMore={onMessage}
          onReply={onReply}
        />
      )}
    </View>
  );
}

function StandingLine({ header }: { header: EnquiryHeader }) {
  useWatched(accountZone);
  const standing = standingOf(header);
  if (!standing) return null;
  switch (standing.kind) {
    case 'responses':
      return <ResponseCountLink header={header} />;
    case 'demo':
      return (
        <Touchable role="link" onPress={() => showClassDetails(header)} style={styles.demo}>
          <DemoTimeLine tag={header.tag} demoTime={header.demoTime} />
        </Touchable>
      );
    case 'cancelled':
      return (
        <View style={styles.status}>
          <View style={styles.marked}>
            <Icon name="close-circle-filled" size={16} color={Theme.NEGETIVE_COLOR} />
            <TextBolder variant="body">{standing.text}</TextBolder>
          </View>
          {header.demoCancelReason ? (
            <Text variant="body" tone="muted">{`Reason: ${header.demoCancelReason}`}</Text>
          ) : null}
        </View>
      );
    default:
      return <TextBolder style={styles.status}>{standing.text}</TextBolder>;
  }
}

function showClassDetails({ tag, sessionId = '', demoTime }: EnquiryHeader) {
  if (tag !== 'Scheduled') return navigate('ConductedClassView', { sessionId });
  navigate('NewClassScheduleEditModal', {
    courseSessionId: sessionId,
    startTime: accountText(demoTime, 'HH:mm A'),
  });
}

function LastCall({ header, onCall }: Pick<Props, 'header' | 'onCall'>) {
  if (header.dailStatus === 'ANSWERED') {
    const label = header.itemType === 'IN' ? 'Incoming Call' : 'Outgoing Call';
    return (
      <CallRecordingPlayer label={label} duration={header.dialCallDuration} url={header.callRecordingUrl} />
    );
  }
  return (
    <View style={styles.marked}>
      <AppIcon name="missed-call" size={18} color={Theme.NEGETIVE_COLOR} />
      <SafeHtml html={header.messageInfo} onLinkPress={() => onCall()} style={layout.shrink} />
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { marginTop: Theme.SPACE_SMALL },
  status: { marginVertical: 3 },
  demo: { minHeight: touchLine.minHeight, justifyContent: 'center' },
  marked: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  numberLine: { minHeight: touchLine.minHeight, alignSelf: 'flex-start', gap: 6 },
  orange: { fontFamily: Fonts.medium, color: Theme.NO_CALLS_COLOR },
});

const ACTUAL_NUMBER = (
  <InfoPopover
    label="Actual Number Available"
    icon="help"
    size={16}
    text="Since it is a requirement for offline classes, we will share the actual number for easy co-ordination. Contact to see the number."
    style={styles.numberLine}
  >
    <Text variant="body" style={styles.orange}>
      Actual Number Available
    </Text>
  </InfoPopover>
);
