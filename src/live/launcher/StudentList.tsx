import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { StudentName } from '@/classes';
import { loadVirtualNumber, VirtualCallPopup, type VirtualCallPopupProps } from '@/messaging';
import { openShareSheet } from '@/platform/outside/otherApps';
import { clock } from '@/services/clock';
import { callNumber } from '@/services/contactApps';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { inBackground } from '@/services/log';
import { useIsInFront } from '@/services/navigation/screenHooks';
import { studentCountText } from '@/services/textFormats';
import { Theme } from '@/theme';
import { IconButton, LinkText, PersonAvatar, TextBolder } from '@/widgets';
import type { LiveAttendee, LiveClassDetails } from './api';

export function StudentList({ details }: { details: LiveClassDetails }) {
  const { attendeeList = [], isWebinar, isTrialClass } = details;
  const [stamp] = useState(clock.now);
  const [call, setCall] = useState<VirtualCallPopupProps>();
  const isInFront = useIsInFront();

  const [handleCall] = useSubmitOnce(async ({ phone, memberId, enquiryId, attendeeName }: LiveAttendee) => {
    if (phone && !isTrialClass) return callNumber(phone);
    const reply = await loadVirtualNumber({ callMember: memberId, enquiryId });
    if (isInFront()) setCall({ callMember: memberId, ...reply, enquiryId, providerName: attendeeName });
  });

  return (
    <View>
      <TextBolder role="heading" variant="subtitle">
        {studentCountText(attendeeList.length)}
      </TextBolder>
      {isWebinar ? null : (
        <ScrollView nestedScrollEnabled persistentScrollbar style={styles.list}>
          {attendeeList.map((attendee, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a student who has not joined has no id here
            <StudentRow key={place} attendee={attendee} stamp={stamp} onCall={() => handleCall(attendee)} />
          ))}
        </ScrollView>
      )}
      {call ? (
        <VirtualCallPopup {...call} showIHaveCalledOption={false} togglePopup={() => setCall(undefined)} />
      ) : null}
    </View>
  );
}

type RowProps = { attendee: LiveAttendee; stamp: number; onCall: () => void };

function StudentRow({ attendee, stamp, onCall }: RowProps) {
  const { attendeeName = '', imageUrl, attendeeUrl: message = '' } = attendee;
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
        onPress={onCall}
      />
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
