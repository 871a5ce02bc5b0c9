import { amount, flag, record, text, type ValueOf } from '@/services/network/fields';
import { requestsOf } from '@/services/network/replies';
import type { Id } from '../routes';

export type VirtualNumberReply = ValueOf<typeof readVirtualNumber>;

const filledText = (given: unknown) => text(given) || undefined;

const readVirtualNumber = record({
  /** Empty when there is no number to show. */
  virtualNumber: filledText,
  /** The provider's registered number: the masked one connects only from it. */
  callByNumber: filledText,
  /** Present when `virtualNumber` is the provider's permanent one. */
  pin: filledText,
  studentName: filledText,
  coinsForCallConnect: amount,
  showDataCall: flag,
  showActualNumber: flag,
  actualNumber: filledText,
  whatsappUrl: filledText,
  isInternationalContactNumber: flag,
  isAccountTemporarilyBlocked: flag,
  toMemberPhotoURL: text,
});

export type VirtualNumberRequest = {
  callMember?: Id | null;
  enquiryId?: Id | null;
  attendeeId?: Id;
  /** With `index`: which number in which message the provider pressed. */
  messageId?: string;
  index?: string;
  refresh?: true;
};

export const server = requestsOf({
  VIRTUAL_NUMBER_FOR_MEMBER: readVirtualNumber,
});

export function loadVirtualNumber({ callMember, enquiryId, ...rest }: VirtualNumberRequest) {
  return server.get('VIRTUAL_NUMBER_FOR_MEMBER', {
    callMember: callMember ?? undefined,
    enquiryId: enquiryId ?? undefined,
    ...rest,
  });
}
