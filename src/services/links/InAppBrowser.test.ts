import { fakeServer, signIn } from '@test/fakeServer';
import { openPage } from '@/platform/outside/browser';
import { phone } from '@/platform/pretend/phone';
import { serverPathOf } from '../network/SafeLink';
import { newsCount } from '../news';
import { currentSnackBar } from '../snackBar';
import { openDirectLink, openUrl } from './InAppBrowser';

jest.mock('@/platform/outside/browser', () => ({ openPage: jest.fn(), closePage: async () => undefined }));

const BASE = 'http://127.0.0.1:8090';
const server = fakeServer();
const opened = () => jest.mocked(openPage).mock.calls.map(([address]) => address);

beforeEach(async () => {
  jest.mocked(openPage).mockReset();
  await signIn();
  server.answerWith = () => ({ _lt: 'a+b' });
});

test.each([
  ['', '/?_lt=a%2Bb&fromMobileApp=true'],
  ['/branch/place#online', '/branch/place?_lt=a%2Bb&fromMobileApp=true#online'],
  ['/tests?batchId=5', '/tests?batchId=5&_lt=a%2Bb&fromMobileApp=true'],
  ['/a b/c%20d', '/a%20b/c%20d?_lt=a%2Bb&fromMobileApp=true'],
  ['.evil.example/x', '/.evil.example/x?_lt=a%2Bb&fromMobileApp=true'],
  ['@evil.example', '/@evil.example?_lt=a%2Bb&fromMobileApp=true'],
  ['//evil.example', '/evil.example?_lt=a%2Bb&fromMobileApp=true'],
])('the page %j opens signed in, on our own server', async (path, expected) => {
  await openUrl(path);
  expect(opened()).toEqual([BASE + expected]);
  expect(JSON.stringify(phone.log())).not.toContain('_lt');
});

test('a double press opens one page, which is news once it has closed', async () => {
  const before = newsCount();
  await Promise.all([openUrl('/plans'), openUrl('/plans')]);
  expect(opened()).toHaveLength(1);
  expect(newsCount()).toBeGreaterThan(before);
});

test("a page that the former account still waits for does not block the next one's press", async () => {
  server.answerWith = undefined;
  const former = openUrl('/plans');
  const unanswered = await server.request();
  await signIn(8);
  server.answerWith = () => ({ _lt: 'next' });
  expect(await openUrl('/plans')).toBe(true);
  unanswered.answer({ _lt: 'former' });
  expect(await former).toBe(false);
  expect(opened()).toEqual([`${BASE}/plans?_lt=next&fromMobileApp=true`]);
});

test.each([undefined, '', 12, { token: 'a' }])(
  'the token %p: no page, no news, but a message',
  async (_lt) => {
    const before = newsCount();
    server.answerWith = () => ({ _lt });
    expect(await openUrl('/plans')).toBe(false);
    expect([opened(), newsCount()]).toEqual([[], before]);
    expect(currentSnackBar()).toBeDefined();
  },
);

test.each([
  ['example.com/a', 'https://example.com/a?fromMobileApp=true'],
  ['example.com:8443/a?to=https://x.in', 'https://example.com:8443/a?to=https://x.in&fromMobileApp=true'],
  ['http://example.com/a%20b#c', 'http://example.com/a%20b?fromMobileApp=true#c'],
  ['https://example.com/file?pdfId=4', 'https://example.com/file?pdfId=4'],
  ['javascript:alert(1)//https://', undefined],
  [' JaVa\nScript:alert(1)', undefined],
  ['data:text/html,https://x', undefined],
  ['', undefined],
])('the link %j opens as %s', async (link, expected) => {
  await openDirectLink(link);
  expect(opened()[0]).toBe(expected);
});

test.each([
  [`${BASE}/tips?a=1#b`, '/tips?a=1#b'],
  [`${BASE}@evil.example/x`, undefined],
  [`https://evil.example/?${BASE}`, undefined],
])('%s is the marketplace page %s', (address, path) => {
  expect(serverPathOf(address)).toBe(path);
});
