import { settled } from '@test/fakeServer';
import { act, renderHook } from '@testing-library/react-native';
import type { Outcome } from '@/services/network/outcome';
import { LocalDatabase, outboxKey } from '@/services/storage/LocalDatabase';
import { readConversation } from '../api';
import { Conversation } from '../conversation/Conversation';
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
  const posts: { text: string; answer(outcome: Outcome): Promise<unknown> }[] = [];
  const key = outboxKey(1, 'enquiry', ++enquiries);
  const page = { messageData: [{ msgId: 1, itemType: 'IN', type: 'MESSAGE', messageInfo: 'Hello' }] };
  const conversation = new Conversation({ loadPage: async () => readConversation(page) ?? {} });
  await conversation.catchUp();
  const open = () =>
    renderHook(() =>
      useTypedMessage(
        key,
        conversation,
        (text) =>
          new Promise((resolve) => {
            posts.push({ text, answer: (outcome) => act(async () => resolve(outcome)).then(settled) });
          }),
        () => {},
      ),
    );
  let screen = open();
  return {
    posts,
    conversation,
    input: () => screen.result.current,
    type: (text: string) => act(() => screen.result.current.setMessage(text)),
    send: () =>
      act(async () => {
        screen.result.current.sendMessage();
        screen.result.current.sendMessage();
        await settled();
      }),
    openAgain() {
      screen.unmount();
      screen = open();
    },
  };
}

const DONE = { isDone: true, refusal: '' };

test.each([
  ['is taken', DONE, 'Are you there?', ''],
  ['is refused', { isDone: false, refusal: 'No' }, 'Hello\nAre you there?', 'No'],
])('when a text %s, what was typed meanwhile stays', async (_, outcome, message, refusal) => {
  const { input, type, send, posts } = await openInput();
  type('Hello');
  await send();
  expect([input().message, posts.length]).toEqual(['', 1]);
  type('Are you there?');
  await posts[0]?.answer(outcome);
  expect(input()).toMatchObject({ message, refusal });

  type('Are you still there?');
  expect(input()).toMatchObject({ message: 'Are you still there?', refusal });
});

test('a text that fails after its page was left waits in the input there, until it is seen to have arrived', async () => {
  const { input, type, send, openAgain, posts, conversation } = await openInput();
  type('Hello');
  await send();
  openAgain();
  expect(input().isSending).toBe(true);
  await posts[0]?.answer({ isDone: false, refusal: 'No' });
  openAgain();
  expect(input()).toMatchObject({ message: 'Hello', refusal: 'No', isSending: false });
  await send();
  expect(posts.map(({ text }) => text)).toEqual(['Hello', 'Hello']);

  const copy = { msgId: 2, itemType: 'OUT', type: 'MESSAGE', messageInfo: 'Hello' } as const;
  await act(async () => void conversation.receive({ kind: 'message', message: copy }));
  expect(input()).toMatchObject({ message: '', refusal: '', isSending: false });
});
