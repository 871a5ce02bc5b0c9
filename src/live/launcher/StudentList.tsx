import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { StudentName } from '@/classes';
import { useStudentCall } from '@/messaging';
import { openShareSheet } from '@/platform/outside/otherApps';
import { clock } from '@/services/clock';
import { inBackground } from '@/services/log';
import { studentCountText } from '@/services/textFormats';
import { Theme } from '@/theme';
import { IconButton, LinkText, PersonAvatar, TextBolder } from '@/widgets';
import type { LiveAttendee, LiveClassDetails } from './api';

export function StudentList({ details }: { details: LiveClassDetails }) {
  const { attendeeList = [], isWebinar, isTrialClass } = details;
  const [stamp] = useState(clock.now);

  return (
    <View>
      <TextBolder role="heading" variant="subtitle">
        {studentCountText(attendeeList.length)}
      </TextBolder>
      {isWebinar ? null : (
        <ScrollView nestedScrollEnabled persistentScrollbar style={styles.list}>
          {attendeeList.map((attendee, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a student who has not joined has no id here
            <StudentRow key={place} attendee={attendee} stamp={stamp} isMasked={isTrialClass} />
          ))}
        </ScrollView>
      )}
    </View>
  );
}

type RowProps = { attendee: LiveAttendee; stamp: number; isMasked: boolean | undefined };

function StudentRow({ attendee, stamp, isMasked }: RowProps) {
  const { attendeeName = '', imageUrl, attendeeUrl: message = '', memberId, enquiryId, phone } = attendee;
  const { call, popups } = useStudentCall({ callMember: memberId, enquiryId, providerName: attendeeName });
  const share = () =>
    inBackground(openShareSheet({ message, title: 'Share invite link' }), 'Sharing an invite');
  return (
    <View style={styles.row}>
      <PersonAvatar name={attendeeName} imageUrl={imageUrl} stamp={stamp} size={36} />
      <View style={styles.name}>
        <StudentName name={attendeeName} isUnlimited={Boolean(attendee.isUnlimitedPaidStudent)} />
      </View>
      <LinkText variant="note" onPress={share}>
        Share Invite
      </LinkText>
      <IconButton
        icon="phone"
        label={`Call ${attendeeName}`}
        color={Theme.SECONDARY_COLOR}
        onPress={() => call(isMasked ? undefined : phone)}
      />
      {popups}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { maxHeight: 240, flexGrow: 0 },
  row: {
    minHeight: 54,
    flexDirection: 'row',
    alignItems: 'center',
    // For a name of several lines.
    paddingVertical: Theme.SPACE_SMALL,
    borderBottomWidth: 1,
    borderColor: Theme.HAIRLINE_COLOR,
  },
  name: { flex: 1, paddingHorizontal: Theme.SPACE_MEDIUM },
});
