import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { navigate } from '@/services/navigation/NavigationService';
import type { Id, RouteParams } from '@/services/navigation/routes';
import { getImageUrl } from '@/services/network/mediaAddresses';
import { Icon, Theme } from '@/theme';
import { Badge, IconButton, PopupCard, RemoteImage, TextBolder } from '@/widgets';
import { layout } from '../parts/layout';

type Props = {
  name: string | undefined;
  student: { attendeeId: Id; memberId?: Id; unreadMessageCount?: number };
  chat: Pick<RouteParams['NewMessageScreen'], 'enquiryItem' | 'showAttachment' | 'fromStudentInfoTab'>;
};

/** Opens the chat with a student, or says that there can be none yet. */
export function MessageButton({ name, student, chat }: Props) {
  const { attendeeId, memberId, unreadMessageCount } = student;
  const [showsNotice, setShowsNotice] = useState(false);

  function open() {
    if (memberId === undefined) setShowsNotice(true);
    else navigate('NewMessageScreen', { ...chat, headerTitle: name, attendeeId, seekerMemberId: memberId });
  }

  const picture = (
    <RemoteImage
      source={getImageUrl('message_tutor')}
      resizeMode="contain"
      placeholder={<Icon name="message1" size={24} color={Theme.SECONDARY_COLOR} />}
      style={styles.picture}
    />
  );
  const unread = unreadMessageCount ? `, ${unreadMessageCount} unread` : '';
  return (
    <>
      <IconButton icon={picture} label={`Message ${name ?? ''}${unread}`} onPress={open}>
        <Badge count={unreadMessageCount} color={Theme.ORANGE_COLOR} style={styles.badge} />
      </IconButton>
      <PopupCard visible={showsNotice} label="Student has not joined" onClose={() => setShowsNotice(false)}>
        <TextBolder variant="lead" style={layout.centred}>
          Student has not yet joined the course.
        </TextBolder>
        <TextBolder variant="lead" style={[layout.centred, styles.lastLine]}>
          Please send a reminder.
        </TextBolder>
      </PopupCard>
    </>
  );
}

const styles = StyleSheet.create({
  picture: { width: 28, height: 28 },
  badge: { position: 'absolute', top: 0, right: 0 },
  lastLine: { marginBottom: Theme.SPACE_XLARGE },
});
