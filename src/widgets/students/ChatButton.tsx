import { StyleSheet } from 'react-native';
import { getImageUrl } from '@/services/network/mediaAddresses';
import { Icon, Theme } from '@/theme';
import { IconButton } from '../buttons/IconButton';
import { PopupCard } from '../modals/PopupCard';
import { RemoteImage } from '../pictures/RemoteImage';
import { Badge } from '../status/Badge';
import { TextBolder } from '../text/Text';

type Props = { name: string | undefined; unreadCount: number | null | undefined; onPress: () => void };

/** Leads to the chat with a student or a group. */
export function ChatButton({ name, unreadCount, onPress }: Props) {
  const picture = (
    <RemoteImage
      source={getImageUrl('message_tutor')}
      resizeMode="contain"
      placeholder={<Icon name="message1" size={24} color={Theme.SECONDARY_COLOR} />}
      style={styles.picture}
    />
  );
  const unread = unreadCount ? `, ${unreadCount} unread` : '';
  return (
    <IconButton icon={picture} label={`Message ${name ?? ''}${unread}`} onPress={onPress}>
      <Badge count={unreadCount} color={Theme.ORANGE_COLOR} style={styles.badge} />
    </IconButton>
  );
}

/** Why a student can be neither written to nor called yet. */
export function NotJoinedNotice(card: { visible: boolean; onClose: () => void }) {
  return (
    <PopupCard label="Student has not joined" {...card}>
      <TextBolder variant="lead" style={styles.line}>
        Student has not yet joined the course.
      </TextBolder>
      <TextBolder variant="lead" style={[styles.line, styles.lastLine]}>
        Please send a reminder.
      </TextBolder>
    </PopupCard>
  );
}

const styles = StyleSheet.create({
  picture: { width: 28, height: 28 },
  badge: { position: 'absolute', top: 0, right: 0 },
  line: { textAlign: 'center' },
  lastLine: { marginBottom: Theme.SPACE_XLARGE },
});
