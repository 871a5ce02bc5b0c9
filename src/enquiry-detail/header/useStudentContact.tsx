import { useState } from 'react';
import { CallsNotAllowedPopup, useStudentCall } from '@/messaging';
import { useAccount } from '@/services/account/storedAccount';
import { sendWhatsAppMessage } from '@/services/contactApps';
import { NoticeModal } from '@/widgets';
import type { EnquiryHeaderReply } from '../records/EnquiryHeader';

/** Phoning the student and writing on WhatsApp, each with its refusals. Draw `popups` once. */
export function useStudentContact({ data: header, whatsAppLink }: EnquiryHeaderReply) {
  const { memberId, adminMemberId } = useAccount();
  const [refusal, setRefusal] = useState<'administrator' | 'noWhatsApp'>();
  const close = () => setRefusal(undefined);
  const phone = useStudentCall({
    callMember: header.seekerMemberId,
    enquiryId: header.enqId,
    providerName: header.name,
    notAllowedSubject: 'phone calls',
  });

  function openWhatsApp() {
    if (adminMemberId && adminMemberId !== memberId) setRefusal('administrator');
    else if (whatsAppLink) sendWhatsAppMessage(whatsAppLink);
    else setRefusal('noWhatsApp');
  }

  const popups = (
    <>
      {phone.popups}
      <CallsNotAllowedPopup visible={refusal === 'noWhatsApp'} onClose={close} subject="WhatsApp message" />
      <NoticeModal
        visible={refusal === 'administrator'}
        onClose={close}
        text="You can’t send a Whatsapp message when logged-in as Admin."
      />
    </>
  );
  return { call: () => phone.call(header.phoneNumber), openWhatsApp, popups };
}
