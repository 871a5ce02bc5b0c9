import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { clock } from '@/services/clock';
import { navigate } from '@/services/navigation/NavigationService';
import { studentCountText } from '@/services/textFormats';
import { Icon, Theme } from '@/theme';
import { layout, Text, TextBolder, WhiteButton } from '@/widgets';
import { MessageButton } from '../invitees/MessageButton';
import { AttendeeLink } from './AttendeeLink';
import type { ConductedClassDetails, HeldAttendee } from './api';

type Props = { details: ConductedClassDetails; isDemo: boolean | undefined; reload: () => void };

export function AttendeeList({ details: { attendeeData = [], classConducted }, isDemo, reload }: Props) {
  const [stamp] = useState(clock.now);
  return (
    <View>
      <TextBolder role="heading" variant="subtitle" style={styles.heading}>
        {studentCountText(attendeeData.length)}
      </TextBolder>
      {attendeeData.map((attendee) => {
        const { attendeeId, name, enquiryId, courseName, isPresent, attendedMinutes = 0 } = attendee;
        const enquiryItem = { enquiryId, categoryName: courseName, messageMemberType: 'Student' };
        return (
          <View key={attendeeId} style={[layout.listRow, styles.entry]}>
            <View style={layout.topRow}>
              <AttendeeLink attendee={attendee} isDemo={isDemo} stamp={stamp} showsCourse>
                {classConducted ? (
                  <StatusLine isGood={isPresent}>
                    {isPresent ? `Present - ${attendedMinutes} mins` : 'Absent'}
                  </StatusLine>
                ) : null}
              </AttendeeLink>
              <MessageButton
                name={name}
                student={attendee}
                chat={{ fromStudentInfoTab: true, enquiryItem }}
              />
            </View>
            {classConducted && isDemo ? <PaymentRequest attendee={attendee} reload={reload} /> : null}
          </View>
        );
      })}
    </View>
  );
}

function PaymentRequest({ attendee, reload }: { attendee: HeldAttendee; reload: () => void }) {
  const { attendeeId, enquiryId, name, isPayRequested } = attendee;
  const request = () =>
    navigate('SendRequestPaymentPage', {
      studentName: name,
      enquiryId,
      attendeeId,
      updateStateOnBack: reload,
    });
  return (
    <View style={styles.underName}>
      {isPayRequested ? (
        <StatusLine isGood>Payment request sent</StatusLine>
      ) : (
        <WhiteButton onPress={request}>Send Payment Request</WhiteButton>
      )}
    </View>
  );
}

export function StatusLine({ isGood, children }: { isGood: boolean | undefined; children: string }) {
  return (
    <View style={[layout.row, styles.status]}>
      <Icon
        name={isGood ? 'check' : 'close'}
        size={16}
        color={isGood ? Theme.POSITIVE_COLOR : Theme.NEGETIVE_COLOR}
      />
      <Text variant="note" tone="muted">
        {children}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { marginVertical: Theme.SPACE_MEDIUM },
  entry: { flexDirection: 'column', alignItems: 'stretch', gap: Theme.SPACE_MEDIUM },
  underName: { alignSelf: 'flex-start', marginLeft: 40 + Theme.SPACE_LARGE },
  status: { gap: Theme.SPACE_SMALL },
});
