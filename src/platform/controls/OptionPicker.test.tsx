import Wheel from '@react-native-picker/picker/js/RNCPickerNativeComponent';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { phone } from '../pretend/phone';

// By its whole name, because tests get the browser form otherwise.
const { OptionPicker } = jest.requireActual<typeof import('./OptionPicker')>('./OptionPicker.tsx');

test("an iPhone's wheel reports its entry on Done only, and is handed nothing new while it turns", async () => {
  phone.os('ios');
  const onPick = jest.fn();
  render(<OptionPicker label="Country" entries={['India', 'Canada']} position={-1} onPick={onPick} />);
  for (const button of ['Cancel', 'Done']) {
    fireEvent.press(screen.getByRole('combobox'));
    await screen.findByText(button);
    const { onChange, ...first } = screen.UNSAFE_getByType(Wheel).props;
    fireEvent(screen.UNSAFE_getByType(Wheel), 'change', { nativeEvent: { newIndex: 1 } });
    expect(screen.UNSAFE_getByType(Wheel).props).toMatchObject(first);
    fireEvent.press(screen.getByText(button));
  }
  expect(onPick.mock.calls).toEqual([[1]]);
});
