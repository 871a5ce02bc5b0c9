import { settled } from '@test/fakeServer';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Outbox } from '../outbox/Outbox';
import { Composer } from './Composer';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
}));

test('a key pressed while a refused text comes back does not delete it, and who empties the field does', async () => {
  jest.useFakeTimers();
  const outbox = new Outbox();
  const chat = { name: () => 'Asha', newestId: 1, lookBack: async () => [] };
  const refuse = async () => ({ isDone: false, refusal: 'No' });
  const conversation = {
    outbox,
    sendText: (text: string) => outbox.sendText(text, chat, refuse),
    noteTyping() {},
    chime() {},
  };
  render(<Composer conversation={conversation} attachments={{} as never} />);
  const field = () => screen.getByLabelText('Type a message');
  fireEvent.changeText(field(), 'Call me');
  fireEvent.press(screen.getByLabelText('Send'));
  expect(field().props.value).toBe('');
  await act(settled);
  expect(field().props.value).toBe('Call me');
  fireEvent.changeText(field(), 'A');
  expect(field().props.value).toBe('Call me A');
  fireEvent.changeText(field(), '');
  expect(field().props.value).toBe('');
});
