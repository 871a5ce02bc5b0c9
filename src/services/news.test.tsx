import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { tellNews, useNews } from './news';
import { StoreActions, store } from './store/store';

jest.useFakeTimers();

/** A page on a screen that can be covered. */
function openPage(options?: { onReturn: boolean }) {
  const listeners: Record<string, () => void> = {};
  const screen = {
    isFocused: jest.fn(() => true),
    addListener(event: string, listener: () => void) {
      listeners[event] = listener;
      return () => undefined;
    },
  };
  const reload = jest.fn();
  const { result } = renderHook(() => useNews(reload, options), {
    wrapper: ({ children }: { children: ReactNode }) => (
      <NavigationContext value={screen as never}>{children}</NavigationContext>
    ),
  });
  const cover = (isCovered: boolean) => {
    screen.isFocused.mockReturnValue(!isCovered);
    listeners[isCovered ? 'blur' : 'focus']?.();
  };
  const loads = () => {
    act(() => jest.runAllTimers());
    return reload.mock.calls.length;
  };
  return { reload, cover, loads, isCurrent: result.current };
}

test('news that come together cause one load; a page that shows them already loads nothing', () => {
  const page = openPage();
  tellNews();
  store.dispatch(StoreActions.refreshEnquiryList({ hired: true }));
  store.dispatch(StoreActions.refreshCoins());
  expect(page.loads()).toBe(1);
  store.dispatch(StoreActions.updateFilterCount(1));
  expect(page.loads()).toBe(1);
  tellNews();
  page.isCurrent();
  expect(page.loads()).toBe(1);
  expect(page.reload).toHaveBeenCalledWith(false);
});

test.each([
  [false, 0],
  [true, 1],
])(
  'a covered page loads when it is seen again; without news only if it asks for that: %p',
  (onReturn, more) => {
    const page = openPage({ onReturn });
    page.cover(true);
    tellNews();
    expect(page.loads()).toBe(0);
    page.cover(false);
    expect(page.loads()).toBe(1);
    page.cover(true);
    page.cover(false);
    expect(page.loads()).toBe(1 + more);
    expect(page.reload).not.toHaveBeenCalledWith(false);
  },
);
