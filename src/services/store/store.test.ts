import { renderHook } from '@testing-library/react-native';
import { raiseSessionNumber } from '../session/sessionNumber';
import { useChanged } from './hooks';
import { initStore, resetStore, StoreActions, store } from './store';

test('payloads are copied, an unknown type changes nothing, and a reset restores the loaded groups', () => {
  const { dispatch, getState } = initStore();
  const groups = [{ title: 'Category', name: 'categoryList', data: [], visible: false, count: 0 }];
  dispatch(StoreActions.addFilterData(groups));
  dispatch(StoreActions.updateFilter(groups.map((group) => ({ ...group, count: 2 }))));
  dispatch(StoreActions.updateFilterCount(1));
  groups.pop();

  const before = getState();
  dispatch({ type: 'constructor' });
  expect(getState()).toBe(before);

  dispatch(StoreActions.resetFilter());
  expect(getState().filter).toMatchObject({ filterCount: 0, filterData: [{ count: 0 }] });
});

test('the reset at the end of a session is no news to a watcher', () => {
  store.dispatch(StoreActions.updateMessageList({ type: 'REFRESH_THE_MESSAGE_LIST' }));
  const reload = jest.fn();
  renderHook(() => useChanged('chatItem', reload));
  raiseSessionNumber();
  resetStore();
  expect(reload).not.toHaveBeenCalled();
});

test('no payload reaches the log', () => {
  const log = jest.spyOn(console, 'debug');
  store.dispatch(StoreActions.loginUser({ phoneNumber: '9876500001', otp: '424242' }));
  expect(log.mock.calls.at(-1)).toEqual(['action login_user_success']);
});
