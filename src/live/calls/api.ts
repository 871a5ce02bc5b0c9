import type { Id } from '@/services/navigation/routes';
import { flag, record, text, textOrNumber } from '@/services/network/fields';
import { replyWith } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';

export type CallParty = { member?: Id | null; messageId?: Id; instantCallId?: Id | null };

export const server = requestsOf({
  SCHEDULE_INSTANT_CALL: replyWith({ messageId: textOrNumber }),
  JOIN_INSTANT_CALL: replyWith({
    responseData: record({ success: flag, meetingNumber: textOrNumber, zakToken: text }),
  }),
});

export const scheduleCall = (toMember: Id | null | undefined, enquiryId: Id | null | undefined) =>
  server.post('SCHEDULE_INSTANT_CALL', { toMember, enquiryId });

export const answerCall = ({ member, messageId, instantCallId }: CallParty) =>
  server.post('JOIN_INSTANT_CALL', {
    toMember: member,
    messageId,
    instantCallId: instantCallId ?? undefined,
    action: 'YES',
  });

export const hangUpCall = ({ member, messageId }: CallParty, action: 'NO' | 'AUTO_DECLINED' = 'NO') =>
  server.post('JOIN_INSTANT_CALL', { toMember: member, messageId, action });
