import { latinDigits, plainLine } from '@/platform/common/plainText';
import { isPhoneValid, localNumber } from '@/services/account/phoneCountry';
import { figureField, readFigure } from './figureField';

const phoneIn = (label: string, isHome = false) => {
  const country = { label, isHome };
  return (typed: string) =>
    isPhoneValid(plainLine(typed), country) ? localNumber(plainLine(typed), country) : undefined;
};

const FIELDS = {
  line: plainLine,
  fee: (typed: string) => readFigure(plainLine(latinDigits(typed))),
  phone: phoneIn('India(+91)', true),
  'phone in the Emirates': phoneIn('United Arab Emirates(+971)'),
  'phone in Singapore': phoneIn('Singapore(+65)'),
  'phone in Ivory Coast': phoneIn('Ivory Coast(+225)'),
};

test.each<[keyof typeof FIELDS, typed: string, meant: string | undefined]>([
  ['line', 'Maria D’Souza ', "Maria D'Souza"],
  ['line', '\u202aAsha\u00a0Menon\u202c\u200b', 'Asha Menon'],
  ['line', ' 12 MG  Road', '12 MG  Road'],
  ['line', 'क्\u200dष 👩\u200d🏫 “Art”', 'क्\u200dष 👩\u200d🏫 “Art”'],
  ['line', '   ', ''],
  ['fee', '1000.50', '1000.50'],
  ['fee', '₹ 1,00,000\n', '100000'],
  ['fee', 'Rs. 2,500.75', '2500.75'],
  ['fee', '1,200', '1200'],
  ['fee', '१२५०', '1250'],
  ['fee', '১২৫০', '1250'],
  ['fee', '١٢٫٥٠', '12.50'],
  ['fee', '۱۲۵۰', '1250'],
  ['fee', '1,5', undefined],
  ['fee', '1.200,00', undefined],
  ['fee', '-5', undefined],
  ['phone', '\u202a+91 98765‑00001\u202c', '9876500001'],
  ['phone', '09876500001', '9876500001'],
  ['phone', '919876500001', '9876500001'],
  ['phone', '९८७६५ ००००१', '9876500001'],
  ['phone', '0987650000', undefined],
  ['phone', '0091 98765 00001', '9876500001'],
  ['phone', '+65 8123 4567', undefined],
  ['phone', '0065 8123 4567', undefined],
  ['phone', 'asha9876500001@brivolo.example', undefined],
  ['phone in the Emirates', '0501234567', '501234567'],
  ['phone in the Emirates', '+971 (0)50 123 4567', '501234567'],
  ['phone in Singapore', '+65 8123 4567', '81234567'],
  ['phone in Singapore', '6581234567', '6581234567'],
  ['phone in Singapore', '00 65 8123-4567', '81234567'],
  ['phone in Singapore', '+91 98765 00001', undefined],
  ['phone in Ivory Coast', '+225 07 07 12 34 56', '0707123456'],
])('%s: %j is %j', (field, typed, meant) => expect(FIELDS[field](typed)).toBe(meant));

test('a figure that is longer than its field can be deleted sign by sign, and not grow', () => {
  const taken = ['8.33333333333333', '8.333333333333334', '8.3333333333333345'].filter((typed) => {
    const onChange = jest.fn();
    figureField('8.333333333333334', onChange).onChangeText(typed);
    return onChange.mock.calls.length;
  });
  expect(taken).toEqual(['8.33333333333333', '8.333333333333334']);
});

test('a phone that writes "0,5" has a comma for a point', () => {
  jest.spyOn(Number.prototype, 'toLocaleString').mockReturnValue('0,5');
  const figures = ['12,50', '1,', '1250', '1.5', '1.200,00', '1,00,000'].map(readFigure);
  expect(figures).toEqual(['12.50', '1.', '1250', '1.5', undefined, undefined]);
});
