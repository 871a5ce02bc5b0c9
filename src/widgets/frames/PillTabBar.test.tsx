import { fireEvent, render, screen } from '@testing-library/react-native';
import { PillTabBar } from './PillTabBar';

const routes = [
  { key: 'a', name: 'Schedule' },
  { key: 'b', name: 'Info', params: { id: 7 } },
];

test.each([
  ['Info', 'b', false, [['Info', { id: 7 }]]],
  ['Info', 'b', true, []],
  ['Schedule', 'a', false, []],
])('a press on %s (%s), prevented: %s', (name, target, defaultPrevented, navigations) => {
  const navigation = { emit: jest.fn(() => ({ defaultPrevented })), navigate: jest.fn() };
  render(<PillTabBar state={{ index: 0, routes }} navigation={navigation} />);
  fireEvent.press(screen.getByRole('tab', { name }));
  expect(navigation.emit).toHaveBeenCalledWith({ type: 'tabPress', target, canPreventDefault: true });
  expect(navigation.navigate.mock.calls).toEqual(navigations);
});
