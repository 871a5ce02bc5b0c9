import { afterOtpReply, kindOfId, NO_OTP, type OtpState, secretOf } from './loginRules';

const WAITING: OtpState = {
  showOtpField: false,
  sent: { channel: 'sms', at: 1 },
  showOtpRetryin30mins: false,
};

test.each([
  [' 9876500001 ', 'email', 'phone'],
  ['+919876500001', 'email', 'phone'],
  ['12-34@brivolo.example', 'phone', 'email'],
  ['', 'email', 'email'],
  ['', 'phone', 'phone'],
] as const)('%j in the %s form goes by %s', (typed, form, kind) => {
  expect(kindOfId(typed, form)).toBe(kind);
});

test('only a code that is awaited is cleaned', () => {
  const typed = ['980 881', '٩٨٠٨٨١ ', 'my pass ', '12 34'];
  expect(typed.map((text) => secretOf(text, WAITING))).toEqual(['980881', '980881', 'my pass ', '12 34']);
  expect(typed.map((text) => secretOf(text, NO_OTP))).toEqual(typed);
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
