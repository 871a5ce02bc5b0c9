import { changeSettings } from '@/platform/pretend/phoneState';
import { savedNameOf, viewerOf } from './fileRules';

test.each([
  ['', 'page', 'page'],
  ['text/plain', 'page', 'page'],
  ['image/svg+xml', 'page', 'page'],
  ['application/xhtml+xml', 'page', 'page'],
  ['application/msword', 'none', 'page'],
  ['application/vnd.openxmlformats-officedocument.wordprocessingml.document', 'none', 'page'],
  ['text/csv', 'none', 'page'],
  ['text/rtf', 'none', 'page'],
  ['application/rtf', 'none', 'page'],
  ['application/vnd.apple.pages', 'none', 'page'],
  ['application/x-iwork-keynote-sffkey', 'none', 'page'],
  ['application/zip', 'none', 'none'],
])('"%s" is shown as %s on Android, and as %s on an iPhone', (type, android, ios) => {
  changeSettings({ os: 'android' });
  expect(viewerOf(type)).toBe(android);
  changeSettings({ os: 'ios' });
  expect(viewerOf(type)).toBe(ios);
});

test.each([
  ['notes.final.pdf', 'application/pdf', 'https://files.example/1.pdf', 'notes_N.pdf'],
  ['../../x.html', 'text/html', 'https://files.example/2.html?sig=a.b/../c', 'x_N.html'],
  ['R&D #2.pdf', 'application/pdf', 'https://files.example/open?id=3.exe', 'R&D #2_N.pdf'],
  ['', 'text/plain', 'https://files.example/v1.2/open', 'file_N.txt'],
  ['..', '', 'https://files.example', 'file_N'],
])('"%s" of type "%s" at %s is saved as %s', (name, type, url, saved) => {
  expect(savedNameOf(name, type, url, new Date(60_000))).toBe(saved.replace('N', '60000'));
});
