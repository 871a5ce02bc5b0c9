import { mayRequest } from './pageRules';

const page = { url: 'https://brivolo.example/training', title: 'Training' };
const url = 'https://elsewhere.example/';

test.each([
  ['its own address on Android', { url: page.url }, true],
  ['another site on Android', { url }, false],
  ['another site on an iPhone', { url, isTopFrame: true }, false],
  ['another site in a frame', { url, isTopFrame: false }, true],
  ['a file in a frame', { url: 'file:///etc/hosts', isTopFrame: false }, false],
])('a page asks for %s', (_what, request, isAllowed) => {
  expect(mayRequest(request, page)).toBe(isAllowed);
});
