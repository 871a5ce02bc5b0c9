import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { createRef, useState } from 'react';
import { noteLetter } from '@/platform/common/letters';
import { openDirectLink } from '@/services/links/InAppBrowser';
import { Theme } from '@/theme';
import { Touchable } from '../buttons/Touchable';
import { InputFieldWithErrorNew, InputWithErrorBlock } from './inputs';
import { inputValidations } from './inputValidations';
import { SearchBar } from './SearchBar';
import type { FieldHandle } from './useFieldHandle';
import { useForm, validateInput } from './useForm';

jest.mock('@/services/links/InAppBrowser');
beforeEach(() => jest.clearAllMocks());

test.each([
  ['fullName', ["A. D'Souza"], ['Al', 'R2D2']],
  ['email', ['a+b@c.example', '"a b"@[10.0.0.1]'], ['a@b', 'a b@c.example', 'a..b@c.example']],
  ['phone', ['1234567890', '9'.repeat(19)], ['0123456789', '9'.repeat(20), '+919876543210']],
  ['emailORPhone', ['a@b.example', '9876543210'], ['a@b.example 9876543210']],
  ['moneyValidate', ['10', '10.55'], ['10.', '10.555', '-1']],
  ['notEmpty', [' a'], ['', 'a ']],
  ['distanceValidation', ['05', '25'], ['0', '26', '005']],
  ['time', ['7:05', '23:59'], ['24:00', '07:5']],
] as const)('the pattern %s', (name, good, bad) => {
  expect([...good, ...bad].filter((text) => inputValidations[name].test(text))).toEqual(good);
});

test('a form trims, judges every field that has a rule, and drops an error once its field is edited', () => {
  const { result } = renderHook(() =>
    useForm({
      email: { validation: 'email', value: ' a@b.example ' },
      name: { validation: 'fullName' },
      about: { validation: 'notEmpty', value: '  ', errorMessage: 'Say something' },
      code: { validation: 'otp' },
      pin: { validation: 'autocomplete', test: (value) => value !== '' },
    }),
  );
  act(() => expect(result.current.validateInput()).toBe(false));
  act(() => result.current.field('name').onChangeText('Asha'));
  expect(result.current.errors).toEqual({
    about: 'Say something',
    pin: 'Please enter valid pin',
  });

  act(() => {
    result.current.setValue('about', 'Physics');
    result.current.setValue('pin', '560034');
    expect(result.current.validateInput()).toBe(true);
  });
  expect(result.current.errors).toEqual({});
});

test('a word is left as it is while it is typed, though the form hears what was meant', () => {
  const { result } = renderHook(() => useForm({ line: {} }));
  const draw = () => <InputWithErrorBlock label="Address" maxLength={3} {...result.current.field('line')} />;
  render(draw());
  act(() => fireEvent.changeText(screen.getByLabelText('Address'), 'Maria’s '));
  screen.rerender(draw());
  expect(result.current.values.line).toBe("Maria's");
  expect(screen.getByLabelText('Address')).toHaveDisplayValue('Maria’s ');
  expect(screen.getByLabelText('Address')).toHaveProp('maxLength', 8);
  fireEvent(screen.getByLabelText('Address'), 'blur');
  expect(screen.getByLabelText('Address')).toHaveDisplayValue("Maria's");
});

test('a blank behind a word is no change that its holder hears of', () => {
  const heard = jest.fn();
  render(<InputWithErrorBlock label="Category" value="Physics" onChangeText={heard} />);
  for (const typed of ['Physics ', 'Physics', 'Physic'])
    fireEvent.changeText(screen.getByLabelText('Category'), typed);
  expect(heard.mock.calls).toEqual([['Physic']]);
});

function NameForm({ send }: { send: (name: string) => void }) {
  const [name, setName] = useState('');
  const submit = () => send(name);
  return (
    <>
      <InputWithErrorBlock label="Name" value={name} onChangeText={setName} onSubmitEditing={submit} />
      <Touchable label="Send" onPress={submit} />
    </>
  );
}

test.each(['the button', "the keyboard's own key"])(
  '%s sends the last letter too, however busy',
  async (key) => {
    const sent: string[] = [];
    render(<NameForm send={(name) => sent.push(name)} />);
    // The phone hands all of this over at once, and nothing is drawn in between.
    act(() => {
      fireEvent.changeText(screen.getByLabelText('Name'), 'Ash');
      fireEvent.changeText(screen.getByLabelText('Name'), 'Asha');
      if (key === 'the button') fireEvent.press(screen.getByLabelText('Send'));
      else fireEvent(screen.getByLabelText('Name'), 'submitEditing');
    });
    await act(async () => undefined);
    expect(sent).toEqual(['Asha']);
  },
);

test('a letter that reaches a field which has just gone holds no press up for good', async () => {
  jest.useFakeTimers();
  const pressed = jest.fn();
  render(<Touchable label="Go on" onPress={pressed} />);
  noteLetter();
  fireEvent.press(screen.getByLabelText('Go on'));
  await jest.advanceTimersByTimeAsync(1000);
  jest.useRealTimers();
  expect(pressed).toHaveBeenCalledTimes(1);
});

test('held fields show all their errors at once, and follow only setError', () => {
  const inputRefs: Record<string, FieldHandle | null> = { gone: null };
  const form = (value: string, isValid: boolean) => (
    <>
      {(['email', 'phone', 'otp'] as const).map((key) => (
        <InputFieldWithErrorNew
          key={key}
          ref={(field) => {
            inputRefs[key] = field;
          }}
          validation={key}
          value={key === 'email' ? value : ''}
          isValid={isValid}
          errorMessage="From the props"
        />
      ))}
    </>
  );
  const errors = () => screen.queryAllByText(/Please|props/).map((line) => line.props.children[0]);

  render(form('', true));
  screen.rerender(form('', false));
  expect(errors()).toEqual([]);
  act(() => expect(validateInput(inputRefs)).toBe(false));
  screen.rerender(form('a@b.example', true));
  expect(errors()).toEqual(['Please enter valid email', 'Please enter valid phone']);
  act(() => expect(validateInput(inputRefs)).toBe(false));
  expect(errors()).toEqual(['Please enter valid phone']);
});

test('a field is in error without isValid, takes setError, and goes by its props again when they change', () => {
  const field = createRef<FieldHandle>();
  render(<InputWithErrorBlock label="Fee" refName={field} />);
  expect(screen.getByLabelText('Fee')).toHaveStyle({ borderColor: Theme.ERROR_BORDER_COLOR });
  act(() => field.current?.setError('Too low', false));
  fireEvent.changeText(screen.getByLabelText('Fee'), '500');
  expect(screen.getByText('Too low')).toBeOnTheScreen();
  expect(field.current?.getValue()).toBe('500');

  screen.rerender(<InputWithErrorBlock label="Fee" refName={field} isValid />);
  expect(screen.queryByText('Too low')).toBeNull();
  screen.unmount();
  expect(field.current).toBeNull();
});

test.each([
  ['https://example.com/login', [['https://example.com/login']]],
  ['javascript:alert(1)//https://example.com', []],
])('the first link of an error, to %s', (target, opened) => {
  const message = `Taken. <a href="${target}">Log in</a> or <a href="https://example.com/help">ask</a> us`;
  render(<InputWithErrorBlock errorMessage={message} />);
  expect(screen.getByText('Taken. Log in or')).toBeOnTheScreen();
  for (const link of screen.queryAllByRole('link')) fireEvent.press(link);
  expect(jest.mocked(openDirectLink).mock.calls).toEqual(opened);
});

test.each([true, false])('the search bar swaps its icons, with undo %s', (showUndoIcon) => {
  const onChangeText = jest.fn();
  const icons = () => screen.queryAllByRole('button').map((icon) => icon.props.accessibilityLabel);
  const atRest = showUndoIcon ? ['Close search'] : [];
  render(<SearchBar placeholder="Find" showUndoIcon={showUndoIcon} onChangeText={onChangeText} />);
  expect(icons()).toEqual(atRest);
  fireEvent.changeText(screen.getByLabelText('Find'), 'as');
  expect(icons()).toEqual(['Clear search']);
  fireEvent.press(screen.getByLabelText('Clear search'));
  expect(icons()).toEqual(atRest);
  expect(onChangeText.mock.calls).toEqual([['as'], ['']]);
});
