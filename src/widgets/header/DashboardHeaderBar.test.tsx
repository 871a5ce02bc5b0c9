import { fakeServer, settled, signIn } from '@test/fakeServer';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { patchUser } from '@/services/account/storedAccount';
import { ApiEndpoints } from '@/services/network/ApiEndpoints';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { StoreActions, store } from '@/services/store/store';
import { DashboardHeaderBar } from './DashboardHeaderBar';

jest.useFakeTimers();
const server = fakeServer();
const { GET_USER_DETAILS, MY_MEMBERSHIP_PAGE, GET_DASHBOARD_MESSAGE_HOURS_COUNT } = ApiEndpoints;

const details = (coins: number) => ({
  success: true,
  coins,
  buttonText: 'RENEW',
  paymentPlanType: 'RETAIL',
  user: { userid: 7, firstName: 'Meera' },
});
const sentTo = (endpoint: string) => server.requests.filter(({ url }) => url.startsWith(endpoint));
const step = (action: () => unknown) =>
  act(async () => {
    await action();
    await settled();
    await settled();
  });
const answer = (endpoint: string, reply: object, number = 0) =>
  step(() => sentTo(endpoint)[number]?.answer(reply));
async function spendCoins() {
  await step(() => store.dispatch(StoreActions.refreshCoins()));
  await step(() => jest.advanceTimersByTime(100));
}

async function showHeaders(keys: string[]) {
  render(
    <Provider store={store}>
      {keys.map((key) => (
        <DashboardHeaderBar key={key} />
      ))}
    </Provider>,
  );
  await step(settled);
}

beforeEach(() => signIn(7));

test('four headers ask once for each figure, and a later one stands complete at once', async () => {
  await showHeaders(['a', 'b', 'c', 'd']);
  await answer(MY_MEMBERSHIP_PAGE, { isUserPartOfRolloutTest: true, streakDays: 12 });
  await answer(GET_USER_DETAILS, details(120));
  await answer(GET_DASHBOARD_MESSAGE_HOURS_COUNT, { completedPaidTaughtHours: 36 });
  expect(server.requests).toHaveLength(3);
  expect(screen.getAllByLabelText('120 coins, Renew')).toHaveLength(4);

  await spendCoins();
  await answer(GET_USER_DETAILS, details(100), 1);
  expect(server.requests).toHaveLength(5);

  await showHeaders(['later']);
  for (const label of ['Streak: 12 days', '100 coins, Renew', 'Paid hours taught: 36']) {
    expect(screen.getByLabelText(label)).toBeTruthy();
  }
  expect(server.requests).toHaveLength(5);

  await step(() => jest.advanceTimersByTime(5000));
  await showHeaders(['much later']);
  await answer(GET_USER_DETAILS, details(90), 2);
  expect(screen.getByLabelText('90 coins, Renew')).toBeTruthy();
});

test('neither a slow answer nor a refusal replaces the newest balance', async () => {
  await showHeaders(['a']);
  await answer(MY_MEMBERSHIP_PAGE, { isUserPartOfRolloutTest: false, streakDays: 3 });
  await spendCoins();
  await answer(GET_USER_DETAILS, details(100), 1);
  await answer(GET_USER_DETAILS, details(120), 0);
  await spendCoins();
  await answer(GET_USER_DETAILS, { success: false }, 2);

  expect(screen.getByLabelText('100 coins, Renew')).toBeTruthy();
  expect(screen.queryByLabelText(/Streak/)).toBeNull();
});

test.each([
  ['refused details', GET_USER_DETAILS, MY_MEMBERSHIP_PAGE, { success: false }],
  ['an unreadable membership', MY_MEMBERSHIP_PAGE, GET_USER_DETAILS, 'not a record'],
])('after %s the wait ends, and a press asks again', async (_case, failing, other, reply) => {
  const good = { ...details(120), streakDays: 3 };
  await showHeaders(['a']);
  await answer(GET_DASHBOARD_MESSAGE_HOURS_COUNT, {});
  await answer(other, good);
  await step(() => sentTo(failing)[0]?.answer(reply));
  expect(screen.queryByLabelText('Loading')).toBeNull();

  await step(() => fireEvent.press(screen.getByLabelText(/Try again/)));
  expect(screen.getByLabelText('Loading')).toBeTruthy();
  await answer(failing, good, 1);
  expect(screen.getByLabelText('120 coins, Renew')).toBeTruthy();
});

test('what another screen stored meanwhile survives the refresh', async () => {
  await showHeaders(['a']);
  await step(() => patchUser({ email: 'new@brivolo.example' }));
  await answer(GET_USER_DETAILS, details(120));

  const user = { userid: 7, email: 'new@brivolo.example', firstName: 'Meera', isRetailPlan: true };
  expect(await StorageUtils.fetchUserDetail()).toEqual(user);
  expect(store.getState().filter.user).toEqual(user);
});

test('nothing of one member reaches the next', async () => {
  await showHeaders(['a']);
  await answer(GET_DASHBOARD_MESSAGE_HOURS_COUNT, { completedPaidTaughtHours: 36 });
  await step(() => signIn(8));
  await answer(GET_USER_DETAILS, details(120));

  expect(await StorageUtils.fetchUserDetail()).toEqual({ userid: 8 });
  expect(store.getState().filter.planData).toEqual({});
  expect(screen.getByText('0h')).toBeTruthy();
});
