import { getHoursRemainingColor, showsBenefits } from './paymentRules';

test('the badge turns yellow at half of the requested hours, and red below a tenth', () => {
  expect([6, 5, 1, 0.5].map((left) => getHoursRemainingColor(left, 10))).toEqual([
    '#00D59C',
    '#FFD966',
    '#FFD966',
    '#FF6D6D',
  ]);
  expect(getHoursRemainingColor(6, undefined)).toBe('#FF6D6D');
});

test.each([
  [{ proposalList: [] }, 7, false, true],
  [{ proposalList: [] }, null, true, true],
  [{ proposalList: [] }, 7, true, false],
  [{ proposalList: [{}] }, null, false, false],
  [{ proposalList: [], pendingProposalData: { paidAmount: 1 } }, null, false, false],
])(
  'benefits with %j, enquiry %s, transaction tutor %s: %s',
  (transactions, enquiryId, transacts, isShown) => {
    expect(showsBenefits(transactions, { attendeeId: 1, enquiryId }, transacts)).toBe(isShown);
  },
);
