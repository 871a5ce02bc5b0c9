import { useContext, useRef } from 'react';
import { announceRead } from '@/enquiries';
import { type EnquiryId, handBack } from '@/enquiry-detail';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { NavigationService } from '@/services/navigation/NavigationService';
import { ScreenContext, useCloseScreen, useIsInFront, useOnLeave } from '@/services/navigation/screenHooks';
import type { TransactionEnquiryParams } from '../routes';

export type Leaving = ReturnType<typeof useLeaving>;

/**
 * Every way off the page. The opening list hears "read" when the page goes, unless it has been told
 * something better. Each action may come late or twice: once the page is gone, it opens nothing.
 */
export function useLeaving(params: TransactionEnquiryParams) {
  const { key } = useContext(ScreenContext);
  const close = useCloseScreen();
  const isInFront = useIsInFront();
  const { current: state } = useRef({ isRead: false, hasLeft: false, isListTold: false });

  function tellRead() {
    if (!state.isRead || !state.hasLeft || state.isListTold) return;
    markListTold();
    if (!handBack(params, 'read')) announceRead(params.enquiryId);
  }
  useOnLeave(() => {
    state.hasLeft = true;
    tellRead();
    params.onRefresh?.();
  });

  const markListTold = () => {
    state.isListTold = true;
  };
  const isOpen = () => NavigationService.openScreens().some((screen) => screen.key === key);

  return {
    isOpen,
    markListTold,

    /** The server has sent the header, perhaps after the provider has left. */
    markRead() {
      state.isRead = true;
      tellRead();
    },

    /** A fresh page in the classic layout, directly over home. It belongs to no row and hands nothing back. */
    reopenEnquiry: useStableCallback(() => {
      if (!isInFront()) return;
      const { enquiryId, headerTitle, updateStateOnBack } = params;
      NavigationService.restartAt('TransactionEnquiryPage', { enquiryId, headerTitle, updateStateOnBack });
    }),

    /** For the provider who works through a list. Without a next enquiry, back to it. */
    moveOnTo(enquiryId: EnquiryId | undefined) {
      if (enquiryId === undefined) return close();
      const { type, onRefresh } = params;
      NavigationService.restartAt('TransactionEnquiryPage', {
        enquiryId,
        newEquiryPage: true,
        type,
        onRefresh,
      });
    },
  };
}
