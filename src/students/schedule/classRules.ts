import type { SessionEvent } from '@/classes';
import { accountDate, accountText } from '@/services/dates/accountClock';
import { minuteText, parseClassTime } from '@/services/dates/classTimes';
import { formatDate, parseDate } from '@/services/dates/DateUtils';
import type { Id } from '@/services/navigation/routes';
import type { ClassActivityItem } from './api';

/** "soon" and "ongoing" are the time in which a class can be launched. */
type ClassPhase = 'soon' | 'ongoing' | 'other';
type Activity = Omit<ClassActivityItem, 'sessionId'>;

const LAUNCH_WINDOW = 15 * 60_000;

export function phaseOf({ startTime = '', endTime = '' }: Activity, now = accountDate()): ClassPhase {
  const [start, end] = [accountDate(startTime), accountDate(endTime)];
  const untilStart = start.getTime() - now.getTime();
  if (!(untilStart <= LAUNCH_WINDOW && end > now)) return 'other';
  return untilStart > 0 ? 'soon' : 'ongoing';
}

/** The label and its explanation. Here alone the status counts letter for letter. */
export function countedHoursOf({ hours = 0, status, classPaid, noPayment }: Activity) {
  const isSettled = !noPayment && (status === 'Completed' || status === 'Absent');
  const kind = noPayment || status === 'Pending' ? '' : classPaid ? 'paid' : 'free';
  return {
    label: `${hours} Hour${isSettled ? (classPaid ? ' - Paid' : ' - Free') : ''}`,
    explanation: `This Class is counted as ${hours} hour ${kind} class when accounting for the class payments.`,
  };
}

export const dayText = ({ startTime }: Activity) => accountText(startTime, 'dddd, D MMM YYYY');

/** "17:45 PM" and "05:45pm" both become "05:45pm". */
export function timeText(time: string | undefined) {
  const minute = parseClassTime(time);
  return minute === undefined ? time : minuteText(minute, 'hh:mma');
}

/** One occurrence, for everyone who is invited to it. */
export function cancelRecordOf(sessionId: Id, { attendeeList = [], startTime, endTime, date }: SessionEvent) {
  return {
    cancelClass: 'true',
    sessionId,
    attendeeIds: attendeeList.map(({ attendeeId }) => attendeeId),
    notifyStudent: true,
    startTime: timeText(startTime),
    endTime: timeText(endTime),
    date: formatDate(parseDate(date, 'DD-MM-YYYY'), 'DD/MM/YYYY'),
  };
}
