import type { Id } from '@/services/navigation/routes';
import { DONE, doneIfAccepted } from '@/services/network/changes';
import { number, record, text, type ValueOf } from '@/services/network/fields';
import { failedWith } from '@/services/network/RequestError';
import { serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';
import { safeToRepeat } from '@/services/network/safeToRepeat';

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

/** A class can be claimed once. */
export const submitTutorClaim = safeToRepeat(
  async (sessionAttendeeId: Id, reason: string) =>
    doneIfAccepted(await server.post('RAISE_PAID_CLAIM', { sessionAttendeeId, reason })),
  async (sessionAttendeeId) => {
    try {
      return (await loadClaim(sessionAttendeeId)).claimStatus !== undefined && DONE;
    } catch (error) {
      // The server knows of no claim.
      if (failedWith(error, 'badStatus')) return false;
      throw error;
    }
  },
);
