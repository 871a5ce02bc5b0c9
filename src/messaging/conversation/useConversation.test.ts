import { signIn } from '@test/fakeServer';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { tellNews } from '@/services/news';
import { outboxKey } from '@/services/storage/LocalDatabase';
import type { ConversationReply } from '../api';
import { useConversation } from './useConversation';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
}));

afterEach(() => jest.useRealTimers());

test('a chat without live events asks a server that is down ever more rarely, and comes by itself once it is back', async () => {
  await signIn(7);
  jest.useFakeTimers();
  const loadPage = jest.fn(async (): Promise<ConversationReply> => {
    throw new Error('down');
  });
  const { result } = renderHook(() =>
    useConversation({ outboxKey: outboxKey(7, 'attendee', 1), loadPage, post: jest.fn() }),
  );
  const pass = (minutes: number) => act(() => jest.advanceTimersByTimeAsync(minutes * 60_000));
  await pass(5);
  const before = loadPage.mock.calls.length;
  await pass(10);
  expect(loadPage.mock.calls.length - before).toBeLessThanOrEqual(20);
  expect(result.current.status).toBe('failed');

  loadPage.mockResolvedValue({ messageData: [{ msgId: 1 }] } as never);
  await pass(1);
  expect(result.current).toMatchObject({ status: 'ready', messages: [{ msgId: 1 }] });
});

test('a push has an open chat ask for what its socket, dead or late, does not tell', async () => {
  await signIn(7);
  const page = (...ids: number[]) => ({ messageData: ids.map((msgId) => ({ msgId })) }) as never;
  const loadPage = jest.fn(async (): Promise<ConversationReply> => page(1));
  const { result } = renderHook(() =>
    useConversation({ outboxKey: outboxKey(7, 'attendee', 1), loadPage, post: jest.fn() }),
  );
  await waitFor(() => expect(result.current.messages).toHaveLength(1));
  loadPage.mockResolvedValue(page(1, 2));
  act(tellNews);
  await waitFor(() => expect(result.current.messages).toHaveLength(2));
});
