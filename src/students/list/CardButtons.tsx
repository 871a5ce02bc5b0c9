import { View } from 'react-native';
import { decideCall } from '@/messaging';
import { callNumber } from '@/services/contactApps';
import { navigate } from '@/services/navigation/NavigationService';
import { AppIcon, Theme } from '@/theme';
import { IconButton } from '@/widgets';
import { archiveStudent, unarchiveStudent } from '@/widgets/students/archiveStudent';
import { rowStyles } from '../parts/rowStyles';
import { StudentOptionsMenu } from '../parts/StudentOptionsMenu';
import type { StudentItem } from './api';
import type { DialogKind } from './useStudentList';

export type CardProps = { item: StudentItem; openDialog: (kind: DialogKind, item: StudentItem) => void };

const CALL_ICON = <AppIcon name="call-icon" size={22} color={Theme.POSITIVE_COLOR} />;

/** The column at the right of a student's card: the menu, what is pending, and the phone. */
export function CardButtons({ item, openDialog }: CardProps) {
  const { attendeeId, phoneNumber } = item;
  return (
    <View style={rowStyles.buttons}>
      <StudentOptionsMenu
        // Keyed, so that a recycled row hands no open menu to the next student.
        key={attendeeId}
        isArchived={item.isArchived}
        studentEditAction={() => navigate('EditStudentPage', { enquiryItem: item })}
        archiveAction={() => archiveStudent(attendeeId)}
        unArchiveAction={() => void unarchiveStudent(attendeeId)}
      />
      {item.isToShowSmsReminder || item.reminderStatus ? (
        <IconButton
          icon="hourglass"
          label="Waiting for confirmation"
          size={20}
          color={Theme.ORANGE_COLOR}
          onPress={() => openDialog('reminder', item)}
        />
      ) : null}
      {item.verificationPending ? (
        <IconButton
          icon="hourglass"
          label="Invitation pending"
          size={20}
          onPress={() => openDialog('verification', item)}
        />
      ) : null}
      {item.hiredStatus === 'Declined' ? (
        <IconButton
          icon="help"
          label="Request declined"
          color={Theme.NEGETIVE_COLOR}
          onPress={() => openDialog('declined', item)}
        />
      ) : null}
      {decideCall(phoneNumber) === 'dial' ? (
        <IconButton icon={CALL_ICON} label="Call" onPress={() => callNumber(phoneNumber)} />
      ) : null}
    </View>
  );
}
