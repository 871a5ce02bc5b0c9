import { fakeServer, settled } from '@test/fakeServer';
import { ClassLaunch } from './ClassLaunch';
import { dueHandOff } from './handOff';

const server = fakeServer();
const START = Date.parse('2031-03-04T09:00:00Z');

beforeEach(() => jest.useFakeTimers({ now: START }));

test.each([
  [{ isTrialClass: true }, true, 959, undefined],
  [{ isTrialClass: true }, true, 960, 'trialUnderWay'],
  [{ isTrialClass: true }, false, 960, undefined],
  [{ isTrialClass: true }, false, 1801, 'trialEnded'],
  [{ isTrialClass: true, endTime: 'soon' }, false, 1801, undefined],
  [{ isWebinar: true }, true, 960, undefined],
  [{ isWebinar: true }, false, 1801, 'masterClassEnded'],
  [{}, true, 1801, undefined],
])('%j, joined %s, after %i seconds: %s', (kind, hasJoined, seconds, due) => {
  jest.setSystemTime(START + seconds * 1000);
  expect(dueHandOff({ startTime: START, endTime: START + 1_800_000, ...kind }, hasJoined)).toBe(due);
});

test('a slow server is heard, an overtaken reply is not, and the poll ends with the class', async () => {
  const heard: unknown[] = [];
  void new ClassLaunch(undefined, 5, {
    onUnauthorised: jest.fn(),
    onStatus: ({ classStatus }) => heard.push(classStatus),
  }).start();
  (await server.request(0)).answer({ success: true, classData: { liveClassId: 9 } });
  await server.request(1);
  await jest.advanceTimersByTimeAsync(20_000);
  for (const [number, classStatus] of [
    [1, 'SHOW_TIMER'],
    [3, 'SHOW_CLASS_ENDED'],
    [2, 'SHOW_JOIN_BUTTON'],
  ] as const) {
    (await server.request(number)).answer({ classStatus });
    await settled();
  }
  await jest.advanceTimersByTimeAsync(60_000);
  expect(heard).toEqual(['SHOW_TIMER', 'SHOW_CLASS_ENDED']);
  expect(server.requests).toHaveLength(4);
});

test('a class that a server did not give while it was down is shown by itself once it is back', async () => {
  const launch = new ClassLaunch(undefined, 5, { onUnauthorised: jest.fn(), onStatus: jest.fn() });
  void launch.start();
  (await server.request(0)).answer({}, 502);
  await settled();
  expect(launch.getState().failure).toBeDefined();
  await jest.advanceTimersByTimeAsync(10_000);
  (await server.request(1)).answer({ success: true, classData: { liveClassId: 9 } });
  await settled();
  expect(launch.getState()).toMatchObject({ details: { liveClassId: 9 }, failure: undefined });
});
