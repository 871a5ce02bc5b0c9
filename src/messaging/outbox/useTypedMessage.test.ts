import { act, renderHook } from '@testing-library/react-native';
import { useTypedMessage } from './useTypedMessage';

test.each([
  ['is taken', true, 'Are you there?'],
  ['is refused', false, 'Hello\nAre you there?'],
])('when a text %s, what was typed meanwhile stays', async (_, isDone, left) => {
  const chat = { newestId: () => 1, lookBack: async () => [] };
  let answer = () => {};
  const post = () =>
    new Promise<{ isDone: boolean; refusal: string }>((resolve) => {
      answer = () => resolve({ isDone, refusal: '' });
    });
  const { result } = renderHook(() => useTypedMessage(chat, post));
  act(() => result.current.setMessage('Hello'));
  await act(async () => void result.current.sendMessage());
  expect(result.current.message).toBe('');
  act(() => result.current.setMessage('Are you there?'));
  await act(async () => answer());
  expect(result.current.message).toBe(left);
});
