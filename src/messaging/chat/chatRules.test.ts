import { blockStateOf, callLinkDetails, phoneSourceOf, profilePageOf } from './chatRules';

const enquiry = { enquiryId: 0, messageMemberType: 'Enquiry', enquiryStatus: 'NEW' };

test.each([
  [{ enquiryId: '' }, true, 'student', 'LiveStudentView'],
  [{ messageMemberType: 'Student', enquiryStatus: 'HIRED' }, true, 'student', 'LiveStudentView'],
  [{ messageMemberType: 'Demo', enquiryStatus: 'CONTACTED' }, true, 'masked', 'TransactionEnquiryPage'],
  [{ messageMemberType: 'Demo', enquiryStatus: 'CONTACTED' }, false, 'student', 'ContactedMessageBoxPage'],
  [{}, false, 'enquiry', 'EnquiryDetailPage'],
])(
  'the number and the page behind %j (transaction tutor: %s)',
  (fields, isTransactionTutor, source, page) => {
    expect(phoneSourceOf({ ...enquiry, ...fields }, isTransactionTutor)).toBe(source);
    expect(profilePageOf({ ...enquiry, ...fields }, isTransactionTutor)).toBe(page);
  },
);

test('who is blocked is told by ids, whether numbers or texts', () => {
  const states = [null, '', 42, '7', 0].map((blocked) => blockStateOf(blocked, '42', 7));
  expect(states).toEqual(['none', 'none', 'byMe', 'byOther', 'unknown']);
});

test('only a link with a message id names a number in a message', () => {
  expect(['/call?index=0&msgId=12', '/call?index=1', '08047', undefined].map(callLinkDetails)).toEqual([
    { messageId: '12', index: '0' },
    {},
    {},
    {},
  ]);
});
