import { checkDetails, type Details, NO_DETAILS } from './details';
import { addLanguage } from './languages';

/** "Hindi:BASIC" is a row. */
const rows = (...written: string[]) =>
  written
    .map((row) => row.split(':'))
    .map(([language = '', proficiency = '']) => ({ language, proficiency }));

const TUTOR: Details = {
  ...NO_DETAILS,
  languages: rows('Hindi:BASIC', ''),
  degree: { typeId: 1, university: 'Pune', status: 'PURSUING', yearofComplete: 2001 },
};

test.each([
  [['', ''], ['Tamil', ''], 0],
  [['Hindi:BASIC', ''], ['Hindi:BASIC', 'Tamil'], 1],
  [['Hindi:BASIC', 'Urdu'], ['Hindi:BASIC', 'Urdu', 'Tamil'], 2],
  [['Hindi:BASIC', ':BASIC'], ['Hindi:BASIC', 'Tamil'], 1],
  [['', 'Hindi:BASIC', ''], ['', 'Hindi:BASIC', 'Tamil'], 2],
])('a quick select turns %j into %j', (before, after, place) => {
  expect(addLanguage(rows(...before), 'Tamil')).toEqual({ rows: rows(...after), place });
});

test.each<[Partial<Details>, string[]]>([
  [{}, []],
  [{ languages: rows('', '') }, ['languages']],
  [{ languages: rows('Hindi:BASIC', ':BASIC') }, ['languages']],
  [{ languages: rows('Hindi:BASIC', 'Old Norse:BASIC') }, ['languageNames']],
  [{ degree: { ...TUTOR.degree, university: '' } }, ['degree']],
  [{ degree: { ...TUTOR.degree, status: 'COMPLETED', yearofComplete: undefined } }, ['degree']],
])('a tutor with %j fails in %j', (change, failing) => {
  expect(checkDetails({ ...TUTOR, ...change }, 'INDIVIDUAL').failing).toEqual(failing);
});

test('a year chosen before the degree became "Pursuing" is not sent', () => {
  expect(Object.keys(checkDetails(TUTOR, 'INDIVIDUAL').params)).not.toContain('degree.yearofComplete');
});
