import { StyleSheet, View } from 'react-native';
import { Icon, type IconName, Palette, Theme } from '@/theme';
import { IconButton, Text } from '@/widgets';
import type { ClassActivityItem } from './api';

type Props = { item: ClassActivityItem; isOngoing: boolean; onEditAttendance: () => void };
type Look = { label: string; icon: IconName; color: string; size?: number; hasAttendance?: true };

const MISSED = { icon: 'close-circle-filled', color: Palette.classMissed } as const;

function lookOf({ status = '', attendedDuration }: ClassActivityItem, isOngoing: boolean): Look | undefined {
  switch (status.toLowerCase()) {
    case 'upcoming':
      return isOngoing
        ? { label: 'Ongoing', icon: 'circle-filled', color: MISSED.color, size: 12 }
        : { label: 'Upcoming', icon: 'circle-filled', color: Theme.SECONDARY_COLOR, size: 12 };
    case 'pending':
      return { ...MISSED, label: 'Not Conducted', color: Palette.classNotHeld, hasAttendance: true };
    case 'cancelled':
      return { ...MISSED, label: status };
    case 'absent':
      return { ...MISSED, label: status, hasAttendance: true };
    case 'completed': {
      const label = attendedDuration === undefined ? 'Present' : `Present • ${attendedDuration} mins`;
      return { label, icon: 'check-circle-filled', color: Palette.classHeld, hasAttendance: true };
    }
    default:
      return undefined;
  }
}

export function ClassStatus({ item, isOngoing, onEditAttendance }: Props) {
  const look = lookOf(item, isOngoing);
  if (!look) return null;
  return (
    <View style={styles.status}>
      <Text variant="note" tone="muted">
        {look.label}
      </Text>
      <Icon name={look.icon} size={look.size ?? 16} color={look.color} />
      {look.hasAttendance && item.showButton === 'EDIT_ATTENDANCE' ? (
        <IconButton
          icon="edit"
          label="Edit attendance"
          size={18}
          onPress={onEditAttendance}
          style={{ minHeight: 36 }}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  status: {
    minHeight: 36,
    marginRight: 'auto',
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.SPACE_SMALL,
  },
});
