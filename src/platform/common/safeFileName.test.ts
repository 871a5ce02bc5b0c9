import { safeFileName } from './safeFileName';

test.each([
  ['../../x.html', 'x.html'],
  ['..\\..\\x.html', 'x.html'],
  ['notes/..', 'file'],
  ['.profile', 'profile'],
  [`${'a'.repeat(300)}.pdf`, `${'a'.repeat(76)}.pdf`],
  ['गणित अभ्यास #2.txt', 'गणित_अभ्यास__2.txt'],
])('%s cannot leave the download folder, hide, or lose its letters or its extension', (name, saved) => {
  expect(safeFileName(name)).toBe(saved);
});
