import { ApiEndpoints } from '@/services/network/ApiEndpoints';
import { getJson } from '@/services/network/ApiUtil';
import { textOf } from '@/services/textFormats';
import type { Id } from '../routes';

export type VirtualNumberReply = {
  /** Empty when there is no number to show. */
  virtualNumber?: string;
  /** The provider's registered number: the masked one connects only from it. */
  callByNumber?: string;
  /** Present when `virtualNumber` is the provider's permanent one. */
  pin?: string;
  studentName?: string;
  coinsForCallConnect?: number;
  showDataCall?: boolean;
  showActualNumber?: boolean;
  actualNumber?: string;
  whatsappUrl?: string;
  isInternationalContactNumber?: boolean;
  isAccountTemporarilyBlocked?: boolean;
  toMemberPhotoURL?: string;
};

export type VirtualNumberRequest = {
  callMember?: Id | null;
  enquiryId?: Id | null;
  attendeeId?: Id;
  /** With `index`: which number in which message the provider pressed. */
  messageId?: string;
  index?: string;
  refresh?: true;
};

const TEXT_FIELDS = [
  'virtualNumber',
  'callByNumber',
  'pin',
  'studentName',
  'actualNumber',
  'whatsappUrl',
] as const;

export async function requestVirtualNumber({ callMember, enquiryId, ...rest }: VirtualNumberRequest) {
  const reply = await getJson<VirtualNumberReply>(ApiEndpoints.VIRTUAL_NUMBER_FOR_MEMBER, {
    callMember: callMember ?? undefined,
    enquiryId: enquiryId ?? undefined,
    ...rest,
  });
  for (const field of TEXT_FIELDS) reply[field] = textOf(reply[field]) || undefined;
  return reply;
}
