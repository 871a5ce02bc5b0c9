import type { EnquiryDetail, EnquiryHeader } from '@/enquiry-detail';
import { actionsOf, standingOf } from './statusRules';

const demoTime = '2024-02-05T16:30:00';

test.each<[EnquiryHeader, ReturnType<typeof standingOf>]>([
  [{}, undefined],
  [
    { tag: 'Payment', proposalSentDate: demoTime, demoTime },
    { kind: 'payment', text: 'Payment requested on Mon, 05 Feb 2024' },
  ],
  [
    { tag: 'Payment Done', payDoneDate: '6 Feb' },
    { kind: 'payment', text: 'Payment done on 6 Feb' },
  ],
  [{ tag: 'Cancelled', demoTime }, { kind: 'demo' }],
  [{ tag: '3 Responded', proposalSentDate: demoTime }, undefined],
  [{ tag: 'Demo Cancelled' }, { kind: 'cancelled', text: 'Demo Cancelled' }],
  [{ tag: '3 Responded, Auto-response' }, { kind: 'tag', text: '3 Responded, Auto-response' }],
  [{ tag: '3 Responded, Auto-response', enquiryStatus: 'CONTACTED' }, { kind: 'responses' }],
])('the status line of %j', (header, standing) => {
  expect(standingOf(header)).toEqual(standing);
});

const contacted = { enquiryStatus: 'CONTACTED', demoButton: 'Schedule' };

test.each<[EnquiryHeader, EnquiryDetail, boolean, string[]]>([
  [{ enquiryStatus: 'INBOX', demoButton: 'Schedule' }, {}, false, []],
  [{ enquiryStatus: 'INBOX' }, { buttonType: 'SCHEDULE_DEMO' }, true, ['message', 'payment']],
  [contacted, {}, false, ['call', 'schedule', 'payment']],
  [contacted, { demoStatus: 'DEMO_YET_TO_BE_ACCEPTED' }, false, ['call', 'payment']],
  [{ ...contacted, tag: 'Payment Done' }, {}, false, ['call']],
  [{ enquiryStatus: 'HIRED', demoButton: 'Reschedule' }, {}, true, ['reschedule', 'payment']],
])('the actions of %j with %j, international: %s', (header, detail, isInternational, actions) => {
  expect(actionsOf({ header, detail }, isInternational)).toEqual(actions);
});
