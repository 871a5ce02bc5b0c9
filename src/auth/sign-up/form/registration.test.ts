import { type Choices, refusedFields, registrationParams } from './registration';

const TUTOR: Choices = { providerType: 'INDIVIDUAL', countryId: 99, categoryId: 'topic-1' };
const TEXTS = {
  fullName: 'Asha Menon',
  name: 'Typed as an institute',
  username: 'asha@example.com',
  MOBILE: '9123456780',
  catName: 'Yoga',
  pin: '400076, Powai, Mumbai',
  googleLocalityApiObject: '',
};

test('the install referrer adds to the form, but can set none of its names, sent or not', () => {
  const referrer = 'utm_source=a=b&username=thief@example.com&provider.type=COMPANY&name=Thief&broken&=x';
  expect(registrationParams(TEXTS, TUTOR, referrer)).toEqual({
    ...registrationParams(TEXTS, TUTOR),
    name: undefined,
    utm_source: 'a=b',
  });
});

test('the server’s complaints reach the fields on show, from the top down', () => {
  const errMap = { address: 'where', topics: 'what', phoneNumber: 'It is <b>taken</b>.', other: 'ignored' };
  const keysFor = (countryId: number) => refusedFields(errMap, { ...TUTOR, countryId }).map(({ key }) => key);
  expect(keysFor(99)).toEqual(['MOBILE', 'catName']);
  expect(refusedFields(errMap, TUTOR)[0]?.message).toBe('It is taken.');
  expect(keysFor(223)).toEqual(['MOBILE', 'catName', 'googleLocalityApiObject']);
});
