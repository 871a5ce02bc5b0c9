import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { clock } from '@/services/clock';
import { navigate } from '@/services/navigation/NavigationService';
import { studentCountText } from '@/services/textFormats';
import { Theme } from '@/theme';
import { DoneMark, layout, TextBolder, WhiteButton } from '@/widgets';
import { MessageButton } from '../invitees/MessageButton';
import { AttendeeLink } from './AttendeeLink';
import type { ConductedClassDetails, HeldAttendee } from './api';

type Props = { details: ConductedClassDetails; isDemo: boolean | undefined };

export function AttendeeList({ details: { attendeeData = [], classConducted }, isDemo }: Props) {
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
                  <DoneMark failed={!isPresent}>
                    {isPresent ? `Present - ${attendedMinutes} mins` : 'Absent'}
                  </DoneMark>
                ) : null}
              </AttendeeLink>
              <MessageButton name={name} student={attendee} enquiryItem={enquiryItem} />
            </View>
            {classConducted && isDemo ? <PaymentRequest attendee={attendee} /> : null}
          </View>
        );
      })}
    </View>
  );
}

function PaymentRequest({ attendee }: { attendee: HeldAttendee }) {
  const { attendeeId, enquiryId, name, isPayRequested } = attendee;
  const request = () => navigate('SendRequestPaymentPage', { studentName: name, enquiryId, attendeeId });
  return (
    <View style={styles.underName}>
      {isPayRequested ? (
        <DoneMark>Payment request sent</DoneMark>
      ) : (
        <WhiteButton onPress={request}>Send Payment Request</WhiteButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { marginVertical: Theme.SPACE_MEDIUM },
  entry: { flexDirection: 'column', alignItems: 'stretch', gap: Theme.SPACE_MEDIUM },
  underName: { alignSelf: 'flex-start', marginLeft: 40 + Theme.SPACE_LARGE },
});
