import { uploadParcels } from './parcels';

test.each([
  [`${'🎓'.repeat(50)}x.pdf`, `${'🎓'.repeat(37)}x.pdf`],
  [`${'🎓'.repeat(50)}.pdf`, `${'🎓'.repeat(38)}.pdf`],
])('a long name keeps its end, and no half of an emoji', (name, sent) => {
  const file = { uri: 'data:,', name, type: 'application/pdf', size: 1 };
  expect(uploadParcels([file], [], false, () => {})).toMatchObject([{ name: sent }]);
});
