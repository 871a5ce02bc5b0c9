import { isEmpty } from '@/services/isEmpty';
import { DONE, doneIfAccepted, doneUnlessRefused } from '@/services/network/changes';
import {
  amount,
  anything,
  dictionary,
  flag,
  list,
  number,
  record,
  text,
  textOrNumber,
  type ValueOf,
} from '@/services/network/fields';
import { payOnce } from '@/services/network/payOnce';
import { Refusal, RequestError } from '@/services/network/RequestError';
import { refused, replyWith, serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';
import { safeToRepeat } from '@/services/network/safeToRepeat';
import { shareWhileUnderWay } from '@/services/network/shareWhileUnderWay';
import { newsCount, tellClassChange } from '@/services/news';
import { showSnackBarMessage } from '@/services/snackBar';
import { markHired } from '@/widgets/students/api';
import { readDetail } from './records/EnquiryDetail';
import { type EnquiryHeaderReply, readHeaderReply } from './records/EnquiryHeader';

export type EnquiryId = number | string;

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

export type ProposalDetails = ValueOf<typeof readProposal>;
export type BookingPricingPlan = ValueOf<typeof readPlan>;

export type ConvertedStudent = ValueOf<typeof readStudent>;
export type Conversion = { amount: number; pricingType: string; duration: number; location: string };

/** `virtualNumber` reaches the student when it is dialled from `number`, the provider's own. */
const readMaskedNumber = record({ success: flag, virtualNumber: text, number: text });

const readReportReasons = record({ reportIssueList: list(record({ reasonKey: text, reasonValue: text })) });

const readPlan = record({
  pricingId: textOrNumber,
  packageId: textOrNumber,
  /** The price after the plan's own discount: the provider's discount comes off this one. */
  withDiscountAmount: amount,
  withOutDiscountAmount: amount,
  discountPercentage: number,
  numberOfClasses: number,
  numberOfHours: number,
});

const readProposal = record({
  needDetailsMap: dictionary(anything),
  pricingType: text,
  bookingPricingPlansList: list(readPlan),
  course2Id: textOrNumber,
  providerId: textOrNumber,
});

const readStudent = record({ name: text, category: text, attendeeId: textOrNumber, enquiryId: textOrNumber });

const readResponse = replyWith({ phoneNumber: text });

type PaidChange = 'NEED_APPLY' | 'MOVE_CALL_MESSAGE_AND_AUTO_APPLIED_TO_CONTACTED';

export const server = requestsOf({
  ENQUIRY_HEADER_DETAILS: readHeaderReply,
  STUDENT_HEADER_DETAIL: readHeaderReply,
  REJECT_DEMO_FROM_ENQUIRY: serverReply,
  GET_ENQUIRY_DETAILS_NEW: replyWith({ data: readDetail }),
  NEED_APPLY: readResponse,
  MOVE_CALL_MESSAGE_AND_AUTO_APPLIED_TO_CONTACTED: readResponse,
  PROVIDER_NOT_INTERESTED: serverReply,
  EXOTEL_GET_NUMBER: readMaskedNumber,
  REPORT_ISSUE_LIST: readReportReasons,
  REPORT_INACCURATE: serverReply,
  PROPOSAL_DETAILS: readProposal,
  SEND_PROPOSAL: serverReply,
  MARK_HIRED_WITH_PAYMENT: replyWith({ studentData: readStudent }),
});

const NO_HEADER = 'Unable to get enquiry data';

async function loadHeader(
  endpoint: 'ENQUIRY_HEADER_DETAILS' | 'STUDENT_HEADER_DETAIL',
  id: EnquiryId | undefined,
): Promise<EnquiryHeaderReply> {
  const reply = await server.get(endpoint, { id });
  if (reply.data && !isEmpty(reply.data) && !refused(reply)) return { ...reply, data: reply.data };
  showSnackBarMessage('negetive', NO_HEADER);
  throw new RequestError('unusable', 'The reply holds no enquiry header');
}

/** Asking for it marks the enquiry as read. */
export const loadEnquiryHeader = shareWhileUnderWay(
  (id: EnquiryId | undefined) => loadHeader('ENQUIRY_HEADER_DETAILS', id),
  newsCount,
);

export const loadStudentHeader = (attendeeId: EnquiryId | undefined) =>
  loadHeader('STUDENT_HEADER_DETAIL', attendeeId);

export const loadEnquiryDetail = shareWhileUnderWay(async (id: EnquiryId | undefined) => {
  const { data: detail } = await server.get('GET_ENQUIRY_DETAILS_NEW', { id });
  if (detail && !isEmpty(detail)) return detail;
  throw new RequestError('unusable', 'The reply holds no enquiry detail');
}, newsCount);

const statusOf = async (id: EnquiryId) => (await loadEnquiryHeader(id)).data.enquiryStatus;

/**
 * Sends the provider's answer, or a bid to send it later. `isOvertaken`: the student has been contacted while the
 * answer was written, by another phone or by an earlier try, and is not paid for again.
 */
export async function sendResponse(response: EnquiryResponse, isOvertaken = false) {
  return doneIfAccepted(await postPaidChange('NEED_APPLY', response, isOvertaken));
}

/** Contacts the student without a message. */
export async function moveToContacted(enquiryId: EnquiryId) {
  const endpoint = 'MOVE_CALL_MESSAGE_AND_AUTO_APPLIED_TO_CONTACTED';
  return doneUnlessRefused(await postPaidChange(endpoint, { enquiryId }));
}

const postPaidChange = (
  endpoint: PaidChange,
  change: { enquiryId: EnquiryId },
  isOvertaken = false,
): Promise<ValueOf<typeof readResponse>> =>
  payOnce(`enquiry ${change.enquiryId}`, 'Your earlier response is still being sent.', () =>
    contact(change.enquiryId, endpoint, change, isOvertaken),
  );

const OVERTAKEN = 'You have already contacted this student. Go back to write in the chat.';

const contact = safeToRepeat(
  async (_: EnquiryId, endpoint: PaidChange, change: { enquiryId: EnquiryId }, isOvertaken: boolean) => {
    if (isOvertaken) throw new Refusal(OVERTAKEN);
    return server.post(endpoint, change);
  },
  async (enquiryId) => (await statusOf(enquiryId)) === 'CONTACTED' && { success: true },
);

/** With a reason there is no way back from the archive. */
export async function archiveEnquiry(enquiryId: EnquiryId, reason?: string) {
  return doneUnlessRefused(await server.post('PROVIDER_NOT_INTERESTED', { enquiryId, reason }));
}

export async function loadMaskedNumber(enquiryId: EnquiryId) {
  const reply = await server.post('EXOTEL_GET_NUMBER', { enquiryId });
  if (!reply.success || !reply.virtualNumber) throw new RequestError('unusable', 'No masked number is free');
  return reply;
}

export async function loadReportReasons() {
  const reply = await server.get('REPORT_ISSUE_LIST');
  return (reply.reportIssueList ?? []).flatMap(({ reasonKey: value, reasonValue: label }) =>
    value && label ? [{ value, label }] : [],
  );
}

/** A report is taken once: a second one would be refused. */
export const reportEnquiry = safeToRepeat(
  async (enquiryId: EnquiryId, report: { reason: string; issue: string }) =>
    doneUnlessRefused(await server.post('REPORT_INACCURATE', { enquiryId, ...report })),
  async (enquiryId) => (await loadEnquiryHeader(enquiryId)).data.isReportInaccurate && DONE,
);

export async function loadProposal(needId: EnquiryId | undefined, branchId: EnquiryId | undefined) {
  if (isEmpty(needId) || isEmpty(branchId))
    throw new RequestError('unusable', 'The enquiry has no need or branch');
  const proposal = await server.get('PROPOSAL_DETAILS', { needId, branchId });
  const plans =
    proposal.bookingPricingPlansList?.filter((plan) => plan.withDiscountAmount !== undefined) ?? [];
  if (plans.length === 0) throw new RequestError('unusable', 'The proposal has no plan');
  return { ...proposal, bookingPricingPlansList: plans };
}

export async function sendProposal(
  needId: EnquiryId | undefined,
  { course2Id, providerId }: ProposalDetails,
  { pricingId, packageId, withDiscountAmount: rate }: BookingPricingPlan,
  discount: number,
) {
  const proposal = { needId, course2Id, providerId, discount, pricingId, packageId, rate };
  return doneUnlessRefused(await server.get('SEND_PROPOSAL', proposal));
}

const isHired = async (enquiryId: EnquiryId) => (await statusOf(enquiryId)) === 'HIRED' && DONE;

export const convertToStudent = safeToRepeat(
  async (enquiryId: EnquiryId, conversion: Conversion) =>
    doneUnlessRefused(await server.post('MARK_HIRED_WITH_PAYMENT', { enquiryId, ...conversion })),
  isHired,
);

export const convertJob = safeToRepeat(markHired, isHired);

/** A demo that is cancelled already would be refused. */
export const rejectDemo = safeToRepeat(
  async (enquiryId: EnquiryId | undefined, messageBody: string) =>
    doneIfAccepted(
      await server.post('REJECT_DEMO_FROM_ENQUIRY', { enquiryId, messageBody }),
      tellClassChange,
    ),
  async (enquiryId, reason) => {
    const { demoButton, demoCancelReason } = (await loadEnquiryHeader(enquiryId)).data;
    return demoButton !== 'Reschedule' && demoCancelReason === reason && DONE;
  },
);
