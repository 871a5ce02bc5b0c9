import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { clock } from '@/services/clock';
import { navigate } from '@/services/navigation/NavigationService';
import { relationText } from '@/services/textFormats';
import { Theme } from '@/theme';
import { LinkText, layout, NoticeStrip, PersonAvatar, Text, TextBolder, Touchable } from '@/widgets';
import { GroupRow } from '../invitees/GroupRow';
import { HoursLine } from '../invitees/HoursLine';
import { type Invitee, identityOf, idsOf, isGroup } from '../invitees/invitees';
import { MessageButton } from '../invitees/MessageButton';
import { openStudentOrEnquiry } from '../invitees/openStudent';
import { ShareInvite } from '../invitees/ShareInvite';
import { StudentName } from '../invitees/StudentName';
import type { InvitedStudent } from '../records';

type OfClass = { isDemo: boolean };

/** Who is invited to a scheduled class. */
export function InvitedList({ invitees, ...ofClass }: OfClass & { invitees: Invitee[] }) {
  const [stamp] = useState(clock.now);
  if (invitees.length === 0) return null;
  return (
    <View>
      <TextBolder role="heading" variant="subtitle" style={styles.heading}>
        {headingOf(invitees)}
      </TextBolder>
      {invitees.map((invitee) =>
        isGroup(invitee) ? (
          <GroupRow
            key={identityOf(invitee)}
            group={invitee}
            besideMember={(student) => <ChatButton student={student} isDemo={ofClass.isDemo} />}
          />
        ) : (
          <StudentRow key={identityOf(invitee)} student={invitee} stamp={stamp} {...ofClass} />
        ),
      )}
    </View>
  );
}

function headingOf(invitees: Invitee[]) {
  const { attendeeIds, batchIds } = idsOf(invitees);
  const students = `${attendeeIds.length} ${attendeeIds.length > 1 ? 'Students' : 'Student'}`;
  if (batchIds.length === 0) return students;
  return `${students} + ${batchIds.length} ${batchIds.length > 1 ? 'Batches' : 'Batch'}`;
}

function StudentRow({ student, stamp, isDemo }: OfClass & { student: InvitedStudent; stamp: number }) {
  const { attendeeId, attendeeName: name, imageUrl, courseName, enquiryId } = student;
  const cameForDemo = student.type === 'DEMO';
  const isUnlimited = student.isUnlimitedPaidStudent === 1;
  const hasPhoto = Boolean(imageUrl) && !imageUrl?.startsWith('#');
  const record = { ...student, name, studentMemberId: student.memberId, category: courseName };
  const open = () => openStudentOrEnquiry(record, isDemo || cameForDemo);
  const accept = () => navigate('AcceptDemoClass', { attendeeId, enquiryId });
  const avatar = <PersonAvatar name={name} imageUrl={imageUrl} stamp={stamp} fallbackInitial="" />;

  return (
    <View style={layout.listRow}>
      {hasPhoto ? (
        avatar
      ) : (
        <Touchable role="link" label={`Open ${name ?? ''}`} onPress={open}>
          {avatar}
        </Touchable>
      )}
      <View style={layout.fill}>
        <View style={layout.topRow}>
          <Touchable role="link" onPress={open} style={layout.fill}>
            <StudentName name={name} isUnlimited={isUnlimited} />
            {relationText(student) ? (
              <Text variant="note" tone="muted">
                {relationText(student)}
              </Text>
            ) : null}
            <Text variant="note" tone="muted">
              {courseName}
            </Text>
          </Touchable>
          <ChatButton student={student} isDemo={isDemo} />
        </View>
        {student.totalHours || !cameForDemo ? <HoursLine student={student} /> : null}
        {student.demo_status === 'DEMO_YET_TO_BE_ACCEPTED' ? (
          <NoticeStrip kind="plain" style={styles.acceptance}>
            This demo needs to be accepted by {student.cutoffTime}.{' '}
            <LinkText inline onPress={accept}>
              Accept Now!
            </LinkText>
          </NoticeStrip>
        ) : (
          <>
            {isUnlimited ? <TextBolder variant="caption">Unlimited Membership</TextBolder> : null}
            <ShareInvite name={name} link={student.attendeeUrl} />
          </>
        )}
      </View>
    </View>
  );
}

function ChatButton({ student, isDemo }: { student: InvitedStudent; isDemo: boolean }) {
  const { enquiryId, attendeeName: name, courseName: categoryName } = student;
  const enquiryItem = { enquiryId, name, categoryName, messageMemberType: isDemo ? 'Demo' : 'Enquiry' };
  return <MessageButton name={name} student={student} enquiryItem={enquiryItem} />;
}

const styles = StyleSheet.create({
  heading: { marginBottom: Theme.SPACE_MEDIUM },
  acceptance: { marginTop: Theme.SPACE_MEDIUM },
});
