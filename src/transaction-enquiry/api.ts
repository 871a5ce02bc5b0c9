import { type EnquiryId, loadEnquiryHeader } from '@/enquiry-detail';
import { DONE, doneIfAccepted, doneUnlessRefused } from '@/services/network/changes';
import { exactText, text, textOrNumber } from '@/services/network/fields';
import { replyWith, serverReply } from '@/services/network/readReply';
import { anyAnswer, requestsOf } from '@/services/network/replies';
import { safeToRepeat } from '@/services/network/safeToRepeat';
import { tellAccountNews } from '@/services/news';

export const server = requestsOf({
  NEW_ENQUIRY_SCREEN: replyWith({ firstEnquiryId: textOrNumber }),
  NEW_ENQUIRY_IQNORE: anyAnswer,
  /** What was typed is let go once it is saved, so a page of HTML or half an answer must not pass for that. */
  SAVE_NOTES: serverReply,
  GENERATE_AI_DRAFT_FOR_RESPONSE: replyWith({ data: exactText }),
  UPDATE_POLICY_SCREEN_FLAG: anyAnswer,
  TRIAL_MESSAGE: serverReply,
  GET_USER_NEXT_STEP: replyWith({ nextStep: text }),
});

/** The enquiry that follows this one in its list. */
export function loadNextEnquiry(type: string | undefined, currentEnquiryId: EnquiryId) {
  return server.get('NEW_ENQUIRY_SCREEN', { type, currentEnquiryId });
}

/** It may cost coins. */
export const ignoreEnquiry = safeToRepeat(
  async (id: EnquiryId) =>
    doneUnlessRefused(await server.get('NEW_ENQUIRY_IQNORE', { id }).finally(tellAccountNews)),
  async (id) => (await loadEnquiryHeader(id)).data.isIgnored && DONE,
);

export async function saveNotes(id: EnquiryId, notes: string) {
  return doneUnlessRefused(await server.post('SAVE_NOTES', { id, notes }));
}

/** A response written by the marketplace's assistant. */
export function loadDraft(enquiryId: EnquiryId) {
  return server.get('GENERATE_AI_DRAFT_FOR_RESPONSE', { enquiryId });
}

export function acknowledgeContactPolicy(enquiryId: EnquiryId, dontShowAgain: boolean) {
  const dontShow = dontShowAgain ? 'on' : 'off';
  return server.get('UPDATE_POLICY_SCREEN_FLAG', { dontShow, fromPage: 'contact', enquiryId });
}

/** Where the provider left off in building a profile. */
export function loadProfileStep() {
  return server.get('GET_USER_NEXT_STEP');
}

export async function sendTrialLink(needId: EnquiryId, branchId: EnquiryId) {
  return doneIfAccepted(await server.get('TRIAL_MESSAGE', { needId, branchId }));
}
