import { safeFileName } from './safeFileName';

test.each([
  ['../../x.html', 'x.html'],
  ['..\\..\\x.html', 'x.html'],
  ['notes/..', 'file'],
  ['.profile', 'profile'],
  [`${'a'.repeat(300)}.pdf`, `${'a'.repeat(116)}.pdf`],
])('%s cannot leave the download folder, hide, or lose its extension', (name, saved) => {
  expect(safeFileName(name)).toBe(saved);
});
