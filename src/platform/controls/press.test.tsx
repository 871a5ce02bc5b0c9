import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { noteTouch, noteUnseen, type PressRules } from '../common/touches';
import { Pressable } from './press';

let counted: string[];
let time = 0;

function Control({ label, ...rules }: PressRules & { label: string }) {
  return (
    <Pressable {...rules} onPress={() => counted.push(label)}>
      <Text>{label}</Text>
    </Pressable>
  );
}

beforeEach(() => {
  jest.useFakeTimers();
  counted = [];
  time += 10_000;
  noteUnseen();
  render(
    <>
      <Control label="Open" />
      <Control label="Pay" />
      <Control label="Next" repeats />
      <Control label="Contact" spendsCoins />
    </>,
  );
});

/** Each is a control, the milliseconds since the last tap, and the points beside it. */
test.each([
  ['a double tap', 'Open, Pay 120', 'Open'],
  ['a slow and shaky one', 'Open, Pay 499 15', 'Open'],
  ['taps while a page loads', 'Open, - 300, - 300, Pay 300', 'Open'],
  ['a double tap that stays on its control', 'Open, Open 120', 'Open'],
  ['quick taps on an arrow', 'Next, Next 120, Next 120', 'Next Next Next'],
  ['a double tap that ends on an arrow', 'Open, Next 120', 'Open'],
  ['a press after a look', 'Open, Pay 500', 'Open Pay'],
  ['a quick press elsewhere', 'Open, Pay 120 36', 'Open Pay'],
  ['the same control again', 'Open, Open 500', 'Open Open'],
  ['a press on what was awaited', '-, Open 120', 'Open'],
  ['taps that go on until there is something to pay', '-, - 700, Contact 700, Contact 700', ''],
  ['taps that go on for something else', '-, Open 700', 'Open'],
  ['taps that go on for something else, which leads to a payment', '-, Open 700, Contact 700', 'Open'],
  ['a payment that was aimed at', '-, Contact 700 36', 'Contact'],
  ['a second try to pay', '-, Contact 700 36, Contact 700 36', 'Contact Contact'],
])('%s', (_case, taps, expected) => {
  for (const tap of taps.split(', ')) {
    const [label = '', after = 0, aside = 0] = tap.split(' ');
    time += Number(after);
    const place = { pageX: 100 + Number(aside), pageY: 300 };
    noteTouch({ ...place, time });
    if (label !== '-') fireEvent.press(screen.getByText(label), { nativeEvent: place });
  }
  expect(counted.join(' ')).toBe(expected);
});

test('a press without a place, by keyboard or screen reader, always counts', () => {
  noteTouch({ pageX: 100, pageY: 300, time });
  fireEvent.press(screen.getByText('Open'), { nativeEvent: { pageX: 100, pageY: 300 } });
  fireEvent.press(screen.getByText('Pay'), { nativeEvent: { pageX: 0, pageY: 0 } });
  fireEvent.press(screen.getByText('Next'), { nativeEvent: {} });
  expect(counted).toEqual(['Open', 'Pay', 'Next']);
});
