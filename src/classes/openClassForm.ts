import { accountDate } from '@/services/dates/accountClock';
import { atMinute } from '@/services/dates/classTimes';
import { navigate } from '@/services/navigation/NavigationService';
import type { RouteParams } from '@/services/navigation/routes';

type Invitee = RouteParams['NewClassScheduleModal']['attendeeItem'];

/** The form for a new class in the current hour. Others may be invited beside a student, not beside a group. */
export function openClassForm(attendeeItem?: Invitee) {
  const now = accountDate();
  navigate('NewClassScheduleModal', {
    selectedDate: now,
    eventStart: atMinute(now, now.getHours() * 60),
    eventEnd: atMinute(now, (now.getHours() + 1) * 60),
    attendeeItem,
    showInviteStudentsBlock: !attendeeItem || !('batchId' in attendeeItem),
  });
}
