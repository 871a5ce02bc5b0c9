import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Dimensions } from 'react-native';
import { KeyboardContext } from 'react-native-keyboard-controller';
import { getAnimatedStyle, makeMutable } from 'react-native-reanimated';
import { phone } from '../pretend/phone';

jest.mock('react-native-keyboard-controller/lib/commonjs/specs/NativeKeyboardController', () => ({
  __esModule: true,
  default: {
    getConstants: () => ({}),
    addListener: () => undefined,
    removeListeners: () => undefined,
    setInputMode: () => undefined,
    setDefaultMode: () => undefined,
    // As on an iPhone, for a page that does not stand in the window yet.
    viewPositionInWindow: () => Promise.reject(new Error('E_VIEW_NOT_FOUND')),
  },
}));

// By its whole name, because tests get the browser form otherwise.
const { AboveKeyboard } = jest.requireActual<typeof import('./keyboard')>('./keyboard.tsx');

const HEADER = 100;
const KEYBOARD = 336;

const follow = new Set<(move: object) => void>();
const library = {
  reanimated: { height: makeMutable(0), progress: makeMutable(0) },
  setKeyboardHandlers({
    workletEventHandler: { worklet },
  }: {
    workletEventHandler: { worklet: () => void };
  }) {
    follow.add(worklet);
    return () => follow.delete(worklet);
  },
};

const tell = (event: string) => DeviceEventEmitter.emit(event, { endCoordinates: {} });
const wait = (milliseconds: number) =>
  act(async () => {
    jest.advanceTimersByTime(milliseconds);
  });

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a page below a header ends above the keyboard, and has its room back after that vanished unseen', async () => {
  phone.os('android');
  render(
    <KeyboardContext value={library as never}>
      <AboveKeyboard testID="page" />
    </KeyboardContext>,
  );
  const page = screen.getByTestId('page');
  const room = () => getAnimatedStyle(page as never).paddingBottom;
  const height = Dimensions.get('window').height - HEADER;
  fireEvent(page, 'layout', {
    nativeEvent: { layout: { x: 0, y: 0, width: 390, height } },
    currentTarget: { measureInWindow: (answer: (x: number, y: number) => void) => answer(0, HEADER) },
  });
  await wait(0);

  act(() => {
    tell('KeyboardController::keyboardWillShow');
    tell('keyboardDidShow');
    for (const eventName of ['onKeyboardMoveStart', 'onKeyboardMove', 'onKeyboardMoveEnd']) {
      for (const hear of follow) hear({ eventName, height: KEYBOARD, progress: 1 });
    }
  });
  await wait(1000);
  expect(room()).toBe(KEYBOARD);

  act(() => void tell('keyboardDidHide'));
  await wait(1000);
  await wait(1000);
  expect(room()).toBe(0);
});
