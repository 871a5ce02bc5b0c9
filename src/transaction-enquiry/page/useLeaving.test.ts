import { renderHook } from '@testing-library/react-native';
import { createElement, type ReactNode } from 'react';
import { NavigationService } from '@/services/navigation/NavigationService';
import { ScreenContext } from '@/services/navigation/screenHooks';
import { useLeaving } from './useLeaving';

test('an enquiry is opened anew only while it is in front, and never over a chat', () => {
  const restartAt = jest.spyOn(NavigationService, 'restartAt').mockReturnValue(undefined);
  const page = { key: 'page', setHeader: jest.fn() };
  const { result } = renderHook(() => useLeaving({ enquiryId: 1 }), {
    wrapper: ({ children }: { children: ReactNode }) =>
      createElement(ScreenContext.Provider, { value: page }, children),
  });
  const open = jest.spyOn(NavigationService, 'openScreens');
  open.mockReturnValue([
    { key: 'page', name: 'TransactionEnquiryPage' },
    { key: 'chat', name: 'NewMessageScreen' },
  ]);
  result.current.reopenEnquiry();
  expect(restartAt).not.toHaveBeenCalled();
  open.mockReturnValue([{ key: 'page', name: 'TransactionEnquiryPage' }]);
  result.current.reopenEnquiry();
  expect(restartAt).toHaveBeenCalledTimes(1);
});
