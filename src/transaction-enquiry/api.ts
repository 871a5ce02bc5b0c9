import type { EnquiryId } from '@/enquiry-detail';
import { ApiEndpoints } from '@/services/network/ApiEndpoints';
import { getJson, postJson } from '@/services/network/ApiUtil';
import { outcomeOf } from '@/services/network/outcome';
import type { ServerReply } from '@/services/network/readReply';

export type NextEnquiryReply = ServerReply & { firstEnquiryId?: EnquiryId | null };
export type DraftReply = ServerReply & { data?: string | null };
export type NextStepReply = ServerReply & { nextStep?: string };

/** The enquiry that follows this one in its list. */
export function loadNextEnquiry(type: string | undefined, currentEnquiryId: EnquiryId) {
  return getJson<NextEnquiryReply>(ApiEndpoints.NEW_ENQUIRY_SCREEN, { type, currentEnquiryId });
}

/** It may cost coins. */
export async function ignoreEnquiry(id: EnquiryId) {
  return outcomeOf(await getJson(ApiEndpoints.NEW_ENQUIRY_IQNORE, { id }));
}

export async function saveNotes(id: EnquiryId, notes: string) {
  return outcomeOf(await postJson(ApiEndpoints.SAVE_NOTES, { id, notes }));
}

/** A response written by the marketplace's assistant. */
export function requestDraft(enquiryId: EnquiryId) {
  return getJson<DraftReply>(ApiEndpoints.GENERATE_AI_DRAFT_FOR_RESPONSE, { enquiryId });
}

export function acknowledgeContactPolicy(enquiryId: EnquiryId, dontShowAgain: boolean) {
  const dontShow = dontShowAgain ? 'on' : 'off';
  return getJson(ApiEndpoints.UPDATE_POLICY_SCREEN_FLAG, { dontShow, fromPage: 'contact', enquiryId });
}

export function sendPaymentReminder(proposalId: number | string | undefined) {
  return getJson<ServerReply>(ApiEndpoints.SEND_REQUEST_PAYMENT_REMINDER, { proposalId });
}

/** Where the provider left off in building a profile. */
export function loadProfileStep() {
  return getJson<NextStepReply>(ApiEndpoints.GET_USER_NEXT_STEP);
}
