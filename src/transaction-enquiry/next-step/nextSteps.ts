import {
  COIN_PURCHASE_PAGE,
  type EnquiryDetail,
  type EnquiryHeader,
  type EnquiryRecords,
} from '@/enquiry-detail';
import { TUTOR_TYPE } from '@/services/account/constants';
import { secondsUntil } from '@/services/dates/accountClock';

export type StepFacts = EnquiryRecords & { tutorType?: string | null };

export type StepName = (typeof NEXT_STEPS)[number]['step'] | (typeof OVERRIDES)[number]['step'];

type Row = { step: string; when(facts: StepFacts): unknown; isFinal?: true };

/** The one thing to do next with an enquiry, if there is any. */
export function nextStepOf(facts: StepFacts): StepName | undefined {
  const holds = ({ when }: Row) => when(facts);
  const chosen = NEXT_STEPS.find(holds);
  if (chosen && 'isFinal' in chosen) return chosen.step;
  return (OVERRIDES.find(holds) ?? chosen)?.step;
}

/** The first row that holds decides, unless one of `OVERRIDES` holds too and the row is not final. */
const NEXT_STEPS = [
  {
    step: 'buildProfile',
    when: ({ detail }) => detail.buttonType === 'PENDING_APPROVAL' && detail.isNewAssuredFlowTest,
    isFinal: true,
  },
  { step: 'becomePartner', when: isFreeTutor, isFinal: true },
  { step: 'addInformation', when: ({ detail }) => detail.buttonType === 'MISSING_ATTRIBUTES', isFinal: true },
  { step: 'verifyId', when: ({ detail }) => detail.buttonType === 'ID_VERIFY' },
  {
    step: 'bookTraining',
    when: ({ header }) => header.isTrainingAttended === false && !header.trainingTimings,
  },
  { step: 'attendTraining', when: ({ header }) => header.isTrainingAttended === false },
  { step: 'acceptDemo', when: ({ detail }) => awaitsAcceptance(detail) },
  { step: 'startTeaching', when: isHired },
  { step: 'attendDemo', when: ({ header }) => header.tag === 'Scheduled' && canStillJoin(header.demoTime) },
  {
    step: 'requestPayment',
    when: ({ header, detail }) => header.tag === 'Attended' && !detail.isPayReqHours,
  },
  { step: 'followUpPayment', when: ({ header, detail }) => header.tag === 'Payment' && detail.isPayReqHours },
  { step: 'rescheduleDemo', when: ({ header }) => MISSED_TAGS.includes(header.tag ?? '') },
  {
    step: 'call',
    when: ({ header, detail }) => detail.buttonType === 'SCHEDULE_DEMO' && header.isCallsAllowed,
  },
  { step: 'followUpMessage', when: ({ detail }) => detail.buttonType === 'SCHEDULE_DEMO' },
  { step: 'verifyEmail', when: ({ detail }) => detail.emailVerified === false },
  { step: 'upgrade', when: ({ detail }) => detail.buttonType === 'UPGRADE', isFinal: true },
  {
    step: 'closed',
    when: (facts) => awaitsContact(facts) && facts.header.isArchive && !facts.header.isIgnored,
    isFinal: true,
  },
  { step: 'contact', when: awaitsContact },
  { step: 'buyCoins', when: ({ detail }) => needsCoins(detail) },
] as const satisfies Row[];

const OVERRIDES = [
  {
    step: 'confirmCall',
    when: ({ header }) => header.enquiryType === 'AUTO_APPLIED_NEED' && header.enquiryStatus !== 'CONTACTED',
  },
  { step: 'startedElsewhere', when: (facts) => facts.detail.isStudentConvertedForNeed && !isHired(facts) },
  { step: 'closed', when: (facts) => facts.detail.buttonType === 'NEED_CLOSED' && !isHired(facts) },
] as const satisfies Row[];

const MISSED_TAGS = ['Missed by Student', 'Missed by You', 'Missed by Both'];
const JOINABLE_SECONDS = 50 * 60;

export function isFreeTutor({ tutorType }: Pick<StepFacts, 'tutorType'>) {
  return tutorType === TUTOR_TYPE.FREE_TUTOR;
}

export function awaitsContact({ header, detail }: EnquiryRecords) {
  return ['CONTACT', 'APPLY', 'INBOX'].includes(detail.buttonType ?? '') && !header.isTrialClass;
}

export function isInContact({ enquiryStatus }: EnquiryHeader) {
  return enquiryStatus === 'CONTACTED' || enquiryStatus === 'HIRED';
}

export function awaitsAcceptance({ demoStatus }: EnquiryDetail) {
  return demoStatus === 'DEMO_YET_TO_BE_ACCEPTED';
}

export function needsCoins({ buttonType, buttonUrl, upgradeUrl }: EnquiryDetail) {
  const isShort = buttonType === 'BUYMORECOINS' || [buttonUrl, upgradeUrl].includes(COIN_PURCHASE_PAGE);
  return isShort && buttonType !== 'NEED_CLOSED';
}

function isHired({ header }: EnquiryRecords) {
  return header.enquiryStatus === 'HIRED';
}

function canStillJoin(demoTime: string | number | undefined) {
  const seconds = secondsUntil(demoTime);
  return seconds !== undefined && seconds > -JOINABLE_SECONDS;
}
