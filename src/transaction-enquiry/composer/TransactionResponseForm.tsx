import { useState } from 'react';
import { BidConfirmation } from '@/enquiry-detail';
import { TUTOR_TYPE } from '@/services/account/constants';
import { useAccount } from '@/services/account/storedAccount';
import { AppModal } from '@/widgets';
import { ClassicComposer } from './ClassicComposer';
import { ContactPolicy } from './ContactPolicy';
import { FullScreenComposer } from './FullScreenComposer';
import { type ComposerProps, useComposer } from './useComposer';

/** Where a response is written: in the page, or over it in the new-enquiry flow. */
export function TransactionResponseForm({
  newEquiryPage,
  ...props
}: ComposerProps & { newEquiryPage?: boolean }) {
  const { contacting } = props;
  const composer = useComposer(props);
  const { tutorType } = useAccount();
  const [isPolicyShown, setPolicyShown] = useState(
    tutorType === TUTOR_TYPE.TUTOR_PARTNER && Boolean(props.header.policyScreen),
  );

  const Layout = newEquiryPage ? FullScreenComposer : ClassicComposer;
  const form = (
    <>
      <Layout {...props} composer={composer} />
      <BidConfirmation coins={contacting.composer?.placedBid} onClose={contacting.closeBidConfirmation} />
    </>
  );
  if (!isPolicyShown && !newEquiryPage) return form;

  return (
    <AppModal
      visible
      placement="full"
      scrolls={false}
      label="Your response"
      onClose={contacting.closeComposer}
    >
      {isPolicyShown ? (
        <ContactPolicy
          enquiryId={props.enquiryId}
          onRead={() => setPolicyShown(false)}
          onClose={contacting.closeComposer}
        />
      ) : (
        form
      )}
    </AppModal>
  );
}
