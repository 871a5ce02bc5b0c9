import { type Feature, HttpError, type MemberCall, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import {
  atHour,
  bookDemo,
  type ClassSession,
  classSessions,
  courseOf,
  daysLater,
  demoStateOf,
  type Enquiry,
  endOf,
  enquiriesOf,
  formatTime,
  joinAsDemo,
  moveToContacted,
  ownEnquiry,
  readTime,
  sessionsBetween,
  spendCoins,
  weekdayOf,
} from '../../tables';
import type { Account } from '../../world/accounts';
import { DAY, MINUTE } from '../../world/clock';
import { demoOffer, slotsOn } from './availability';
import { atMinute, dayOf } from './days';
import { CLASS_DATE } from './events';
import { readSlots } from './slotFields';

const BOOKABLE_DAYS = 28;
/** A demo may reach so far into what follows it. */
const GRACE = 5 * MINUTE;

type Span = { from: number; to: number };

/** Absent where a booking is free: a demo that stands is moved for nothing. */
export function demoPriceOf(account: Account, enquiry: Enquiry): number | undefined {
  return enquiry.isFree || demoStateOf(enquiry) === 'DEMO_SCHEDULED'
    ? undefined
    : demoOffer(account).coinsPerDemo;
}

export const demoBooking: Feature = {
  endpoints: handlers({
    GET_NEED_DETAILS: signedIn((call) => {
      const { student, topic } = enquiryOf(call);
      return {
        name: student.name,
        seekerImageUrl: student.imageUrl,
        topic: topic.topicName,
        topicId: topic.topicId,
      };
    }),

    FETCH_DEMO_SLOTS_FOR_PROVIDER: signedIn((call) => {
      enquiryOf(call);
      const { world, account } = call;
      const now = world.clock.now();
      const slotList: Record<string, { startTime: string }[]> = {};
      for (let days = 0; days < BOOKABLE_DAYS; days++) {
        const day = daysLater(account, atHour(account, now), days);
        const slots = slotsOn(account, day).filter(({ end }) => atMinute(account, day, end) > now);
        if (slots.length === 0) continue;
        slotList[formatTime(account, day, CLASS_DATE)] = slots.map(({ start }) => ({
          startTime: formatTime(account, atMinute(account, day, start), 'hh:mma'),
        }));
      }
      const showSlots = Object.keys(slotList).length > 0;
      return { slotData: { showSlots, slotList }, demoDuration: demoOffer(account).demoMinutes };
    }),

    GET_STUDENT_EVENTS: signedIn(({ world, account, params }) => {
      const memberId = params.number('memberId');
      if (!enquiriesOf(world, account).some(({ student }) => student.seekerMemberId === memberId)) {
        throw new HttpError(404, 'No such student');
      }
      return engagementsOn(account, dayOf(account, params, 'startDate')).map(({ from, to }, place) => ({
        id: place + 1,
        start_time: formatTime(account, from, 'hh:mm A'),
        end_time: formatTime(account, to, 'hh:mm A'),
      }));
    }),

    SCHEDULE_DEMO_CLASS: signedIn((call) => {
      const message = schedule(call);
      return message ? { success: false, message } : { success: true };
    }),
  }),
};

const enquiryOf = ({ world, account, params }: MemberCall) =>
  ownEnquiry(world, account, params.number('enquiryId'));

/** Every student is busy from 9 to 12 on working days. */
function engagementsOn(account: Account, day: number): Span[] {
  if (['SATURDAY', 'SUNDAY'].includes(weekdayOf(account, day))) return [];
  return [{ from: atHour(account, day, 9), to: atHour(account, day, 12) }];
}

/** Answers with the reason where it refuses, and has then changed nothing. */
function schedule(call: MemberCall): string | undefined {
  const { world, account, params } = call;
  const enquiry = enquiryOf(call);
  const joined = params.has('sessionId')
    ? classSessions.own(world, account, params.number('sessionId'))
    : undefined;
  const span = joined ? { from: joined.startsAt, to: endOf(joined) } : requestedSpan(call);
  if (!span) return 'Please choose the day and the time of the demo.';

  const refusal =
    enquiryRefusal(enquiry, call) ??
    timeRefusal(span, call) ??
    (joined ? joinRefusal(joined, enquiry, call) : clashRefusal(span, enquiry, call));
  if (refusal) return refusal;
  if (!spendCoins(world, account, demoPriceOf(account, enquiry) ?? 0, 'DEMO'))
    return 'You do not have enough coins to book this demo.';

  if (joined) joinAsDemo(world, enquiry, joined);
  else
    bookDemo(world, enquiry, {
      startsAt: span.from,
      minutes: (span.to - span.from) / MINUTE,
      isAccepted: true,
    });
  moveToContacted(enquiry);
  return undefined;
}

function requestedSpan({ account, params }: MemberCall): Span | undefined {
  const day = readTime(account, params.text('startDate'), 'DD/MM/YYYY');
  const [slot] = readSlots(params) ?? [];
  if (day === undefined || !slot) return undefined;
  const from = atMinute(account, day, slot.start);
  return { from, to: from + (slot.end - slot.start) * MINUTE };
}

function enquiryRefusal(enquiry: Enquiry, { params }: MemberCall) {
  if (enquiry.isClosed) return 'The student has closed this enquiry.';
  if (!params.flag('reschedule')) {
    return demoStateOf(enquiry) === 'DEMO_SCHEDULED'
      ? 'A demo with this student is already scheduled.'
      : undefined;
  }
  const isTheirs = enquiry.demo !== null && params.number('attendeeId') === enquiry.attendeeId;
  return isTheirs ? undefined : 'There is no demo to reschedule.';
}

function timeRefusal(span: Span, { world, account }: MemberCall) {
  if (span.from <= world.clock.now()) return 'This time has passed. Please choose a later one.';
  const isBusy = engagementsOn(account, span.from).some((engagement) => overlap(span, engagement));
  return isBusy ? 'The student is busy at this time. Please choose another.' : undefined;
}

function clashRefusal(span: Span, { demo }: Enquiry, { world, account }: MemberCall) {
  const movesAlong = (session: ClassSession) =>
    session === demo && session.kind === 'DEMO' && session.studentIds.length <= 1;
  const isTaken = sessionsBetween(world, account, span.from - DAY, span.to).some(
    (session) => !movesAlong(session) && overlap(span, { from: session.startsAt, to: endOf(session) }),
  );
  return isTaken ? 'You already have a class at this time. Please choose another.' : undefined;
}

function joinRefusal(session: ClassSession, enquiry: Enquiry, { world }: MemberCall) {
  if (session.isCancelled) return 'This class has been cancelled.';
  if (session.studentIds.length >= (session.seats ?? Infinity)) return 'This class is full.';
  const isOtherTopic =
    session.kind === 'GROUP_DEMO' && courseOf(world, session).topicId !== enquiry.topic.topicId;
  return isOtherTopic ? 'This demo class is for a different category.' : undefined;
}

const overlap = (demo: Span, other: Span) => demo.from < other.to && demo.to - GRACE > other.from;
