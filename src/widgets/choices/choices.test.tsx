import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import type { FieldHandle } from '../inputs/useFieldHandle';
import { CheckBox } from './CheckBox';
import { CheckboxGroup } from './CheckboxGroup';
import { DropDown } from './DropDown';
import { RadioGroup } from './RadioGroup';
import { TimeZonePickerSelect } from './SelectField';
import { Switch } from './Switch';

const ticks = (role: string) => screen.getAllByRole(role).map((row) => row.props.accessibilityState.checked);
const pressSecond = (role: string) =>
  screen
    .getAllByRole(role)
    .slice(1, 2)
    .map((row) => fireEvent.press(row));

test.each([
  ['checkbox', (value: boolean, onChange: () => void) => <CheckBox checked={value} onPress={onChange} />],
  ['switch', (value: boolean, onChange: () => void) => <Switch value={value} onValueChange={onChange} />],
])('a %s moves by itself, and follows its host when that changes', (role, draw) => {
  const onChange = jest.fn();
  render(draw(false, onChange));
  fireEvent.press(screen.getByRole(role));
  screen.rerender(draw(false, onChange));
  expect(ticks(role)).toEqual([true]);
  screen.rerender(draw(true, onChange));
  screen.rerender(draw(false, onChange));
  expect(ticks(role)).toEqual([false]);
  expect(onChange.mock.calls).toEqual([[true]]);
});

test('a controlled switch waits for its host', () => {
  const onValueChange = jest.fn();
  render(<Switch controlled value={false} onValueChange={onValueChange} />);
  fireEvent.press(screen.getByRole('switch'));
  fireEvent.press(screen.getByRole('switch'));
  expect(ticks('switch')).toEqual([false]);
  expect(onValueChange.mock.calls).toEqual([[true], [true]]);
});

test("of two check boxes with one label the pressed one changes, in the host's own list", () => {
  const list = [1, 2].map((value) => ({ label: 'Gandhi Nagar', value, checked: false }));
  const onPress = jest.fn();
  render(<CheckboxGroup checkboxGroup={list} itemIndex="locality" onPress={onPress} />);
  pressSecond('checkbox');
  expect(list.map((item) => item.checked)).toEqual([false, true]);
  expect(ticks('checkbox')).toEqual([false, true]);
  expect(onPress).toHaveBeenCalledWith(list, 'locality', 1);
  expect(onPress.mock.calls[0][0]).toBe(list);
});

test('a radio group leaves only the pressed record chosen, also on a second press', () => {
  const list = [true, false, true].map((checked, id) => ({ label: 'Same', checked, id }));
  const chosen: number[] = [];
  render(<RadioGroup radioButtons={list} updateSelectedObject={(item) => chosen.push(item.id)} />);
  pressSecond('radio');
  pressSecond('radio');
  expect(ticks('radio')).toEqual([false, true, false]);
  expect(chosen).toEqual([1, 1]);
});

test.each([false, true])(
  "a drop-down, disabled %s, reports its press and shows a form's error",
  (disabled) => {
    const field = createRef<FieldHandle>();
    const onDropDownClick = jest.fn();
    render(
      <DropDown
        placeholder="Course"
        disabled={disabled}
        inputFieldRef={field}
        onDropDownClick={onDropDownClick}
      />,
    );
    fireEvent.press(screen.getByRole('button', { name: 'Course' }));
    expect(onDropDownClick).toHaveBeenCalledTimes(disabled ? 0 : 1);
    act(() => field.current?.setError('Please select course', false));
    expect(screen.getByText('Please select course')).toBeOnTheScreen();
  },
);

test('the zone picker reports a zone, and no value for its placeholder', () => {
  const change = jest.fn();
  const zones = [{ label: 'India', value: 'Asia/Kolkata' }];
  render(<TimeZonePickerSelect timezoneArray={zones} currentTimezoneFor="" handleTimezoneChange={change} />);
  for (const value of ['1', '0'])
    fireEvent(screen.getByLabelText('Timezone'), 'change', { target: { value } });
  expect(change.mock.calls).toEqual([['Asia/Kolkata'], [undefined]]);
});
