import { useState } from 'react';
import {
  BID_PLACED,
  type EnquiryRecords,
  type EnquiryResponse,
  handBack,
  sendResponse,
} from '@/enquiry-detail';
import { useForgetTyping } from '@/platform/common/halfTyped';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { navigate } from '@/services/navigation/NavigationService';
import { useIsInFront } from '@/services/navigation/screenHooks';
import { failureText, Refusal, tellFailure } from '@/services/network/RequestError';
import { showSnackBarMessage } from '@/services/snackBar';
import type { TransactionEnquiryParams } from '../routes';
import type { Leaving } from './useLeaving';
import type { OpenComposer } from './useOpenComposer';

export type RespondingPage = EnquiryRecords & {
  params: TransactionEnquiryParams;
  leaving: Leaving;
  /** Takes the "Contact" buttons away without waiting for fresh records. */
  showAsContacted: () => void;
  showFirstCall: () => void;
};

const SENT = 'Your message has been sent and enquiry has been moved to Contacted tab.';

/**
 * Sends a response or a bid. It belongs to the page and not to the composer, so that a reply is heard whatever
 * has been closed meanwhile: lists and coins always follow it, the screen only while it is in front.
 */
export function useResponding({ params, detail, ...page }: RespondingPage, composer: OpenComposer) {
  const { enquiryId, newEquiryPage } = params;
  const isInFront = useIsInFront();
  const forgetTyping = useForgetTyping();
  const [isAnswered, setAnswered] = useState(false);
  const [sent, setSent] = useState<{ phoneNumber?: string }>();

  const [send, isSending] = useSubmitOnce(
    async (response: Omit<EnquiryResponse, 'enquiryId'>) => {
      composer.tell({ refusal: undefined });
      const { phoneNumber } = await sendResponse({ enquiryId, ...response }, composer.isOvertaken);
      forgetTyping();
      setAnswered(true);
      if (response.isContactLater) afterBid(Number(response.bidCoins));
      // One click sends no bid, so only fresh records can say what the server has made of it.
      else if (composer.shown || !detail.showContactLaterButton) afterResponse(phoneNumber);
    },
    (error) => {
      if (error instanceof Refusal && composer.isSeen()) composer.tell({ refusal: failureText(error) });
      else tellFailure(error);
    },
  );

  function afterBid(placedBid: number) {
    if (composer.isSeen()) return composer.tell({ placedBid });
    composer.close();
    showSnackBarMessage('positive', BID_PLACED);
  }

  function afterResponse(phoneNumber: string | undefined) {
    page.leaving.markListTold();
    page.showAsContacted();
    handBack(params, 'contacted');
    composer.close();
    if (newEquiryPage) setSent({ phoneNumber });
    if (!isInFront()) return showSnackBarMessage('positive', SENT);
    if (newEquiryPage) return;
    if (params.updateStateOnBack && params.itemIndex !== undefined) return page.showFirstCall();
    navigate('DashboardNavigationDrawer');
    showSnackBarMessage('positive', SENT);
  }

  return {
    send,
    isSending,
    /** The server has taken a response or a bid from this page. */
    isAnswered,
    /** Given once a response has gone in the new-enquiry flow. */
    sent,
  };
}
