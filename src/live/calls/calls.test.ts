import { dice } from '@test/dice';
import { fakeServer, settled, signIn } from '@test/fakeServer';
import { phone } from '@/platform/pretend/phone';
import { phoneState } from '@/platform/pretend/phoneState';
import { NavigationService } from '@/services/navigation/NavigationService';
import { currentSnackBar } from '@/services/snackBar';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { type LiveRoutes, liveRoutes } from '../routes';
import { getCallDetails, handleIncomingMessage } from './CallListener';
import { InstantCall } from './InstantCall';

const server = fakeServer();
const message = (messageType: string, messageId: number) => ({
  messageType,
  messageId,
  member: 40 + messageId,
});
const push = (messageType: string, messageId: number, sentAt?: number) =>
  handleIncomingMessage(JSON.stringify(message(messageType, messageId)), sentAt);
const bodies = () => server.requests.map(({ body }) => body);

beforeEach(() => {
  jest.useFakeTimers();
  phone.reset();
});

test.each([
  ['hours later, as an iPhone allows,', 2],
  ['after the clock was set back', -2],
])('a call that is pressed %s has ended', async (_, hours) => {
  await signIn();
  await push('INCOMING_CALL', 1);
  jest.setSystemTime(Date.now() + hours * 3_600_000);
  await getCallDetails({ answer: 'OPENED', callId: '1' });
  expect([currentSnackBar()?.text, phoneState().call]).toEqual(['This call has ended.', undefined]);
});

/** Opens home, and takes each call whose screen opens over it. */
function callsTaken() {
  const taken: { id: unknown; call: InstantCall }[] = [];
  let routes: { name: string; params?: LiveRoutes['ConnectingCall'] }[] = [{ name: 'Home' }];
  const home = { Home: { stack: 'App', header: 'default', isStackRoot: true } } as const;
  const navigator = {
    getRootState: () => ({ routes }),
    resetRoot(state: { routes: typeof routes }) {
      routes = state.routes;
      const data = routes.at(-1)?.params?.data;
      if (!data || taken.at(-1)?.id === data.messageId) return;
      const call = new InstantCall(jest.fn());
      taken.push({ id: data.messageId, call });
      call.take(data);
    },
  };
  NavigationService.setTopLevelNavigator(navigator as never, { ...home, ...liveRoutes } as never);
  return taken;
}

test('nothing rings for a broken message, or for a call that was given up at once', async () => {
  await signIn();
  await handleIncomingMessage('{"messageType":"INCOMING_CALL"');
  expect(phone.log().filter(({ action }) => action === 'rang')).toEqual([]);

  await Promise.all([push('INCOMING_CALL', 2), push('CALL_DECLINED', 2)]);
  expect([phoneState().call, await StorageUtils.getCallSessionDetails()]).toEqual([undefined, undefined]);
  await getCallDetails({ answer: 'ACCEPTED', callId: '2' });
  expect(currentSnackBar()?.text).toBe('This call has ended.');
});

test('an answer counts only for its own call, and a closed app declines without a screen', async () => {
  await signIn();
  await Promise.all([push('INCOMING_CALL', 1), push('INCOMING_CALL', 2)]);
  await getCallDetails({ answer: 'ACCEPTED', callId: '1' });
  expect(phoneState().call?.callId).toBe('2');

  const mayStop = jest.fn();
  const declining = getCallDetails({ answer: 'DECLINED', callId: '2' }).then(mayStop);
  const hangUp = await server.request();
  expect(hangUp.body).toEqual({ toMember: 42, messageId: 2, action: 'NO' });
  expect(await StorageUtils.getCallSessionDetails()).toBeUndefined();
  await push('INCOMING_CALL', 3);
  expect([phoneState().call?.callId, mayStop.mock.calls]).toEqual(['3', []]);
  hangUp.answer({ success: true });
  await declining;
});

test('in whatever order pushes and answers come, no ended call rings and no live one is dropped', async () => {
  for (let seed = 1; seed <= 150; seed += 1) {
    await StorageUtils.clearStorage();
    await signIn();
    phone.reset();
    server.requests = [];
    const taken = callsTaken();
    const { chance, oneOf } = dice(seed);
    const calls = [1, 2, 3].map((id) => ({ id, rings: false, isOver: false, isGivenUp: chance() < 0.5 }));
    const story = [`Seed ${seed}`];

    for (let step = 0; step < 20; step += 1) {
      const call = oneOf(calls);
      const ringing = calls.find(({ id }) => String(id) === phoneState().call?.callId);
      if (ringing && chance() < 0.2) {
        const answer = oneOf(['ACCEPTED', 'DECLINED'] as const);
        story.push(`${answer} ${ringing.id}`);
        ringing.isOver = true;
        phone.answerCall(answer);
        void getCallDetails({ answer, callId: String(ringing.id) });
        await settled();
        if (answer === 'ACCEPTED') expect([...story, taken.at(-1)?.id]).toEqual([...story, ringing.id]);
      } else if (call.isGivenUp && chance() < 0.5) {
        story.push(`end of ${call.id}`);
        call.isOver = true;
        await push('CALL_DECLINED', call.id, 10 * call.id + 5);
      } else {
        story.push(`ring of ${call.id}`);
        call.rings = true;
        await push('INCOMING_CALL', call.id, 10 * call.id);
      }

      const rings = phoneState().call?.callId;
      const [newest] = calls.filter((each) => each.rings).slice(-1);
      expect([...story, calls.find(({ id }) => String(id) === rings)?.isOver]).not.toEqual([...story, true]);
      if (newest && !newest.isOver) expect([...story, rings]).toEqual([...story, String(newest.id)]);
    }
    const hungUp = bodies().flatMap((body) => (body?.action === 'NO' ? [body.messageId] : []));
    expect([...story, ...hungUp]).not.toContain(taken.at(-1)?.id);
    taken.at(-1)?.call.leave();
    await settled();
  }
});

test('a call that is ended before it has an id is still hung up, and an answer then joins nothing', async () => {
  const call = new InstantCall(jest.fn());
  call.callOut({ callMember: 41 });
  call.end();
  (await server.request()).answer({ success: true, messageId: 1 });
  await settled();
  void call.hear(message('CALL_RECEIVED', 1));
  await settled();
  expect(bodies()).toEqual([{ toMember: 41 }, { toMember: 41, messageId: 1, action: 'NO' }]);
});

test.each(['android', 'ios'] as const)('%s answers once, and hangs up when that is refused', async (os) => {
  phone.os(os);
  const close = jest.fn();
  const call = new InstantCall(close);
  call.take({ messageId: 1, member: 41, callStatus: 'ACCEPTED' });
  void call.hear(message('CALL_RECEIVED', 1));
  (await server.request()).answer({ errMsg: 'This call has ended.' });
  await server.request(1);
  expect(bodies().map((body) => body?.action)).toEqual(['YES', 'NO']);
  expect(JSON.stringify(phone.log())).toContain('This call has ended.');
  expect(close).toHaveBeenCalled();
});

test("a student's answer keeps who was called, though it names nobody and comes before the call's id", async () => {
  const call = new InstantCall(jest.fn());
  call.callOut({ callMember: 41 });
  const scheduling = await server.request();
  void call.hear({ ...message('CALL_RECEIVED', 1), member: null });
  await settled();
  scheduling.answer({ success: true, messageId: 1 });
  expect((await server.request(1)).body).toEqual({ toMember: 41, messageId: 1, action: 'YES' });
});

test('who takes a call while calling somebody else hangs that call up', async () => {
  const close = jest.fn();
  new InstantCall(close).callOut({ callMember: 41 });
  (await server.request()).answer({ success: true, messageId: 1 });
  await settled();
  new InstantCall(jest.fn()).take({ messageId: 2, member: 42, callStatus: 'ACCEPTED' });
  await server.request(2);
  expect(bodies()).toContainEqual({ toMember: 41, messageId: 1, action: 'NO' });
  expect(close).toHaveBeenCalled();
});

test('a call that nobody answered says so until it is read', async () => {
  const close = jest.fn();
  const call = new InstantCall(close);
  call.callOut({ callMember: 41 });
  (await server.request()).answer({ success: true, messageId: 1 });
  await jest.advanceTimersByTimeAsync(60_000);
  (await server.request(1)).answer({ success: true });
  await settled();
  expect(call.getState().phase).toBe('unanswered');
  expect(close).not.toHaveBeenCalled();
});
