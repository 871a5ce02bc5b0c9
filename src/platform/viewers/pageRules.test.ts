import { mayRequest, sandboxOf } from './pageRules';

const page = { url: 'https://brivolo.example/training', title: 'Training' };
const url = 'https://elsewhere.example/';

test.each([
  ['its own address on Android', { url: page.url }, true, false],
  ['its own address on an iPhone', { url: page.url, isTopFrame: true }, true, false],
  ['its own address in a frame', { url: page.url, isTopFrame: false }, true, true],
  ['another site on Android', { url }, false, false],
  ['another site on an iPhone', { url, isTopFrame: true }, false, false],
  ['another site in a frame', { url, isTopFrame: false }, true, false],
  ['a file in a frame', { url: 'file:///etc/hosts', isTopFrame: false }, false, false],
])('a page of ours, or a file that somebody sent, asks for %s', (_what, request, ofOurs, ofFile) => {
  expect(mayRequest(request, { ...page, runsScripts: true })).toBe(ofOurs);
  expect(mayRequest(request, page)).toBe(ofFile);
});

test('no address breaks out of its sandbox', () => {
  const html = sandboxOf('https://a.example/?a=1&lt;b="></iframe><form>');
  expect(html).toContain('src="https://a.example/?a=1&amp;lt;b=&quot;></iframe><form>"');
});
