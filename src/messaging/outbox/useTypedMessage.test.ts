import { settled } from '@test/fakeServer';
import { act, renderHook } from '@testing-library/react-native';
import { Refusal } from '@/services/network/RequestError';
import { LocalDatabase, outboxKey } from '@/services/storage/LocalDatabase';
import { readConversation } from '../api';
import { useConversation } from '../conversation/useConversation';
import { useTypedMessage } from './useTypedMessage';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

let enquiries = 0;

async function openInput() {
  await LocalDatabase.initDB();
  const posts: { text: string; answer(refusal?: string): Promise<unknown> }[] = [];
  const key = outboxKey(1, 'enquiry', ++enquiries);
  const messages: object[] = [{ msgId: 1, itemType: 'IN', type: 'MESSAGE', messageInfo: 'Hello' }];
  /** Does something, and lets time pass. */
  const pass = (move = () => {}) =>
    act(async () => {
      move();
      await jest.advanceTimersByTimeAsync(100);
      await settled();
    });
  const post = (text: string) =>
    new Promise<void>((resolve, reject) => {
      const answer = (refusal?: string) => (refusal ? reject(new Refusal(refusal)) : resolve());
      posts.push({ text, answer: async (refusal) => pass(() => answer(refusal)) });
    });
  const loadPage = async () => readConversation({ messageData: messages }) ?? {};
  const open = () =>
    renderHook(() => {
      const conversation = useConversation({ outboxKey: key, loadPage, post });
      return { ...conversation, ...useTypedMessage(conversation, () => {}) };
    });
  let screen = open();
  await pass();
  return {
    posts,
    messages,
    pass,
    input: () => screen.result.current,
    type: (text: string) => act(() => screen.result.current.setMessage(text)),
    send: () => pass(() => screen.result.current.sendMessage()),
    async openAgain() {
      screen.unmount();
      screen = open();
      await pass();
    },
  };
}

test.each([
  ['is taken', undefined, 'Are you there?', ''],
  ['is refused', 'No', 'Hello\nAre you there?', 'No'],
])('when a text %s, what was typed meanwhile stays', async (_, answer, message, refusal) => {
  const { input, type, send, posts } = await openInput();
  type('Hello');
  await send();
  expect([input().message, posts.length]).toEqual(['', 1]);
  type('Are you there?');
  await posts[0]?.answer(answer);
  expect(input()).toMatchObject({ message, refusal });

  type('Are you still there?');
  expect(input()).toMatchObject({ message: 'Are you still there?', refusal });
});

test('a text that was called unsent too early leaves the input, though something was typed on behind it', async () => {
  const { input, type, send, messages, pass } = await openInput();
  type('Hello');
  await send();
  type('Are');
  await act(() => jest.advanceTimersByTimeAsync(20_000));
  type(`${input().message} you there?`);
  expect(input().message).toBe('Hello\nAre you there?');
  messages.push({ msgId: 2, itemType: 'OUT', type: 'MESSAGE', messageInfo: 'Hello' });
  await pass(() => void input().reload());
  expect(input().message).toBe('Are you there?');
});

test('a key pressed while a text comes back above what is being typed deletes nothing', async () => {
  const { input, type, send, posts } = await openInput();
  type('Hello');
  await send();
  type('Are');
  await posts[0]?.answer('No');
  type('Are y');
  expect(input()).toMatchObject({ message: 'Hello\nAre y', refusal: 'No' });
  type('Are y');
  expect(input().message).toBe('Are y');
});

test.each(['I teach at 5, call 9876\nI', 'I teach\nI', 'I'])(
  'a refused text that is corrected to "%s" is not doubled, though it begins like what stands under it',
  async (corrected) => {
    const { input, type, send, posts } = await openInput();
    type('I teach at 5, call 98765');
    await send();
    type('I');
    await posts[0]?.answer('No');
    expect(input().message).toBe('I teach at 5, call 98765\nI');
    type(corrected);
    expect(input().message).toBe(corrected);
  },
);

test('a text that fails after its page was left waits in the input there, until it is seen to have arrived', async () => {
  const { input, type, send, openAgain, posts, messages, pass } = await openInput();
  type('Hello');
  await send();
  await openAgain();
  expect(input().isSending).toBe(true);
  await posts[0]?.answer('No');
  await openAgain();
  expect(input()).toMatchObject({ message: 'Hello', refusal: 'No', isSending: false });
  await send();
  expect(posts.map(({ text }) => text)).toEqual(['Hello', 'Hello']);

  messages.push({ msgId: 2, itemType: 'OUT', type: 'MESSAGE', messageInfo: 'Hello' });
  await pass(() => void input().reload());
  expect(input()).toMatchObject({ message: '', refusal: '', isSending: false });
});
