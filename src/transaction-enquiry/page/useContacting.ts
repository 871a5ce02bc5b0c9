import { useRef, useState } from 'react';
import {
  announceContacted,
  BID_PLACED,
  type EnquiryRecords,
  type EnquiryResponse,
  moveToContacted,
  refreshEnquiries,
  sendResponse,
} from '@/enquiry-detail';
import { requestVirtualNumber, type VirtualNumberReply } from '@/messaging';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { openUrl } from '@/services/links/InAppBrowser';
import { navigate } from '@/services/navigation/NavigationService';
import { useIsInFront } from '@/services/navigation/screenHooks';
import { type Outcome, tellRefusal } from '@/services/network/outcome';
import { showSnackBarMessage } from '@/services/snackBar';
import { StoreActions, store } from '@/services/store/store';
import { awaitsContact } from '../next-step/nextSteps';
import type { TransactionEnquiryParams } from '../routes';
import type { Leaving } from './useLeaving';

export type Contacting = ReturnType<typeof useContacting>;
export type ComposerMode = 'message' | 'oneClick';
export type WrittenResponse = Omit<EnquiryResponse, 'enquiryId'>;

type Page = EnquiryRecords & {
  params: TransactionEnquiryParams;
  leaving: Leaving;
  /** Takes the "Contact" buttons away without waiting for fresh records. */
  showAsContacted: () => void;
  showFirstCall: () => void;
};

type OpenComposer = { mode: ComposerMode; wasContacted: boolean; refusal?: string; placedBid?: number };

const SENT = 'Your message has been sent and enquiry has been moved to Contacted tab.';

/**
 * Every way of answering an enquiry. It belongs to the page and not to the composer, so that a reply is
 * heard whatever has been closed meanwhile: lists and coins always follow it, the screen only while it is in front.
 */
export function useContacting({ params, header, detail, leaving, showAsContacted, showFirstCall }: Page) {
  const { enquiryId, newEquiryPage, onRefresh } = params;
  const isInFront = useIsInFront();
  const [opened, setComposer] = useState<OpenComposer>();
  // A response whose reply was lost or late has gone all the same, and must not be offered for sending again.
  const isContacted = header.enquiryStatus === 'CONTACTED';
  const composer =
    opened?.wasContacted === isContacted || opened?.placedBid !== undefined ? opened : undefined;
  const [isAnswered, setAnswered] = useState(false);
  const [sent, setSent] = useState<{ phoneNumber?: string }>();
  const [isDeactivationShown, setDeactivationShown] = useState(false);
  const isComposing = useStableCallback(() => composer !== undefined && isInFront());
  const tellComposer = (news: Partial<OpenComposer>) => setComposer((open) => open && { ...open, ...news });

  // Asked for while the provider writes, so that the number is there when the message has gone. If it fails
  // or holds no number, it is asked for again then.
  const earlyNumber = useRef<Promise<VirtualNumberReply | undefined>>(undefined);
  const requestNumber = () => requestVirtualNumber({ callMember: header.seekerMemberId, enquiryId });
  function fetchNumberEarly() {
    if (newEquiryPage)
      earlyNumber.current = requestNumber().then(
        (reply) => (reply.virtualNumber || reply.actualNumber ? reply : undefined),
        () => undefined,
      );
  }

  /** With a `mode` the provider has asked to write, and is never charged for a contact without a message. */
  function handleApplyOrContact(mode?: ComposerMode) {
    if (header.accountDeactivated) return setDeactivationShown(true);
    const { buttonType, buttonUrl, enquiryType, showContactLaterButton } = detail;
    if (buttonType === 'ID_VERIFY') return void openUrl(buttonUrl || '/newProvider/addIdentityDocument');
    const needsMessage = buttonType === 'APPLY' || enquiryType === 'JOB' || showContactLaterButton;
    if (!needsMessage && !(mode && awaitsContact({ header, detail })))
      return markContacted(leaving.reopenEnquiry);
    fetchNumberEarly();
    setComposer({ mode: mode ?? 'message', wasContacted: isContacted });
  }

  function announce() {
    leaving.markListTold();
    showAsContacted();
    announceContacted(params);
    onRefresh?.();
  }

  const [markContacted, isContacting] = useSubmitOnce(async (goOn: () => void) => {
    const outcome = await moveToContacted(enquiryId);
    if (!outcome.isDone) return tellRefusal(outcome);
    announce();
    if (isInFront()) goOn();
  });

  const [send, isSending] = useSubmitOnce(async (response: WrittenResponse, onTaken?: () => void) => {
    const outcome = await sendResponse({ enquiryId, ...response });
    if (!outcome.isDone) return afterRefusal(outcome);
    onTaken?.();
    setAnswered(true);
    if (response.isContactLater) afterBid(Number(response.bidCoins));
    // One click sends no bid, so only fresh records can say what the server has made of it.
    else if (!composer && detail.showContactLaterButton) catchUp();
    else afterResponse(outcome.phoneNumber);
  });

  function afterRefusal(outcome: Outcome) {
    if (isComposing()) tellComposer({ refusal: outcome.refusal });
    else tellRefusal(outcome);
  }

  function afterBid(placedBid: number) {
    catchUp();
    if (isComposing()) return tellComposer({ placedBid });
    setComposer(undefined);
    showSnackBarMessage('positive', BID_PLACED);
  }

  function afterResponse(phoneNumber: string | undefined) {
    announce();
    setComposer(undefined);
    if (newEquiryPage) setSent({ phoneNumber });
    if (!isInFront()) return showSnackBarMessage('positive', SENT);
    if (newEquiryPage) return;
    if (params.updateStateOnBack && params.itemIndex !== undefined) return showFirstCall();
    navigate('DashboardNavigationDrawer');
    showSnackBarMessage('positive', SENT);
  }

  function catchUp() {
    store.dispatch(StoreActions.refreshCoins());
    refreshEnquiries();
    onRefresh?.();
  }

  return {
    handleApplyOrContact,
    markContacted,
    isContacting,
    send,
    isSending,

    sendWithOneClick() {
      if (header.accountDeactivated) return setDeactivationShown(true);
      if (!detail.previousMessage?.trim()) return handleApplyOrContact('oneClick');
      send({ messageText: detail.previousMessage, savePreviouseMessage: true });
      fetchNumberEarly();
    },

    composer,
    closeComposer: () => setComposer(undefined),
    /** A provider who works through a list stays in it. */
    closeBidConfirmation: () => (newEquiryPage ? setComposer(undefined) : leaving.reopenEnquiry()),

    /** The server has taken a response or a bid from this page. */
    isAnswered,
    /** Given once a response has gone in the new-enquiry flow. */
    sent,
    loadMaskedNumber: async () => (await earlyNumber.current) ?? requestNumber(),

    isDeactivationShown,
    closeDeactivation: () => setDeactivationShown(false),
  };
}
