import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStudentCall } from '@/messaging';
import { useAccount } from '@/services/account/storedAccount';
import { clock } from '@/services/clock';
import { navigate } from '@/services/navigation/NavigationService';
import { relationText } from '@/services/textFormats';
import { AppIcon, TextVariants, Theme } from '@/theme';
import { IconButton, LinkText, layout, PersonAvatar, Spinner } from '@/widgets';
import { ClassLocationLine } from '@/widgets/enquiry/ClassLocationLine';
import { ChatButton } from '@/widgets/students/ChatButton';
import { useInvitation } from '@/widgets/students/useInvitation';
import { rowStyles } from '../parts/rowStyles';
import { DetailLine, GroupLine, NameLine } from '../parts/studentLines';
import type { PageStudent } from '../routes';
import type { StudentDetails } from './api';
import type { ChatOpener } from './useChatOpener';

export type StudentProfileProps = { student: PageStudent; details: StudentDetails; chat: ChatOpener };

const hasJoined = ({ platform }: StudentDetails) => platform !== null;

/** The head of the Info tab. */
export function StudentProfile(props: StudentProfileProps) {
  const { details } = props;
  const { providerType } = useAccount();
  const [random] = useState(clock.now);
  return (
    <View style={rowStyles.line}>
      <View style={rowStyles.tall}>
        <PersonAvatar
          name={details.name?.toUpperCase()}
          imageUrl={details.imageUrl}
          stamp={random}
          style={rowStyles.avatar}
        />
        <View style={[rowStyles.details, !details.isStudentDeleted && styles.aboveLinks]}>
          <NameLine name={details.name} isClosed={details.isStudentDeleted} />
          <DetailLine>{relationText(details)}</DetailLine>
          <DetailLine>{details.categoryName}</DetailLine>
          <ClassLocationLine
            code={details.classLocPref}
            providerType={providerType}
            textStyle={TextVariants.note}
          />
          <DetailLine>{details.location}</DetailLine>
          <GroupLine name={details.batchName} color={details.courseBatchColour} />
          <DetailLine>{details.sinceDate && `Student since ${details.sinceDate}`}</DetailLine>
        </View>
        {details.isStudentDeleted ? null : <ContactButtons {...props} />}
      </View>
      {details.isStudentDeleted ? null : <InvitationSection {...props} />}
    </View>
  );
}

function ContactButtons({ student, details, chat }: StudentProfileProps) {
  const openMessageScreen = () => chat.open(details, hasJoined(details));
  const { call, isCalling, popups } = useStudentCall({
    isStudent: true,
    callMember: details.memberId,
    enquiryId: details.enquiryId,
    providerName: details.name,
    openMessageScreen,
  });
  const callNumber = () =>
    hasJoined(details) ? call(details.phone, { attendeeId: student.attendeeId }) : chat.tellNotJoined();
  return (
    <View style={rowStyles.buttons}>
      {details.isPhoneVerified ? (
        <IconButton
          icon={isCalling ? <Spinner /> : <AppIcon name="call-icon" size={22} color={Theme.POSITIVE_COLOR} />}
          label="Call"
          onPress={callNumber}
        />
      ) : null}
      <ChatButton
        name={details.name}
        unreadCount={chat.wasOpened ? 0 : details.unreadMessageCount}
        onPress={openMessageScreen}
      />
      {popups}
    </View>
  );
}

function InvitationSection({ student, details }: StudentProfileProps) {
  const { isTransactionTutor } = useAccount();
  const invitation = useInvitation(student.attendeeId);
  const { enquiryId } = details;
  const edit = () => navigate('EditStudentPage', { enquiryItem: student });

  function viewEnquiry(enqId: number) {
    const shared = { isArchived: false, headerTitle: details.name, from: 'all' } as const;
    if (isTransactionTutor) navigate('TransactionEnquiryPage', { ...shared, enquiryId: enqId });
    else navigate('ContactedMessageBoxPage', { ...shared, enquiryItem: { enqId } });
  }

  return (
    <View style={[layout.wrappingRow, styles.links]}>
      {hasJoined(details) ? (
        <>
          <LinkText onPress={edit}>Edit Student Information</LinkText>
          {enquiryId ? (
            <>
              <DetailLine>|</DetailLine>
              <LinkText onPress={() => viewEnquiry(enquiryId)}>View Enquiry</LinkText>
            </>
          ) : null}
        </>
      ) : (
        <>
          <DetailLine>Invitation Pending</DetailLine>
          <LinkText onPress={invitation.invite}>Resend Invite |</LinkText>
          <LinkText onPress={edit}>Edit</LinkText>
        </>
      )}
      {invitation.modal}
    </View>
  );
}

const styles = StyleSheet.create({
  aboveLinks: { paddingBottom: 0 },
  links: { paddingHorizontal: Theme.SPACE_XLARGE },
});
