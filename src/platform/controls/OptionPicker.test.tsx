import { Picker } from '@react-native-picker/picker';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { phone } from '../pretend/phone';

// By its whole name, because tests get the browser form otherwise.
const { OptionPicker } = jest.requireActual<typeof import('./OptionPicker')>('./OptionPicker.tsx');

test("an iPhone's wheel reports its entry on Done only", async () => {
  phone.os('ios');
  const onPick = jest.fn();
  render(<OptionPicker label="Country" entries={['India', 'Canada']} position={-1} onPick={onPick} />);
  for (const button of ['Cancel', 'Done']) {
    fireEvent.press(screen.getByRole('combobox'));
    await screen.findByText(button);
    fireEvent(screen.UNSAFE_getByType(Picker), 'valueChange', 1, 1);
    fireEvent.press(screen.getByText(button));
  }
  expect(onPick.mock.calls).toEqual([[1]]);
});
