import { render, screen, userEvent } from '@testing-library/react-native';
import { Theme } from '@/theme';
import { BorderButton, Button, ButtonFullWidth } from './buttons';

test.each([
  ['Button', Button, {}, 1, Theme.BUTTON_COLOR],
  ['Button', Button, { disabled: true }, 0, Theme.DISABLE],
  ['Button', Button, { isSubmitting: true }, 0, Theme.DISABLE],
  ['ButtonFullWidth', ButtonFullWidth, { disabled: true }, 1, Theme.DISABLE],
  ['ButtonFullWidth', ButtonFullWidth, { isSubmitting: true }, 0, Theme.DISABLE],
])(
  '%s, case %#: its presses, and a fill that the caller cannot change',
  async (_name, Kind, state, presses, fill) => {
    const onPress = jest.fn();
    render(
      <Kind onPress={onPress} containerStyle={{ backgroundColor: 'pink' }} {...state}>
        Save
      </Kind>,
    );
    await userEvent.press(screen.getByRole('button', { name: 'Save' }));
    expect(onPress).toHaveBeenCalledTimes(presses);
    expect(screen.getByRole('button')).toHaveStyle({ backgroundColor: fill });
  },
);

test('the label of a sending button is dark, since white cannot be read on its grey', () => {
  render(<Button isSubmitting>Save</Button>);
  expect(screen.getByText('Save')).toHaveStyle({ color: Theme.DARK_TXT_COLOR });
});

test('a long press on a BorderButton counts once', async () => {
  const onPress = jest.fn();
  render(<BorderButton onPress={onPress} />);
  await userEvent.longPress(screen.getByRole('button', { name: 'OK' }));
  expect(onPress.mock.calls).toEqual([[]]);
});
