import { fakeServer, settled, signIn } from '@test/fakeServer';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { NotificationPreferencePage } from './NotificationPreferencePage';

jest.useFakeTimers();
const server = fakeServer();
const ALL_ON = { message: true, enquiry: true, qna: true };
const NO_QUESTIONS = { ...ALL_ON, qna: false };

const step = (action: () => unknown) =>
  act(async () => {
    action();
    await settled();
  });
const isOn = (name = 'Q&A') => screen.getByRole('switch', { name }).props.accessibilityState?.checked;
const turn = (name = 'Q&A') => fireEvent.press(screen.getByRole('switch', { name }));

/** Shows the stored copy, while the first reading is under way. */
async function open() {
  await signIn();
  await StorageUtils.savePreference(ALL_ON);
  render(<NotificationPreferencePage />);
  await step(() => undefined);
  expect(isOn()).toBe(true);
}

test('a switch whose answer is lost goes back, and then shows what the server did', async () => {
  await open();
  await step(() => server.requests[0]?.answer(ALL_ON));
  await step(() => [turn(), turn()]);
  expect(isOn()).toBe(false);
  await step(() => server.requests[1]?.answer(ALL_ON));
  await step(() => server.requests[2]?.lose());
  expect(server.requests).toHaveLength(3);
  expect(isOn()).toBe(true);
  await step(() => jest.advanceTimersByTime(1000));
  await step(() => server.requests[3]?.answer(NO_QUESTIONS));
  expect(isOn()).toBe(false);
  expect(await StorageUtils.getPreference()).toEqual(NO_QUESTIONS);
});

test('a switch that another phone has turned already is not turned back', async () => {
  await open();
  await step(() => turn());
  await step(() => server.requests[1]?.answer(NO_QUESTIONS));
  // It is older than the press.
  await step(() => server.requests[0]?.answer(ALL_ON));
  expect(isOn()).toBe(false);
  expect(server.requests).toHaveLength(2);
});

test('switches that are turned right before Back stand as they were turned at the next visit', async () => {
  await open();
  await step(() => [turn('Messages'), turn()]);
  screen.unmount();
  await step(() => [1, 2].map((each) => server.requests[each]?.answer(ALL_ON)));
  await step(() => [3, 4].map((each) => server.requests[each]?.answer()));
  render(<NotificationPreferencePage />);
  await step(() => undefined);
  expect([isOn('Messages'), isOn()]).toEqual([false, false]);
});
