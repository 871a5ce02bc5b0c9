import { useRef } from 'react';
import type { EnquiryHeader } from '@/enquiry-detail';
import { loadVirtualNumber, type VirtualNumberReply } from '@/messaging';
import type { TransactionEnquiryParams } from '../routes';

/** Asked for while the provider writes, so that the number is there when the message has gone. */
export function useMaskedNumber(
  { enquiryId, newEquiryPage }: TransactionEnquiryParams,
  header: EnquiryHeader,
) {
  const early = useRef<Promise<VirtualNumberReply | undefined>>(undefined);
  const request = () => loadVirtualNumber({ callMember: header.seekerMemberId, enquiryId });

  return {
    fetchEarly() {
      if (!newEquiryPage) return;
      early.current = request().then(
        (reply) => (reply.virtualNumber || reply.actualNumber ? reply : undefined),
        () => undefined,
      );
    },
    /** Asks again if the early request failed or held no number. */
    load: async () => (await early.current) ?? request(),
  };
}
