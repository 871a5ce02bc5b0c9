import { knowAccountZone } from '@/services/account/api';
import { accountText } from '@/services/dates/accountClock';
import { clockText, formatDate, parseDate } from '@/services/dates/DateUtils';
import type { Id } from '@/services/navigation/routes';
import { doneIfAccepted } from '@/services/network/changes';
import {
  anything,
  dictionary,
  flag,
  list,
  number,
  record,
  required,
  text,
  type ValueOf,
} from '@/services/network/fields';
import { payOnce } from '@/services/network/payOnce';
import type { RequestParams } from '@/services/network/query';
import { serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';
import { safeToRepeat } from '@/services/network/safeToRepeat';
import { tellClassChange } from '@/services/news';
import { loadDemoTime } from '../api';
import type { CalendarEvent } from '../records/CalendarEvent';
import { classDate, requestDate } from '../week/weeks';
import type { SelectedSlot } from './slotFit';

export type DemoSlotReply = ValueOf<typeof server.rows.FETCH_DEMO_SLOTS_FOR_PROVIDER>;

export const server = requestsOf({
  GET_NEED_DETAILS: record({ name: text, seekerImageUrl: text, topic: text, topicId: number }),
  FETCH_DEMO_SLOTS_FOR_PROVIDER: record({
    /** The slots by day, "DD-MM-YYYY". Only whether a day has any counts. */
    slotData: record({ showSlots: flag, slotList: dictionary(list(anything)) }),
    demoDuration: number,
  }),
  GET_STUDENT_EVENTS: list(record({ id: number, start_time: required(text), end_time: required(text) })),
  SCHEDULE_DEMO_CLASS: serverReply,
});

export const loadNeedDetails = (enquiryId: Id | undefined) => server.post('GET_NEED_DETAILS', { enquiryId });

export const loadDemoSlots = (enquiryId: Id | undefined, sessionId: Id | null | undefined) =>
  server.post('FETCH_DEMO_SLOTS_FOR_PROVIDER', { enquiryId, sessionId: sessionId || undefined });

/** When the student is busy, as entries of the timeline. */
export async function loadStudentEvents(
  day: Date,
  memberId: Id | null | undefined,
): Promise<CalendarEvent[]> {
  const engagements = await server.post('GET_STUDENT_EVENTS', { startDate: requestDate(day), memberId });
  return engagements.map(({ id = 0, start_time, end_time }) => ({
    courseSessionId: id,
    date: classDate(day),
    startTime: clockText(start_time, 'HH:mm A'),
    endTime: clockText(end_time, 'HH:mm A'),
    isStudentEvent: true,
    attendeeList: [],
  }));
}

type Demo = { enquiryId: Id | undefined; isReschedule?: boolean; attendeeId?: Id | null };

export const dayOfSlot = ({ date }: SelectedSlot) => parseDate(date, 'DD-MM-YYYY');

export async function scheduleDemo({ enquiryId, isReschedule, attendeeId }: Demo, slot: SelectedSlot) {
  const booking = {
    'slotDay-0': [slot.day],
    'slotStartTime-0': clockText(slot.startTime, 'hh:mmA'),
    'slotEndTime-0': clockText(slot.endTime, 'hh:mmA'),
    totalSlots: 1,
    numberOfClasses: '1',
    startDate: formatDate(dayOfSlot(slot), 'DD/MM/YYYY'),
    sendSms: false,
    enquiryId,
    sessionId: slot.sessionId,
    ...(isReschedule && { reschedule: true, attendeeId }),
  };
  return doneIfAccepted(
    await payOnce(`demo ${enquiryId}`, 'Your earlier booking is still being sent.', () =>
      book(enquiryId, slot, booking),
    ),
    tellClassChange,
  );
}

const book = safeToRepeat(
  (_: Id | undefined, _slot: SelectedSlot, booking: RequestParams) =>
    server.post('SCHEDULE_DEMO_CLASS', booking),
  async (enquiryId, slot) => {
    const [time] = await Promise.all([loadDemoTime(enquiryId), knowAccountZone()]);
    return accountText(time, 'DD-MM-YYYY hh:mma') === `${slot.date} ${slot.startTime}` && { success: true };
  },
);
