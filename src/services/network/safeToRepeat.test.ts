import { raiseSessionNumber } from '../session/sessionNumber';
import { RequestError } from './RequestError';
import { safeToRepeat } from './safeToRepeat';

jest.useFakeTimers();

/** What becomes of each request in turn; all that follow go well. */
type Fate = 'neverArrives' | 'answerIsLost';

test.each<[string, Fate[], number]>([
  ['its answer is lost', ['answerIsLost'], 1],
  ['the network goes with its answer', ['answerIsLost', 'neverArrives'], 2],
  ['the next try does not reach the server either', ['answerIsLost', 'neverArrives', 'neverArrives'], 3],
  ['it never arrives', ['neverArrives'], 2],
])('a change is made once though %s', async (_, fates, tries) => {
  const made: string[] = [];
  async function request<Reply>(carryOut: () => Reply) {
    const fate = fates.shift();
    const reply = fate === 'neverArrives' ? undefined : carryOut();
    if (fate) throw new Error('No answer');
    return reply as Reply;
  }
  const change = safeToRepeat(
    (name: string) => request(() => ({ place: made.push(name) })),
    (name) => request(() => made.includes(name) && { place: made.length }),
  );

  for (let failures = 1; failures < tries; failures++) await expect(change('group')).rejects.toThrow();
  await expect(change('group')).resolves.toEqual({ place: 1 });
  expect(made).toEqual(['group']);
});

test('pressed again on a page that was left and opened again, it waits for the first', async () => {
  const doIt = jest.fn(async () => ({ place: 1 }));
  const change = safeToRepeat(doIt, async () => false);
  const [first, second] = [change(), change()];
  expect(await first).toBe(await second);
  expect(doIt).toHaveBeenCalledTimes(1);
});

test('a server that falls silent holds nobody up while it is asked', async () => {
  const silent = () => new Promise<never>(() => {});
  const change = safeToRepeat(() => Promise.reject(new Error('No answer in time')), silent);
  const outcome = expect(change()).rejects.toThrow('No answer in time');
  await jest.advanceTimersByTimeAsync(5000);
  await outcome;
});

test('only what was left in doubt is asked about before its next try', async () => {
  const doIt = jest.fn(async (name: string) => ({ name })).mockRejectedValueOnce(new Error('No answer'));
  const wasDone = jest.fn(async (_name: string) => false as const);
  const change = safeToRepeat(doIt, wasDone);
  await expect(change('first')).rejects.toThrow('No answer');
  for (const name of ['second', 'first', 'first']) await change(name);
  expect(wasDone.mock.calls).toEqual([['first'], ['first']]);
});

test('after the end of its session a change asks nothing, and fails in a way that nobody is told of', async () => {
  const ended = new RequestError('sessionEnded', 'The session has ended');
  const wasDone = jest.fn(async () => ({ place: 1 }));
  await expect(safeToRepeat(() => Promise.reject(ended), wasDone)()).rejects.toBe(ended);
  expect(wasDone).not.toHaveBeenCalled();

  let answer = (_error: Error) => {};
  const look = () => new Promise<never>((_, reject) => (answer = reject));
  const outcome = safeToRepeat(() => Promise.reject(new Error('No answer')), look)();
  await jest.advanceTimersByTimeAsync(1000);
  raiseSessionNumber();
  await jest.advanceTimersByTimeAsync(10_000);
  answer(ended);
  await expect(outcome).rejects.toBe(ended);
});
