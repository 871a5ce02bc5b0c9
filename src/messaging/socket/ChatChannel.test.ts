import { settled, signIn } from '@test/fakeServer';
import { ChatChannel, pairChannel } from './ChatChannel';

const mockSockets: MockSocket[] = [];

class MockSocket {
  readyState = 0;
  readonly sent: string[] = [];
  onopen?: () => void;
  onmessage?: (event: { data: string }) => void;
  onclose?: (event: object) => void;

  send = (frame: string) => this.sent.push(frame);
  frames = (command: string) => this.sent.filter((frame) => frame.startsWith(`${command}\n`));

  accept() {
    this.readyState = 1;
    this.onopen?.();
    this.onmessage?.({ data: 'CONNECTED\nversion:1.2\n\n\0' });
  }

  push(body: string) {
    this.onmessage?.({ data: `MESSAGE\nsubscription:sub-0\nack:a\n\n${body}\0` });
  }

  close() {
    this.readyState = 3;
    this.onclose?.({});
  }
}

const mockOpenSocket = () => mockSockets[mockSockets.push(new MockSocket()) - 1];
jest.mock('sockjs-client', () => jest.fn(() => mockOpenSocket()));

async function openChannel(settings = pairChannel(7, 42)) {
  const listeners = { onEvent: jest.fn(), onSubscribed: jest.fn(), onLost: jest.fn() };
  const channel = new ChatChannel(settings, listeners);
  channel.open();
  await settled();
  return { channel, socket: mockSockets[0] as MockSocket, ...listeners };
}

beforeEach(async () => {
  await signIn(7);
  jest.useFakeTimers();
  mockSockets.length = 0;
});
afterEach(() => jest.useRealTimers());

test('a burst of keys sends one start and one stop; before the connection nothing, and nothing is queued', async () => {
  const { channel, socket } = await openChannel();
  channel.noteTyping('Ananya');
  jest.advanceTimersByTime(2000);
  socket.accept();
  for (let key = 0; key < 10; key++) {
    channel.noteTyping('Ananya');
    jest.advanceTimersByTime(500);
  }
  jest.advanceTimersByTime(1499);
  expect(socket.frames('SEND')).toEqual([expect.stringContaining('destination:/app2/socketChat/user42-7\n')]);
  jest.advanceTimersByTime(1);
  expect(socket.frames('SEND').map((frame) => JSON.parse(frame.slice(frame.indexOf('{'), -1)).data)).toEqual([
    { isUserTyping: true, name: 'Ananya', to: 42 },
    { isUserTyping: false, name: 'Ananya', to: 42 },
  ]);
});

test("a group's typing event goes to each participant in a transaction of its own", async () => {
  const group = { ...pairChannel(7, 42), destinations: () => ['/one', '/two'], usesTransactions: true };
  const { channel, socket } = await openChannel(group);
  socket.accept();
  channel.noteTyping('Ananya');
  const sent = socket.sent
    .slice(2)
    .map((frame) => `${frame.split('\n')[0]} ${/transaction:(.*)/.exec(frame)?.[1]}`);
  const [first, second] = [sent[0]?.slice(6), sent[3]?.slice(6)];
  expect(sent).toEqual([first, second].flatMap((id) => [`BEGIN ${id}`, `SEND ${id}`, `COMMIT ${id}`]));
  expect(first).not.toBe(second);
});

test('on a line that needs 19 seconds for it, a connection completes too', async () => {
  const { onSubscribed } = await openChannel();
  const ages = new Map<MockSocket, number>();
  for (let second = 0; second < 90; second++) {
    await jest.advanceTimersByTimeAsync(1000);
    for (const socket of mockSockets) {
      const age = (ages.get(socket) ?? 0) + 1;
      ages.set(socket, age);
      if (age === 19 && socket.readyState === 0) socket.accept();
    }
  }
  expect(onSubscribed).toHaveBeenCalledTimes(1);
  expect(mockSockets.at(-1)?.readyState).toBe(1);
});

test('a connection that does not complete is given up after 10 seconds, until the chat is left', async () => {
  const { channel, socket, onSubscribed } = await openChannel();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(mockSockets.map(({ readyState }) => readyState)).toEqual([3, 0]);
  socket.accept();
  expect([socket.frames('SUBSCRIBE'), onSubscribed.mock.calls]).toEqual([[], []]);

  mockSockets[1]?.accept();
  await jest.advanceTimersByTimeAsync(30_000);
  channel.close();
  await jest.advanceTimersByTimeAsync(30_000);
  expect(mockSockets).toHaveLength(2);
  expect([mockSockets[1]?.frames('DISCONNECT').length, mockSockets[1]?.readyState]).toEqual([1, 3]);
});

test.each([
  ['{"data":{"isUserTyping":true,"name":"Priya"}}', { kind: 'typing', isTyping: true, name: 'Priya' }, 0],
  ['{"data":"{\\"isUserTyping\\":false}"}', { kind: 'typing', isTyping: false }, 0],
  ['{"data":{"messagesRead":true}}', { kind: 'read' }, 0],
  ['{"data":"{\\"msgId\\":\\"5\\",\\"itemType\\":\\"IN\\",\\"type\\":\\"MESSAGE\\"}"}', { kind: 'news' }, 1],
  ['{"data":[{"messageId":1,"status":"REJECTED"}]}', { kind: 'news' }, 1],
  ['{"data":"{"}', undefined, 0],
  ['{"data":null}', undefined, 0],
  ['nonsense', undefined, 0],
])('the frame %s', async (body, event, acknowledgements) => {
  const { socket, onEvent } = await openChannel();
  socket.accept();
  socket.push(body);
  expect(onEvent.mock.calls.flat()).toMatchObject(event ? [event] : []);
  expect(socket.frames('ACK')).toHaveLength(acknowledgements);
});
