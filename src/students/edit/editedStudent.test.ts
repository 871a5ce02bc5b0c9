import { editedOf, errorsOf, firstCountryOf, saveRecordOf } from './editedStudent';

const masked = {
  name: 'Asha',
  contactNumber: '98XXXXXX10',
  countryId: 44,
  location: { name: 'ONLINE' as const },
};
const shown = { ...masked, showPhoneNumber: true };

test('only what the provider can see is judged', () => {
  expect(errorsOf(masked, editedOf(masked))).toEqual({});
  expect(Object.keys(errorsOf(shown, editedOf(shown)))).toEqual(['email', 'phone']);
});

test('a missing location is told before a missing group name', () => {
  const unnamed = { ...editedOf(masked), group: { newBatchName: '' } };
  expect(errorsOf(masked, unnamed).form).toBe('Please enter a batch name');
  expect(errorsOf(masked, { ...unnamed, location: undefined }).form).toBe('Please enter a location');
});

test('the country is kept unless the provider sees another one', () => {
  const countries = { countryList: [{ value: 1, label: 'India(+91)' }], indiaId: 1 };
  const chosen = [firstCountryOf(shown), firstCountryOf(masked, countries), firstCountryOf(shown, countries)];
  expect(chosen).toEqual([44, 44, 1]);
});

test('a topic goes back whole, a course by its own name', () => {
  const sent = (type: string) =>
    saveRecordOf(
      { ...masked, topic: { id: 3, name: 'Maths', courseName: 'Class X', type } },
      editedOf(masked),
    ).topic;
  expect(sent('TOPIC')).toEqual({ id: 3, name: 'Maths', courseName: 'Class X', type: 'TOPIC' });
  expect(sent('COURSE')).toEqual({ id: 3, name: 'Class X', type: 'COURSE' });
});
