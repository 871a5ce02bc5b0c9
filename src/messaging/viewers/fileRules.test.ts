import { savedNameOf } from './fileRules';

test.each([
  ['notes.final.pdf', 'application/pdf', 'https://files.example/1.pdf', 'notes_N.pdf'],
  ['../../x.html', 'text/html', 'https://files.example/2.html?sig=a.b/../c', 'x_N.html'],
  ['R&D #2.pdf', 'application/pdf', 'https://files.example/open?id=3.exe', 'R&D #2_N.pdf'],
  ['', 'text/plain', 'https://files.example/v1.2/open', 'file_N.txt'],
  ['..', '', 'https://files.example', 'file_N'],
])('"%s" of type "%s" at %s is saved as %s', (name, type, url, saved) => {
  expect(savedNameOf(name, type, url, new Date(60_000))).toBe(saved.replace('N', '60000'));
});
