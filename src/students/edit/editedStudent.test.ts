import { editedOf, errorsOf, firstCountryOf, saveRecordOf } from './editedStudent';

const masked = {
  name: 'Asha',
  contactNumber: '98XXXXXX10',
  countryId: 44,
  location: { name: 'ONLINE' as const },
};
const home = { label: 'India(+91)', isHome: true };
const shown = { ...masked, showPhoneNumber: true };

test('only a phone and an e-mail that were changed are judged', () => {
  expect(errorsOf(masked, editedOf(masked), home)).toEqual({});
  const changed = { ...editedOf(shown), phone: '98XXXXXX11' };
  expect(Object.keys(errorsOf(shown, changed, home))).toEqual(['phone']);
  expect(Object.keys(errorsOf(shown, { ...changed, email: 'asha' }, home))).toEqual(['phone', 'email']);
});

test('a missing location and a missing group name are both told', () => {
  const unnamed = { ...editedOf(masked), location: undefined, group: { newBatchName: '' } };
  expect(errorsOf(masked, unnamed, home)).toEqual({
    location: 'Please enter a location',
    group: 'Please enter a batch name',
  });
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
