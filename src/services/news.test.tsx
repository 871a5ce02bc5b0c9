import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { useLoaded } from './hooks/useLoaded';
import { failureText, RequestError } from './network/RequestError';
import { tellAccountNews, tellNews, useNews } from './news';

jest.useFakeTimers();

const lost = new RequestError('noAnswer', 'Lost');
const refused = new RequestError('badStatus', 'Refused');
const gone = new RequestError('gone', 'No such thing');

const tell = (news = tellNews) => act(news);

/** A page on a screen that can be covered. Each load answers with its number, or as `answer` says. */
async function openPage({ isCovered = false, news = undefined as Parameters<typeof useNews>[1] } = {}) {
  const listeners = new Set<() => void>();
  const screen = {
    isFocused: () => !isCovered,
    addListener(_event: string, listener: () => void) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
  const answer: jest.Mock<Promise<number>> = jest.fn(async () => answer.mock.calls.length);
  const { result, rerender } = renderHook(
    ({ subject }: { subject: string }) => useNews(useLoaded(answer, subject), news),
    {
      initialProps: { subject: 'first' },
      wrapper: ({ children }: { children: ReactNode }) => (
        <NavigationContext value={screen as never}>{children}</NavigationContext>
      ),
    },
  );
  /** In steps, since nothing is drawn before a step ends. */
  async function pass(milliseconds = 1000) {
    for (let passed = 0; passed < milliseconds; passed += 50)
      await act(() => jest.advanceTimersByTimeAsync(50));
  }
  await pass();
  return {
    answer,
    pass,
    page: result,
    loads: () => answer.mock.calls.length,
    turnTo: (subject: string) => rerender({ subject }),
    cover(value: boolean) {
      isCovered = value;
      act(() => {
        for (const listener of listeners) listener();
      });
      return pass();
    },
  };
}

test('news that come together cause one load, a covered page waits until it is seen', async () => {
  const { loads, pass, cover } = await openPage();
  expect(loads()).toBe(1);
  tell();
  tell(tellAccountNews);
  await pass();
  expect(loads()).toBe(2);
  await cover(true);
  tell();
  await pass();
  expect(loads()).toBe(2);
  await cover(false);
  expect(loads()).toBe(3);
  await cover(true);
  await cover(false);
  expect(loads()).toBe(3);
});

test('what loaded unseen is as old as its load', async () => {
  const { loads, pass, cover } = await openPage({ isCovered: true });
  tell();
  await pass();
  expect(loads()).toBe(1);
  await cover(false);
  expect(loads()).toBe(2);
});

test('a lost or refused load is made up for without a word', async () => {
  const { answer, loads, pass, page } = await openPage();
  answer.mockRejectedValueOnce(lost).mockRejectedValueOnce(lost);
  tell();
  await pass(31_000);
  expect(loads()).toBe(4);
  expect(page.current).toMatchObject({ status: 'ready', data: 4 });

  answer.mockRejectedValueOnce(refused);
  tell();
  await pass(11_000);
  expect(page.current).toMatchObject({ status: 'ready', data: 6 });

  answer.mockRejectedValueOnce(refused);
  tell();
  await pass();
  tell();
  await pass();
  expect(page.current.data).toBe(8);
});

test.each([
  ['down', lost],
  ['refusing', refused],
])(
  'a server that is %s is asked ever more rarely, each load at its own time; once one is answered, all are',
  async (_, failure) => {
    const pages = [];
    for (let count = 0; count < 5; count++) pages.push(await openPage());
    const tries: number[] = [];
    const start = Date.now();
    for (const { answer } of pages)
      answer.mockImplementation(async () => {
        tries.push(Date.now() - start);
        throw failure;
      });
    tell();
    const [first] = pages;
    await first?.pass(10 * 60_000);
    const triesWithin = (from: number, to: number) =>
      tries.filter((time) => time >= from * 60_000 && time < to * 60_000).length / pages.length;
    expect(triesWithin(0, 1)).toBeLessThanOrEqual(4);
    expect(triesWithin(2, 10)).toBeGreaterThan(7);
    expect(triesWithin(2, 10)).toBeLessThan(17);
    expect(new Set(tries).size).toBeGreaterThan(tries.length / 2);

    for (const { answer } of pages) answer.mockResolvedValue(99);
    await act(async () => void first?.page.current.reload());
    await first?.pass(5000);
    expect(pages.map(({ page }) => page.current.data)).toEqual(pages.map(() => 99));
  },
);

test('what follows no news is tried again too, until it has come', async () => {
  const { answer, loads, pass, page, turnTo } = await openPage({ news: 'no news' });
  answer.mockRejectedValueOnce(lost);
  turnTo('second');
  await pass(11_000);
  tell();
  await pass();
  expect(page.current).toMatchObject({ status: 'ready', data: 3 });
  expect(loads()).toBe(3);
});

test('what the server has no longer leaves the page, and returns with the news that it is back', async () => {
  const { answer, loads, pass, page } = await openPage();
  answer.mockRejectedValueOnce(gone);
  tell();
  await pass(60_000);
  expect(loads()).toBe(2);
  expect(page.current).toMatchObject({ status: 'failed', data: undefined, message: failureText(gone) });
  tell();
  await pass();
  expect(page.current).toMatchObject({ status: 'ready', data: 3 });
});

test('news that come while it loads are loaded after it, and not in its place', async () => {
  const { answer, loads, pass, page } = await openPage();
  let arrive: (data: number) => void = () => undefined;
  answer.mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)));
  tell();
  await pass();
  tell();
  await pass();
  expect(loads()).toBe(2);
  arrive(99);
  await pass(50);
  expect(page.current.data).toBe(99);
  await pass();
  expect(page.current.data).toBe(3);
});

test('a failed load is made up for, though the page has turned to its subject just as another load came in', async () => {
  const { answer, pass, page, turnTo } = await openPage();
  let arrive: (data: number) => void = () => undefined;
  answer.mockReturnValueOnce(new Promise((resolve) => (arrive = resolve))).mockRejectedValueOnce(lost);
  turnTo('second');
  await act(async () => {
    arrive(99);
    await jest.advanceTimersByTimeAsync(0);
    turnTo('third');
  });
  expect(page.current.data).toBeUndefined();
  await pass(11_000);
  expect(page.current).toMatchObject({ status: 'ready', data: 4 });
});

test('an answer that was asked for before a change does not undo it', async () => {
  const { answer, pass, page } = await openPage();
  let arrive: (data: number) => void = () => undefined;
  answer.mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)));
  tell();
  await pass();
  act(() => page.current.update((data) => -Math.abs(data)));
  expect(page.current.data).toBe(-1);
  arrive(99);
  await pass();
  expect(page.current.data).toBe(-99);
  tell();
  await pass();
  expect(page.current.data).toBe(3);
});

test('the coins and the plan load again only after what may have changed them', async () => {
  const { loads, pass } = await openPage({ news: 'account news' });
  tell();
  await pass();
  expect(loads()).toBe(1);
  tell(tellAccountNews);
  await pass();
  expect(loads()).toBe(2);
});
