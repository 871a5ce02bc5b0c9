import { useContext, useRef } from 'react';
import { type EnquiryId, handBack } from '@/enquiry-detail';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { NavigationService } from '@/services/navigation/NavigationService';
import {
  ScreenContext,
  useCloseScreen,
  useIsInFront,
  useNewsForOpener,
} from '@/services/navigation/screenHooks';
import { StoreActions, store } from '@/services/store/store';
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
  const isListTold = useRef(false);
  const tellRead = useNewsForOpener(() => {
    if (isListTold.current) return;
    markListTold();
    // Reached through the enquiry before it, the page knows no row.
    if (!handBack(params, 'read') && params.onRefresh) reloadList();
  });

  function reloadList() {
    // A list's refresh brings the coins too.
    if (params.onRefresh) params.onRefresh();
    else store.dispatch(StoreActions.refreshCoins());
    store.dispatch(StoreActions.refreshEnquiryTabs());
  }

  const markListTold = () => {
    isListTold.current = true;
  };
  const isOpen = () => NavigationService.openScreens().some((screen) => screen.key === key);

  return {
    isOpen,
    markListTold,

    /** The server has sent the header, perhaps after the provider has left. */
    markRead: tellRead,

    /**
     * A fresh page in the classic layout, directly over home. It belongs to no row and hands nothing back. A
     * page that the provider has covered meanwhile loads again where it is.
     */
    reopenEnquiry: useStableCallback(() => {
      if (!isInFront()) return store.dispatch(StoreActions.refreshEnquiryDetails());
      const { enquiryId, headerTitle, updateStateOnBack } = params;
      NavigationService.restartAt('TransactionEnquiryPage', { enquiryId, headerTitle, updateStateOnBack });
    }),

    /** For the provider who works through it. */
    reloadList,

    /** Without a next enquiry, back to the list, which the caller reloads. */
    moveOnTo(enquiryId: EnquiryId | undefined) {
      const { type, onRefresh } = params;
      markListTold();
      if (enquiryId === undefined) return close();
      NavigationService.restartAt('TransactionEnquiryPage', {
        enquiryId,
        newEquiryPage: true,
        type,
        onRefresh,
      });
    },
  };
}
