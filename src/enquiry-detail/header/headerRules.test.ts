import type { EnquiryHeader } from '../records/EnquiryHeader';
import {
  contactRowOf,
  type HeaderMode,
  lastMessageOf,
  pillOf,
  responseCountText,
  statusLineOf,
} from './headerRules';

const prominent = { tag: '3 Responded', isProminentCity: true };

test.each<[EnquiryHeader, HeaderMode, object | undefined]>([
  [{ isProminentCity: true }, 'INBOX', undefined],
  [prominent, 'INBOX', { label: 'Report Invalid', opens: 'report' }],
  [{ ...prominent, isFree: true }, 'INBOX', { label: '3 Responded', opens: 'responseCount' }],
  [{ ...prominent, tag: 'Auto-response sent' }, 'INBOX', { label: 'Auto-response sent' }],
  [{ ...prominent, tag: 'Auto-response sent' }, 'CONTACTED', { label: 'Report Invalid', opens: 'report' }],
  [{ tag: 'Called you' }, 'INBOX', { label: 'Called you' }],
])('the status line of %j in %s', (header, mode, line) => {
  expect(statusLineOf(header, mode)).toEqual(line);
});

test.each([
  ['1 Responded', 'closed', '1 Tutor has', 'This enquiry is closed.'],
  ['0 Responded', '2 days', '0 Tutors have', '2 days left to respond to this enquiry.'],
  ['10 Responded', '', '10 Tutors have', ''],
])('"%s" with "%s" left is explained', (tag, expirtyLeft, start, end) => {
  expect(responseCountText({ tag, expirtyLeft })).toBe(
    `${start} responded to this enquiry out of maximum of 10 allowed. ${end}`,
  );
});

test.each<[EnquiryHeader, HeaderMode, string | undefined]>([
  [{ phoneNumber: '9845000001' }, 'CONTACTED', 'callAndWhatsApp'],
  [{ phoneNumber: 'Hidden' }, 'CONTACTED', 'callAndWhatsApp'],
  [{ phoneNumber: '98XXXXXX01' }, 'CONTACTED', undefined],
  [{ phoneNumber: 'Not Available' }, 'CONTACTED', undefined],
  [{ phoneNumber: 'Virtual Call' }, 'CONTACTED', undefined],
  [{ phoneNumber: '9845000001', enquiryStatus: 'INBOX' }, 'INBOX', undefined],
  [{ phoneNumber: '9845000001', allowSeekerContact: true }, 'CONTACTED', 'callAndPayment'],
  [{ phoneNumber: '9845000001', allowSeekerContact: true }, 'INBOX', undefined],
])('the buttons for %j in %s', (header, mode, row) => {
  expect(contactRowOf({ enquiryStatus: 'CONTACTED', ...header }, mode)).toBe(row);
});

test('one pill shows: the first kind, or for a hired student the platform', () => {
  const header = { isFree: true, isExclusive: true, platformTag: 'Brivolo' };
  expect(pillOf(header, 'INBOX')?.label).toBe('Exclusive');
  expect(pillOf(header, 'HIRED')?.label).toBe('Brivolo');
});

const hundred = 'a'.repeat(100);

test.each<[string, EnquiryHeader, boolean, object | undefined]>([
  [
    "the student's",
    { incoming_message: 'Hi', outgoing_message: 'Hello' },
    false,
    { text: 'Hi', isCut: false },
  ],
  [
    "the provider's",
    { incoming_message: '', outgoing_message: 'Hello' },
    false,
    { text: 'You: Hello', isCut: false },
  ],
  ['whole at 100 letters', { incoming_message: `\n${hundred}\n` }, false, { text: hundred, isCut: false }],
  ['on one line', { incoming_message: 'Hi,\r\n\ncall me' }, false, { text: 'Hi, call me', isCut: false }],
  ['cut at 101', { incoming_message: `${hundred}b` }, false, { text: `${hundred}...`, isCut: true }],
  ['absent before any contact', {}, false, undefined],
  ['said to be missing after it', {}, true, { text: 'No Message yet', isCut: false }],
])('the last message is %s', (_, header, isInContact, message) => {
  expect(lastMessageOf(header, isInContact)).toEqual(message);
});
