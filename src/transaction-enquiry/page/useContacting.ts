import { useState } from 'react';
import { handBack, moveToContacted } from '@/enquiry-detail';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { openUrl } from '@/services/links/InAppBrowser';
import { useIsInFront } from '@/services/navigation/screenHooks';
import { useMaskedNumber } from './useMaskedNumber';
import { type ComposerMode, useOpenComposer } from './useOpenComposer';
import { type RespondingPage, useResponding } from './useResponding';
import { wayToContact } from './wayToContact';

export type Contacting = ReturnType<typeof useContacting>;

/** Every way of answering an enquiry. */
export function useContacting(page: RespondingPage) {
  const { params, header, detail, leaving } = page;
  const isInFront = useIsInFront();
  const composer = useOpenComposer(header);
  const maskedNumber = useMaskedNumber(params, header);
  const responding = useResponding(page, composer);
  const [isDeactivationShown, setDeactivationShown] = useState(false);

  const [markContacted, isContacting] = useSubmitOnce(async (goOn: () => void) => {
    await moveToContacted(params.enquiryId);
    leaving.markListTold();
    page.showAsContacted();
    handBack(params, 'contacted');
    if (isInFront()) goOn();
  });

  /** With a `mode` the provider has asked to write. */
  function handleApplyOrContact(mode?: ComposerMode) {
    const way = wayToContact(page, mode !== undefined);
    if (way === 'deactivated') return setDeactivationShown(true);
    if (way === 'verifyId') return void openUrl(detail.buttonUrl || '/newProvider/addIdentityDocument');
    if (way === 'withoutMessage') return markContacted(leaving.reopenEnquiry);
    maskedNumber.fetchEarly();
    composer.open(mode ?? 'message');
  }

  function sendWithOneClick() {
    if (header.accountDeactivated) return setDeactivationShown(true);
    if (!detail.previousMessage?.trim()) return handleApplyOrContact('oneClick');
    responding.send({ messageText: detail.previousMessage, savePreviouseMessage: true });
    maskedNumber.fetchEarly();
  }

  return {
    ...responding,
    handleApplyOrContact,
    /** "Contact" asks for no message first. */
    spendsCoins: wayToContact(page, false) === 'withoutMessage',
    sendWithOneClick,
    markContacted,
    isContacting,
    loadMaskedNumber: maskedNumber.load,

    composer: composer.shown,
    closeComposer: composer.close,
    refusal: {
      refusal: composer.shown?.refusal,
      detail,
      onBuyCoins: () => composer.tell({ refusal: undefined }),
    },
    /** A provider who works through a list stays in it. */
    closeBidConfirmation: params.newEquiryPage ? composer.close : leaving.reopenEnquiry,

    isDeactivationShown,
    closeDeactivation: () => setDeactivationShown(false),
  };
}
