import type { Id } from '@/services/navigation/routes';
import { number, record, text, type ValueOf } from '@/services/network/fields';
import { confirmedOutcomeOf } from '@/services/network/outcome';
import { serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';

export type PaidClaimDetails = ValueOf<typeof server.rows.GET_PAID_CLAIM_DETAILS>;

export const server = requestsOf({
  GET_PAID_CLAIM_DETAILS: record({
    claimStatus: text,
    topicName: text,
    classDay: text,
    startTime: text,
    /** Minutes. */
    classDuration: number,
    roundedHours: number,
    submitDate: text,
    rejectReason: text,
  }),
  RAISE_PAID_CLAIM: serverReply,
});

export const loadClaim = (sessionAttendeeId: Id) =>
  server.get('GET_PAID_CLAIM_DETAILS', { sessionAttendeeId });

export const submitTutorClaim = async (sessionAttendeeId: Id, reason: string) =>
  confirmedOutcomeOf(await server.post('RAISE_PAID_CLAIM', { sessionAttendeeId, reason }));
