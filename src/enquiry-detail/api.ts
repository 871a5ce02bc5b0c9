import { isEmpty } from '@/services/isEmpty';
import { ApiEndpoints } from '@/services/network/ApiEndpoints';
import { getJson, postJson } from '@/services/network/ApiUtil';
import { RequestError } from '@/services/network/RequestError';
import { accepted, errorText, refused, type ServerReply } from '@/services/network/readReply';
import { shareWhileUnderWay } from '@/services/network/shareWhileUnderWay';
import { SOMETHING_WENT_WRONG, showSnackBarMessage } from '@/services/snackBar';
import { store } from '@/services/store/store';
import { type EnquiryDetail, readDetail } from './records/EnquiryDetail';
import { type EnquiryHeaderReply, readHeaderReply } from './records/EnquiryHeader';
import { flag, record, text, type ValueOf } from './records/fields';

export type EnquiryId = number | string;

/** The server's answer to a change. `refusal` holds its own words, and is empty when it gave none. */
export type Outcome = { isDone: boolean; refusal: string };

export type EnquiryDetailReply = ServerReply & { data?: EnquiryDetail };

export type EnquiryResponse = {
  enquiryId: EnquiryId;
  messageText: string;
  savePreviouseMessage: boolean;
  sharePhoneNumbers?: boolean;
  enableOneClickToggle?: boolean;
  chargeType?: string;
  rate?: string;
  disclaimer?: string;
  isContactLater?: true;
  bidCoins?: string;
};

export type ResponseReply = ServerReply & { phoneNumber?: string };

export type MaskedNumberReply = ValueOf<typeof readMaskedNumber>;

// A request from before a change is never shared with a caller from after it.
function recordsVersion() {
  const { enquiryDetailUpdateCount, planUpdateCount } = store.getState().filter;
  return [enquiryDetailUpdateCount, planUpdateCount];
}

/** Asking for it marks the enquiry as read. */
export const loadEnquiryHeader = shareWhileUnderWay(
  async (id: EnquiryId | undefined): Promise<EnquiryHeaderReply> => {
    const reply = readHeaderReply(await getJson(ApiEndpoints.ENQUIRY_HEADER_DETAILS, { id }));
    if (reply?.data && !isEmpty(reply.data) && !refused(reply)) return { ...reply, data: reply.data };
    showSnackBarMessage('negetive', 'Unable to get enquiry data');
    throw new RequestError('unusable', 'The reply holds no enquiry header');
  },
  recordsVersion,
);

export const loadEnquiryDetail = shareWhileUnderWay(async (id: EnquiryId | undefined) => {
  const reply = await getJson<EnquiryDetailReply>(ApiEndpoints.GET_ENQUIRY_DETAILS_NEW, { id });
  const detail = readDetail(reply.data);
  if (detail && !isEmpty(detail)) return detail;
  throw new RequestError('unusable', 'The reply holds no enquiry detail');
}, recordsVersion);

/** Sends the provider's answer, or a bid to send it later. A refusal always has words. */
export async function sendResponse(response: EnquiryResponse): Promise<Outcome & { phoneNumber?: string }> {
  const reply = await postJson<ResponseReply>(ApiEndpoints.NEED_APPLY, response);
  if (accepted(reply)) return { isDone: true, refusal: '', phoneNumber: text(reply.phoneNumber) };
  return { isDone: false, refusal: errorText(reply) || SOMETHING_WENT_WRONG };
}

/** Contacts the student without a message. */
export async function moveToContacted(enquiryId: EnquiryId) {
  const endpoint = ApiEndpoints.MOVE_CALL_MESSAGE_AND_AUTO_APPLIED_TO_CONTACTED;
  return outcomeOf(await postJson(endpoint, { enquiryId }));
}

/** With a reason there is no way back from the archive. */
export async function archiveEnquiry(enquiryId: EnquiryId, reason?: string) {
  return outcomeOf(await postJson(ApiEndpoints.PROVIDER_NOT_INTERESTED, { enquiryId, reason }));
}

export async function unarchiveEnquiry(id: EnquiryId): Promise<Outcome> {
  const reply = await getJson<ServerReply>(ApiEndpoints.UNARCHIVE_ENQUIRY, { id });
  return { isDone: accepted(reply), refusal: errorText(reply) };
}

/** `virtualNumber` reaches the student when it is dialled from `number`, the provider's own. */
const readMaskedNumber = record({ success: flag, virtualNumber: text, number: text });

export async function loadMaskedNumber(enquiryId: EnquiryId) {
  const reply = readMaskedNumber(await postJson(ApiEndpoints.EXOTEL_GET_NUMBER, { enquiryId }));
  if (!reply?.success || !reply.virtualNumber) throw new RequestError('unusable', 'No masked number is free');
  return reply;
}

/** For the endpoints that answer a success without any flag. */
export function outcomeOf(reply: ServerReply): Outcome {
  return refused(reply) ? { isDone: false, refusal: errorText(reply) } : { isDone: true, refusal: '' };
}

export function tellRefusal({ refusal }: Outcome) {
  showSnackBarMessage('negetive', refusal || SOMETHING_WENT_WRONG);
}
