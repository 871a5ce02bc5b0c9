import { type Feature, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import type { Params } from '../../core/params';
import { atHour, daysLater, formatTime, readTime } from '../../tables';
import { type Account, defineAccountFields } from '../../world/accounts';
import type { World } from '../../world/world';
import { inboxFields } from '../enquiries';
import { finishStep } from '../sign-up/steps';
import { dayOf } from './days';
import { MINUTES_OF_A_DAY, readSlots, type WeeklySlot } from './slotFields';

const DURATIONS = [50, 30];
const AUDIENCES = ['ALL_STUDENTS', 'EXCLUDE_JUST_LOOKING_STUDENTS'];
const PARTNER_SLOTS: WeeklySlot[] = [
  { days: ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday'], start: 12.5 * 60, end: 14.5 * 60 },
  { days: ['Saturday', 'Sunday'], start: 10 * 60, end: 13 * 60 },
];

/** Whether demos are offered at all is the inbox's `demoAvailabilityStatus`. */
export const demoOffer = defineAccountFields(
  {
    demoSlots: [] as WeeklySlot[],
    demoSeats: null as number | null,
    demoMinutes: 50,
    coinsPerDemo: 20,
    /** The start of the last day. */
    demosOfferedUntil: null as number | null,
    demoClassFor: 'ALL_STUDENTS',
  },
  {
    partner: { demoSlots: PARTNER_SLOTS, demoSeats: 2 },
    newhome: { demoSlots: PARTNER_SLOTS, demoSeats: 1 },
  },
);

/** The slots that students can book on the day that starts at `day`. */
export function slotsOn(account: Account, day: number): WeeklySlot[] {
  const { demoSlots, demosOfferedUntil } = demoOffer(account);
  if (!inboxFields(account).demoAvailabilityStatus || day > (demosOfferedUntil ?? Infinity)) return [];
  const weekday = formatTime(account, day, 'dddd');
  return demoSlots.filter(({ days }) => days.includes(weekday)).map((slot) => ({ ...slot, days: [weekday] }));
}

export const demoAvailability: Feature = {
  endpoints: handlers({
    GET_AVAILABILITY: signedIn(({ account, params }) => {
      const monday = dayOf(account, params, 'weekStartDate');
      const week = Array.from({ length: 7 }, (_, days) => daysLater(account, monday, days));
      return { availabilityData: byRange(week.flatMap((day) => slotsOn(account, day))) };
    }),

    GET_PRESENT_AVAILABILITY: signedIn(({ account }) => {
      const offer = demoOffer(account);
      const until = offer.demosOfferedUntil;
      return {
        enableDemoAvailable: inboxFields(account).demoAvailabilityStatus,
        availabilityData: byRange(offer.demoSlots),
        numberOfStudents: offer.demoSeats,
        groupStudents: true,
        validUntillDate: until === null ? '' : formatTime(account, until, 'YYYY-MM-DD'),
        demoDuration: offer.demoMinutes,
        demoClassFor: offer.demoClassFor,
        isStarterPlan: account.presentTier === 'STARTER',
        presentTier: account.presentTier ?? '',
      };
    }),

    SAVE_AVAILABILITY: signedIn(({ world, account, params }) => {
      const errMsg =
        params.has('totalSlots') || params.flag('enableDemoAvailable')
          ? replaceOffer(world, account, params)
          : undefined;
      if (errMsg) return { success: false, errMsg };
      inboxFields(account).demoAvailabilityStatus = params.flag('enableDemoAvailable');
      finishStep(world, account, 'PENDING_DEMO_AVAILABILITY');
      return { success: true };
    }),
  }),
};

/** Answers with the reason where it refuses. */
function replaceOffer(world: World, account: Account, params: Params): string | undefined {
  const offer = demoOffer(account);
  const demoSlots = readSlots(params);
  const demoSeats = params.number('numberOfStudents', 0);
  const demoMinutes = params.number('demoDurationOpted', offer.demoMinutes);
  const demoClassFor = params.text('demoClassFor') || offer.demoClassFor;
  const until = params.has('endDate') ? readTime(account, params.text('endDate'), 'DD/MM/YYYY') : null;

  if (!demoSlots) return 'Please choose the days and times of your slots.';
  if (demoSeats < 1 || demoSeats > 10) return 'A Demo Class can have 1 to 10 students.';
  if (!DURATIONS.includes(demoMinutes) || !AUDIENCES.includes(demoClassFor))
    return 'This option is not offered.';
  if (account.presentTier === 'STARTER' && demoClassFor !== 'ALL_STUDENTS')
    return 'This option needs a Pro or Business Plan.';
  if (demoSlots.some(({ start, end }) => (end - start) % MINUTES_OF_A_DAY < demoMinutes)) {
    return `Each slot must be at least ${demoMinutes} minutes long.`;
  }
  if (until === undefined || (until !== null && until < atHour(account, world.clock.now()))) {
    return 'The end date must not be in the past.';
  }
  Object.assign(offer, { demoSlots, demoSeats, demoMinutes, demoClassFor, demosOfferedUntil: until });
  return undefined;
}

function byRange(slots: WeeklySlot[]) {
  const written = (minute: number) =>
    `${Math.floor(minute / 60) % 24}${String(minute % 60).padStart(2, '0')}`;
  const ranges: Record<string, string[]> = {};
  for (const { days, start, end } of slots) {
    const range = `${written(start)}-${written(end)}`;
    ranges[range] = [...new Set([...(ranges[range] ?? []), ...days])];
  }
  return ranges;
}
