import { getFormattedCurrency } from './money';
import {
  capitalizeWord,
  convertSizeInBytes,
  escapeRegExp,
  getOrdinalSuffix,
  relationText,
} from './textFormats';

test.each([
  [0, '0 B'],
  [511, '511 B'],
  [512, '0.5 KB'],
  [1000, '1 KB'],
  [1280, '1.3 KB'],
  [1048575, '1024 KB'],
  [1048576, '1 MB'],
  [1073741823, '1024 MB'],
  [2684354560, '2.5 GB'],
  ['2048 bytes', '2 KB'],
  [undefined, ''],
])('%p bytes are "%s"', (size, text) => expect(convertSizeInBytes(size)).toBe(text));

test.each([
  [0, '0'],
  [1234567.5, '1,234,567.5'],
  [1234.5678, '1,234.568'],
  ['-2500', '-2,500'],
  [undefined, ''],
])('the amount %p is "%s"', (amount, text) => expect(getFormattedCurrency(amount)).toBe(text));

test.each([
  ['FATHER', 'Anand Rao', 'Father of Anand Rao'],
  ['MYSELF', 'Anand Rao', ''],
  ['FATHER', undefined, ''],
])('the relation %s of %s is "%s"', (relation, accountHolderName, text) =>
  expect(relationText({ relation, accountHolderName })).toBe(text),
);

test('ordinals', () => {
  const written = [1, 2, 3, 4, 11, 12, 13, 22, 101, 111].map(getOrdinalSuffix);
  expect(written.join(' ')).toBe('1st 2nd 3rd 4th 11th 12th 13th 22nd 101st 111th');
});

test('capitalises a word', () => expect(['FATHER', ''].map(capitalizeWord)).toEqual(['Father', '']));

test('escapes a search text', () => expect(escapeRegExp('a+b (c)')).toBe('a\\+b\\ \\(c\\)'));
