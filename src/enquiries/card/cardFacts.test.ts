import type { EnquiryListItem } from '../api';
import { badgeOf, CARD_VARIANTS, demoLineOf, featuredMarkOf } from './cardFacts';

const row = (fields: Partial<EnquiryListItem>) => ({ enqId: 1, ...fields });
const demoTime = '2024-03-05T16:30:00';
const DAY = 'Tue, 05 Mar 2024';

test.each<[Partial<EnquiryListItem>, string | undefined, string | undefined]>([
  [{ tag: 'Scheduled', demoTime }, 'clock', `Scheduled on ${DAY} at 04:30pm`],
  [{ tag: 'Missed by You', demoTime }, 'cross', `Missed by You on ${DAY} at 04:30pm`],
  [{ tag: 'Payment requested', demoTime }, 'rupee', `Payment requested on ${DAY}`],
  [{ tag: 'Rescheduled', demoTime }, undefined, `Rescheduled ${DAY} at 04:30pm`],
  [{ demoTime }, undefined, `${DAY} at 04:30pm`],
  [{ tag: ' Sent you\na message ', newMessage: 1 }, 'message', 'Sent you a message'],
  [{ tag: 'Master Class', newMessage: 1 }, undefined, 'Master Class'],
  [{ tag: 'Scheduled', demoTime: 'soon' }, undefined, 'Scheduled'],
  [{}, undefined, undefined],
])('the follow-up line of %j', (fields, mark, text) => {
  const line = demoLineOf(row(fields), CARD_VARIANTS.all);
  expect([line?.mark, line?.text]).toEqual([mark, text]);
});

test('a payment request has no rupee sign abroad, and reads like any tag outside the All list', () => {
  const request = row({ tag: 'Payment requested', demoTime });
  expect(demoLineOf(request, CARD_VARIANTS.all, true)?.mark).toBeUndefined();
  expect(demoLineOf(request, CARD_VARIANTS.contacted)).toMatchObject({
    mark: undefined,
    text: `Payment requested ${DAY} at 04:30pm`,
  });
});

test.each<[keyof typeof CARD_VARIANTS, Partial<EnquiryListItem>, string | undefined]>([
  [
    'demos',
    { tag: 'Payment requested', demoTime, proposal_date: '2024-04-02' },
    'Payment requested on Tue, 02 Apr 2024',
  ],
  ['demos', { tag: 'Payment requested', demoTime }, 'Payment requested'],
  ['newDashboard', { tag: 'Attended', demoTime }, `Attended on ${DAY} at 04:30pm`],
  ['newDashboard', { tag: 'Attended' }, 'Attended'],
  ['newDashboard', { tag: 'Attended ', demoTime }, undefined],
  ['newDashboard', { tag: 'Payment requested', demoTime }, undefined],
  ['archived', { tag: 'Scheduled', demoTime }, 'Scheduled'],
])('the follow-up line on a card of the kind %s: %j', (variant, fields, text) => {
  expect(demoLineOf(row(fields), CARD_VARIANTS[variant])?.text).toBe(text);
});

test('of several badges and marks the first in rank shows', () => {
  expect(badgeOf(row({ isPlatinumLocalityMatched: true, isFree: true }), CARD_VARIANTS.all)).toBe('Platinum');
  expect(badgeOf(row({ isFree: true, isTrialClass: true }), CARD_VARIANTS.all)).toBe('Free');
  expect(badgeOf(row({ isFree: true, isTrialClass: true }), CARD_VARIANTS.archived)).toBe('Trial');
  expect(badgeOf(row({ isTrialClass: true, isExclusive: true }), CARD_VARIANTS.all)).toBe('Demo');
  expect(featuredMarkOf(row({ isPrimeNeed: true, featuredStatus: 'HOT' }))).toBe('prime');
});
