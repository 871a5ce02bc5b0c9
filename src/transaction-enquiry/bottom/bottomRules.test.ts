import type { EnquiryDetail } from '@/enquiry-detail';
import { footerOf, oneClickLinkOf } from './bottomRules';

const offered = { userPartOfOneClick: true, userActivatedOneClick: false };
const PAY = '/provider/makePayment';

test.each<[EnquiryDetail, string | undefined]>([
  [offered, 'setUpOneClick'],
  [{ ...offered, userActivatedOneClick: true }, 'withMessage'],
  [{ userPartOfOneClick: true }, undefined],
  [{ ...offered, buttonType: 'UPGRADE' }, undefined],
  [{ ...offered, buttonType: 'APPLY', upgradeUrl: PAY }, undefined],
  [{ ...offered, buttonType: 'NEED_CLOSED', upgradeUrl: PAY }, 'setUpOneClick'],
])('the one-click link for %j is %s', (detail, link) => {
  expect(oneClickLinkOf({ header: {}, detail })).toBe(link);
  expect(oneClickLinkOf({ header: { enquiryStatus: 'CONTACTED' }, detail })).toBeUndefined();
});

test('a free tutor and a trial class get no footer', () => {
  const facts = { header: {}, detail: { buttonType: 'REVIEW' } };
  expect(footerOf(facts)).toBe('reviewWait');
  expect(footerOf({ ...facts, tutorType: 'FREE_TUTOR' })).toBeUndefined();
  expect(footerOf({ ...facts, detail: { ...facts.detail, isTrialClass: true } })).toBeUndefined();
});
