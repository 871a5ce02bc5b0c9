import { useState } from 'react';
import { callNumber } from '@/services/contactApps';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { useSubmitOnce } from '@/services/hooks/useSubmitOnce';
import { useIsInFront } from '@/services/navigation/screenHooks';
import { loadVirtualNumber, type VirtualNumberReply, type VirtualNumberRequest } from './api';
import { CallHiddenPopup, CallsNotAllowedPopup, type RefusedContact } from './CallRefusedPopups';
import type { CallPopupHost } from './callPopupProps';
import { decideCall } from './decideCall';
import { VirtualCallPopup } from './VirtualCallPopup';

type StudentCallOptions = Omit<CallPopupHost, 'virtualPopFirstTime'> & {
  /** Chooses the wording of the calls-not-allowed popup. */
  notAllowedSubject?: RefusedContact;
};

type Phone = string | number | null | undefined;
type CallDetails = Pick<VirtualNumberRequest, 'attendeeId'> &
  Pick<CallPopupHost, 'messageId' | 'index' | 'virtualPopFirstTime'>;
type OpenPopup = 'hidden' | 'notAllowed' | (VirtualNumberReply & CallDetails);

/** Every way of phoning a student. Draw `popups` once, anywhere in the screen. */
export function useStudentCall({ notAllowedSubject, ...host }: StudentCallOptions) {
  const [popup, setPopup] = useState<OpenPopup>();
  const close = () => setPopup(undefined);
  const isInFront = useIsInFront();

  const [call, isCalling] = useSubmitOnce(
    async (phone: Phone | (() => Promise<Phone>), { virtualPopFirstTime, ...details }: CallDetails = {}) => {
      const isLookup = typeof phone === 'function';
      const number = isLookup ? await phone() : phone;
      // Whoever has gone on to another screen no longer wants the call.
      if (isLookup && !isInFront()) return;
      const decision = decideCall(number);
      if (decision === 'dial') return callNumber(number);
      if (decision !== 'maskedNumber') return setPopup(decision);
      const { callMember, enquiryId } = host;
      const reply = await loadVirtualNumber({ callMember, enquiryId, ...details });
      if (isInFront()) setPopup({ ...reply, ...details, virtualPopFirstTime });
    },
  );

  return {
    /** Dials, explains or fetches a masked number, as the phone value says. Takes a way to look it up too. */
    call,
    /** Straight to a masked number. */
    callMasked: useStableCallback((details?: CallDetails) => call(undefined, details)),
    isCalling,
    popups: (
      <>
        <CallHiddenPopup visible={popup === 'hidden'} onClose={close} />
        <CallsNotAllowedPopup visible={popup === 'notAllowed'} onClose={close} subject={notAllowedSubject} />
        {typeof popup === 'object' && <VirtualCallPopup {...popup} {...host} togglePopup={close} />}
      </>
    ),
  };
}
