import type { EnquiryDetail, EnquiryHeader } from '@/enquiry-detail';
import { nextStepOf, type StepName } from './nextSteps';

const minutesAgo = (minutes: number) => new Date(Date.now() - minutes * 60_000).toISOString();
const PAY = '/provider/makePayment';
const AUTO = { enquiryType: 'AUTO_APPLIED_NEED' };

test.each<[string, EnquiryHeader, EnquiryDetail, StepName | undefined]>([
  ['identity comes before training', { isTrainingAttended: false }, { buttonType: 'ID_VERIFY' }, 'verifyId'],
  ['no training booked', { isTrainingAttended: false }, { buttonType: 'APPLY' }, 'bookTraining'],
  ['training booked', { isTrainingAttended: false, trainingTimings: '3 Jan' }, {}, 'attendTraining'],
  ['a demo to accept', { enquiryStatus: 'HIRED' }, { demoStatus: 'DEMO_YET_TO_BE_ACCEPTED' }, 'acceptDemo'],
  ['a demo that began 49 minutes ago', { tag: 'Scheduled', demoTime: minutesAgo(49) }, {}, 'attendDemo'],
  ['a demo that began 51 minutes ago', { tag: 'Scheduled', demoTime: minutesAgo(51) }, {}, undefined],
  ['a demo without a time', { tag: 'Scheduled' }, {}, undefined],
  ['attended', { tag: 'Attended' }, {}, 'requestPayment'],
  ['payment requested', { tag: 'Payment' }, { isPayReqHours: true }, 'followUpPayment'],
  [
    'the payment tag without a request',
    { tag: 'Payment' },
    { buttonType: 'SCHEDULE_DEMO' },
    'followUpMessage',
  ],
  [
    'missed',
    { tag: 'Missed by You', isCallsAllowed: true },
    { buttonType: 'SCHEDULE_DEMO' },
    'rescheduleDemo',
  ],
  [
    'in contact, whatever the e-mail',
    { isCallsAllowed: true },
    { buttonType: 'SCHEDULE_DEMO', emailVerified: false },
    'call',
  ],
  ['e-mail comes before contact', {}, { buttonType: 'APPLY', emailVerified: false }, 'verifyEmail'],
  ['contact comes before coins', {}, { buttonType: 'CONTACT', buttonUrl: PAY }, 'contact'],
  [
    'a trial class is not contacted',
    { isTrialClass: true },
    { buttonType: 'CONTACT', upgradeUrl: PAY },
    'buyCoins',
  ],
  ['archived', { ...AUTO, isArchive: true }, { buttonType: 'INBOX' }, 'closed'],
  ['archived by ignoring', { isArchive: true, isIgnored: true }, { buttonType: 'APPLY' }, 'contact'],
  ['auto-applied overrides a step', { ...AUTO, tag: 'Attended' }, {}, 'confirmCall'],
  ['but not an upgrade', AUTO, { buttonType: 'UPGRADE' }, 'upgrade'],
  ['nor missing information', AUTO, { buttonType: 'MISSING_ATTRIBUTES' }, 'addInformation'],
  [
    'started elsewhere',
    {},
    { buttonType: 'NEED_CLOSED', isStudentConvertedForNeed: true },
    'startedElsewhere',
  ],
  ['closed overrides a step', { tag: 'Attended' }, { buttonType: 'NEED_CLOSED', buttonUrl: PAY }, 'closed'],
  [
    'hired outlasts both',
    { enquiryStatus: 'HIRED' },
    { buttonType: 'NEED_CLOSED', isStudentConvertedForNeed: true },
    'startTeaching',
  ],
])('%s', (_, header, detail, step) => {
  expect(nextStepOf({ header, detail, tutorType: 'STANDARD' })).toBe(step);
});

test('a free tutor is offered the partnership, unless the profile comes first', () => {
  const free = { header: AUTO, tutorType: 'FREE_TUTOR' };
  const pending = { buttonType: 'PENDING_APPROVAL' };
  expect(nextStepOf({ ...free, detail: pending })).toBe('becomePartner');
  expect(nextStepOf({ ...free, detail: { ...pending, isNewAssuredFlowTest: true } })).toBe('buildProfile');
});
