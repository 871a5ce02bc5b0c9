import { IDENTITY_KINDS } from './identityKinds';

test.each([
  ['PASSPORT', 'K1234567', 'k1234567'],
  ['VISA', 'AB123456', 'AB12345'],
  ['LABOUR', 'AB-1234567', 'ABC1234567'],
  ['EMIRATES', '784199012345671', '784199012345671 '],
  ['CNIC', '12345-1234567-1', '1234512345671'],
  ['NIC', '123456789V', '123456789v'],
])('%s takes "%s" and refuses "%s"', (idType, good, bad) => {
  const pattern = IDENTITY_KINDS.find((kind) => kind.idType === idType)?.pattern;
  expect([pattern?.test(good), pattern?.test(bad)]).toEqual([true, false]);
});
