import { afterOtpReply, cleanId, cleanPassword, kindOfId, NO_OTP, type OtpState } from './loginRules';

const WAITING: OtpState = {
  showOtpField: false,
  sent: { channel: 'sms', at: 1 },
  showOtpRetryin30mins: false,
};

test.each([
  [' 98765 00001 ', 'email', '9876500001', 'phone'],
  ['(987) 650-0001', 'phone', '9876500001', 'phone'],
  ['+919876500001', 'email', '+919876500001', 'phone'],
  ['12-34@brivolo.example ', 'phone', '12-34@brivolo.example', 'email'],
  [' ', 'email', '', 'email'],
  ['', 'phone', '', 'phone'],
] as const)('%j in the %s form is %j and goes by %s', (typed, form, id, kind) => {
  expect([cleanId(typed), kindOfId(cleanId(typed), form)]).toEqual([id, kind]);
});

test.each([
  [' 123 456 ', WAITING, '123456'],
  ['123 456', NO_OTP, '123 456'],
  [' open sesame 1234', WAITING, ' open sesame 1234'],
])('blanks leave only a code that is awaited: %j', (typed, otp, sent) => {
  expect(cleanPassword(typed, otp)).toBe(sent);
});

const FOR_A_WHILE = { success: false, showOtpRetryin30mins: true, message: 'Too many.' };

test.each([
  ['phone', FOR_A_WHILE, { ...WAITING, showOtpRetryin30mins: true }, 'Too many.'],
  ['email', FOR_A_WHILE, { showOtpField: false, showOtpRetryin30mins: true }, undefined],
  ['phone', { success: false, message: 'x' }, WAITING, 'Unable to send otp on above number'],
  ['email', { success: false, message: 'x' }, WAITING, 'Unable to send otp to above email'],
  ['phone', { success: false }, WAITING, 'Unable to send otp on above number'],
  [
    'phone',
    { ...FOR_A_WHILE, message: '' },
    { ...WAITING, showOtpRetryin30mins: true },
    'Unable to send otp on above number',
  ],
] as const)('a refused %s code: %j', (kind, reply, otp, text) => {
  const after = afterOtpReply({ ...WAITING, showOtpRetryin30mins: true }, kind, reply, 2);
  expect(after).toEqual({ otp, message: text && { kind: 'negative', text } });
});
