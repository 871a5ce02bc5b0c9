import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, renderHook, screen, within } from '@testing-library/react-native';
import { onBackPress } from '@/platform/backButton';
import { phone } from '@/platform/pretend/phone';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { NO_ANSWER, RequestError } from '@/services/network/RequestError';
import { raiseSessionNumber } from '@/services/session/sessionNumber';
import {
  currentSnackBar,
  dismissSnackBar,
  SOMETHING_WENT_WRONG,
  showSnackBarMessage,
  UNTIL_DISMISSED,
} from '@/services/snackBar';
import { Button } from '../buttons/buttons';
import { Input } from '../inputs/inputs';
import { Text } from '../text/Text';
import { AppModal } from './AppModal';
import { ConfirmationHost, confirm, dismissConfirmation } from './confirm';
import { SnackBarHost } from './SnackBarHost';

function Page({ modals = 0 }) {
  return (
    <>
      <AppModal visible={modals > 0} label="outer">
        <AppModal visible={modals > 1} label="inner" />
      </AppModal>
      <ConfirmationHost />
      <SnackBarHost />
    </>
  );
}

function Several({ open }: { open: string[] }) {
  return (
    <>
      <AppModal visible={open.includes('update')} label="update" />
      <AppModal visible={open.includes('offer')} label="offer">
        <AppModal visible={open.includes('terms')} label="terms" />
      </AppModal>
    </>
  );
}

const ask = (onYes: () => unknown, onNo?: () => void) =>
  act(() =>
    confirm({
      title: 'Archive?',
      answers: [
        { label: 'YES', onPress: onYes },
        { label: 'NO', onPress: onNo },
      ],
    }),
  );

afterEach(() =>
  act(() => {
    dismissSnackBar();
    dismissConfirmation();
  }),
);

test('there is one snackbar, in the front modal, and it is announced once', () => {
  const onOk = jest.fn();
  render(<Page modals={2} />);
  act(() => showSnackBarMessage('negetive', 'Refused', onOk));
  for (const [modals, front] of [
    [2, 'inner'],
    [1, 'outer'],
  ] as const) {
    screen.rerender(<Page modals={modals} />);
    expect(screen.getAllByText('Refused')).toHaveLength(1);
    expect(within(screen.getByLabelText(front)).getByText('Refused')).toBeOnTheScreen();
  }

  screen.rerender(<Page />);
  expect(phone.log().filter(({ action }) => action === 'announced')).toMatchObject([{ subject: 'Refused' }]);
  fireEvent.press(screen.getByText('OK'));
  expect(onOk).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Refused')).toBeNull();
});

test.each([
  ['that tells of a failure', 'negetive', undefined, false],
  ['with an offer of its own', '', { text: 'Reload' }, true],
] as const)('a press, a typed letter or Back, and a bar %s', (_bar, kind, action, staysOnceSeen) => {
  jest.useFakeTimers();
  const save = jest.fn();
  const stopListening = onBackPress(() => true);
  render(
    <>
      <Input aria-label="Name" />
      <Button onPress={save}>Save</Button>
      <SnackBarHost />
    </>,
  );
  for (const doIt of [
    () => fireEvent.press(screen.getByText('Save')),
    () => fireEvent.changeText(screen.getByLabelText('Name'), 'A'),
    () => act(() => phone.back()),
  ]) {
    act(() => showSnackBarMessage(kind, 'Told', undefined, UNTIL_DISMISSED, action));
    act(() => jest.advanceTimersByTime(2900));
    doIt();
    expect(screen.getAllByText('Told')).toHaveLength(1);
    act(() => jest.advanceTimersByTime(100));
    doIt();
    expect(screen.queryAllByText('Told')).toHaveLength(staysOnceSeen ? 1 : 0);
  }
  expect(save).toHaveBeenCalledTimes(2);
  stopListening();
  jest.useRealTimers();
});

test('a failure is told for three seconds, and no longer if the second try goes well before', async () => {
  jest.useFakeTimers();
  const save = jest
    .fn(async () => undefined)
    .mockImplementationOnce(async () => {
      showSnackBarMessage('negetive', 'Refused');
    });
  const { result } = renderHook(() => useSubmitOnce(save));
  const press = () => act(async () => result.current[0]());
  await press();
  act(() => jest.advanceTimersByTime(1000));
  await press();
  act(() => jest.advanceTimersByTime(1900));
  expect(currentSnackBar()?.text).toBe('Refused');
  act(() => jest.advanceTimersByTime(100));
  expect(currentSnackBar()).toBeUndefined();
  jest.useRealTimers();
});

test('that the server is out of reach is told until the next try', async () => {
  const save = jest.fn(async () => undefined).mockRejectedValueOnce(new RequestError('noAnswer', 'lost'));
  const { result } = renderHook(() => useSubmitOnce(save));
  const press = () => act(async () => result.current[0]());
  await press();
  expect(currentSnackBar()?.text).toBe(NO_ANSWER);
  await press();
  expect(currentSnackBar()).toBeUndefined();
});

test('a modal waits while another screen covers its own', () => {
  let isFocused = true;
  const listeners = new Set<() => void>();
  const addListener = (_event: string, listener: () => void) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  };
  render(
    <NavigationContext value={{ addListener, isFocused: () => isFocused } as never}>
      <AppModal visible>
        <Text>Offer</Text>
      </AppModal>
    </NavigationContext>,
  );
  for (const focus of [false, true]) {
    isFocused = focus;
    act(() => {
      for (const listener of listeners) listener();
    });
    expect(screen.queryAllByText('Offer')).toHaveLength(focus ? 1 : 0);
  }
});

describe('modals take turns', () => {
  const shown = () => ['update', 'offer', 'terms'].filter((label) => screen.queryByLabelText(label));
  const draw = () => act(async () => jest.advanceTimersByTime(50));

  beforeEach(() => jest.useFakeTimers());
  afterEach(() => {
    screen.unmount();
    jest.runOnlyPendingTimers();
    jest.useRealTimers();
    phone.reset();
  });

  test('one waits beside another, and opens over the one that it is written in', () => {
    render(<Several open={['offer']} />);
    screen.rerender(<Several open={['offer', 'update']} />);
    screen.rerender(<Several open={['offer', 'update', 'terms']} />);
    expect(shown()).toEqual(['offer', 'terms']);
    screen.rerender(<Several open={['update', 'terms']} />);
    expect(shown()).toEqual(['update']);
  });

  test('on an iPhone none opens while another comes or goes', async () => {
    phone.os('ios');
    render(<Several open={['update']} />);
    await draw();
    screen.rerender(<Several open={['offer', 'terms']} />);
    expect(shown()).toEqual([]);
    await draw();
    expect(shown()).toEqual(['offer']);
    await draw();
    expect(shown()).toEqual(['offer', 'terms']);
  });
});

describe('confirm', () => {
  test.each(['succeeds', 'fails'])(
    'spins without buttons until the action %s, then goes',
    async (outcome) => {
      let end = () => {};
      const onYes = jest.fn(
        () =>
          new Promise<void>((resolve, reject) => {
            end = outcome === 'fails' ? () => reject(new Error('Lost')) : resolve;
          }),
      );
      render(<Page modals={1} />);
      ask(onYes);
      fireEvent.press(screen.getByText('YES'));
      // The modal under the question closes meanwhile: the question moves, and must not start afresh.
      screen.rerender(<Page />);
      expect(screen.getByRole('progressbar')).toBeOnTheScreen();
      expect(screen.queryByRole('button')).toBeNull();

      await act(async () => end());
      expect(screen.queryByRole('progressbar')).toBeNull();
      expect(onYes).toHaveBeenCalledTimes(1);
      expect(currentSnackBar()?.text).toBe(outcome === 'fails' ? SOMETHING_WENT_WRONG : undefined);
    },
  );

  test.each([
    ['the second button', () => fireEvent.press(screen.getByText('NO')), 1],
    ['the backdrop', () => fireEvent.press(screen.getByTestId('modal-backdrop')), 0],
    ['a sign-out', () => act(raiseSessionNumber), 0],
  ])('%s removes it unconfirmed', (_way, leave, declines) => {
    const onYes = jest.fn();
    const onNo = jest.fn();
    render(<Page />);
    ask(onYes, onNo);
    leave();
    expect(screen.queryByText('Archive?')).toBeNull();
    expect(onYes).not.toHaveBeenCalled();
    expect(onNo).toHaveBeenCalledTimes(declines);
  });

  test('a question that the action asks stays', async () => {
    render(<Page />);
    ask(() => confirm({ title: 'Really?', answers: [{ label: 'YES' }, { label: 'NO' }] }));
    await act(async () => fireEvent.press(screen.getByText('YES')));
    expect(screen.getByText('Really?')).toBeOnTheScreen();
  });
});
