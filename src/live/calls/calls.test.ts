import { fakeServer, settled, signIn } from '@test/fakeServer';
import { phone } from '@/platform/pretend/phone';
import { phoneState } from '@/platform/pretend/phoneState';
import { currentSnackBar } from '@/services/snackBar';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { getCallDetails, handleIncomingMessage } from './CallListener';
import { InstantCall } from './InstantCall';

const server = fakeServer();
const message = (messageType: string, messageId: number) => ({
  messageType,
  messageId,
  member: 40 + messageId,
});
const push = (...given: Parameters<typeof message>) =>
  handleIncomingMessage(JSON.stringify(message(...given)));
const bodies = () => server.requests.map(({ body }) => body);

beforeEach(() => {
  jest.useFakeTimers();
  phone.reset();
});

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

test('a call that is ended before it has an id is still hung up, and an answer then joins nothing', async () => {
  const call = new InstantCall(jest.fn());
  call.callOut({ callMember: 41 });
  call.end();
  (await server.request()).answer({ success: true, messageId: 1 });
  await settled();
  call.hear(message('CALL_RECEIVED', 1));
  await settled();
  expect(bodies()).toEqual([{ toMember: 41 }, { toMember: 41, messageId: 1, action: 'NO' }]);
});

test.each(['android', 'ios'] as const)('%s answers once, and hangs up when that is refused', async (os) => {
  phone.os(os);
  const close = jest.fn();
  const call = new InstantCall(close);
  call.take({ messageId: 1, member: 41, callStatus: 'ACCEPTED' });
  call.hear(message('CALL_RECEIVED', 1));
  (await server.request()).answer({ errMsg: 'This call has ended.' });
  await server.request(1);
  expect(bodies().map((body) => body?.action)).toEqual(['YES', 'NO']);
  expect(JSON.stringify(phone.log())).toContain('This call has ended.');
  expect(close).toHaveBeenCalled();
});

test("a student's answer keeps who was called, though it does not name them", async () => {
  const call = new InstantCall(jest.fn());
  call.callOut({ callMember: 41 });
  (await server.request()).answer({ success: true, messageId: 1 });
  await settled();
  call.hear({ ...message('CALL_RECEIVED', 1), member: null });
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
