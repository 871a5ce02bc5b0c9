import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { KeyboardContext } from 'react-native-keyboard-controller';
import { getAnimatedStyle, makeMutable } from 'react-native-reanimated';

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

test('a page below a header ends above the keyboard', async () => {
  render(
    <KeyboardContext value={library as never}>
      <AboveKeyboard testID="page" />
    </KeyboardContext>,
  );
  const page = screen.getByTestId('page');
  const height = Dimensions.get('window').height - HEADER;
  fireEvent(page, 'layout', {
    nativeEvent: { layout: { x: 0, y: 0, width: 390, height } },
    currentTarget: { measureInWindow: (answer: (x: number, y: number) => void) => answer(0, HEADER) },
  });
  await act(async () => {
    for (const eventName of ['onKeyboardMoveStart', 'onKeyboardMove', 'onKeyboardMoveEnd']) {
      for (const hear of follow) hear({ eventName, height: KEYBOARD, progress: 1 });
    }
  });
  await waitFor(() => expect(getAnimatedStyle(page as never).paddingBottom).toBe(KEYBOARD));
});
