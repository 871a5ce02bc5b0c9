import type { ServerReply } from '@/services/network/readReply';
import { type Feature, HttpError, type PageAction, signedIn } from '../../core/feature';
import { handlers, type Sent } from '../../core/handlers';
import type { Params } from '../../core/params';
import {
  canUnarchive,
  convertToStudent,
  enquiries,
  enquiriesOf,
  findEnquiry,
  isInTouch,
  markRead,
  moveToArchived,
  NEED_ID_OFFSET,
  profileOf,
  removeObstacle,
  responder,
  termsOf,
  type Viewing,
} from '../../tables';
import { conversationOf, maskedNumberOf } from '../chat';
import { REVIEWS_FOR_PARTNERSHIP } from '../profile/progress';
import { ADDRESS_PAGE, detailOf } from './detail';
import { headerOf } from './header';
import { ATTRIBUTES_PAGE, EMAIL_PAGE, ID_PAGE, REVIEWS_PAGE } from './nextAction';
import { proposalFor, sendProposal } from './proposal';
import { contactWithoutMessage, respond } from './responding';
import { withTransactionDetail, withTransactionHeader } from './transactionFields';

const REPORT_REASONS = Object.entries({
  INCORRECT_PHONE_NUMBER: 'Phone number is incorrect or not reachable',
  NOT_LOOKING: 'Student is not looking for classes',
  WRONG_CATEGORY: 'Student needs a different subject',
  WRONG_LOCATION: 'Location is incorrect',
  POSTED_BY_TUTOR: 'Enquiry was posted by a Tutor or an Institute',
  OTHER: 'Something else',
}).map(([reasonKey, reasonValue]) => ({ reasonKey, reasonValue }));

/** Reading one enquiry, answering it, and saying how it ended. */
export const enquiryPages: Feature = {
  endpoints: handlers({
    ENQUIRY_HEADER_DETAILS: onEnquiry('id', (viewing) => {
      markRead(viewing.enquiry);
      return withTransactionHeader(headerOf(viewing), viewing);
    }),
    GET_ENQUIRY_DETAILS_NEW: onEnquiry(
      'id',
      (viewing): Sent<'GET_ENQUIRY_DETAILS_NEW'> => ({
        data: withTransactionDetail(detailOf(viewing), viewing),
      }),
    ),
    NEED_APPLY: onEnquiry('enquiryId', respond),
    MOVE_CALL_MESSAGE_AND_AUTO_APPLIED_TO_CONTACTED: onEnquiry('enquiryId', contactWithoutMessage),

    EXOTEL_GET_NUMBER: onEnquiry('enquiryId', ({ world, account, enquiry }) => {
      if (!isInTouch(enquiry) || enquiry.phoneAccess === 'notAllowed') return { success: false };
      const virtualNumber = maskedNumberOf(conversationOf(world, enquiry));
      return { success: true, virtualNumber, number: account.mobileNumber };
    }),

    PROVIDER_NOT_INTERESTED: onEnquiry('enquiryId', ({ enquiry }, params) => {
      moveToArchived(enquiry);
      enquiry.archiveReason = params.text('reason') || enquiry.archiveReason;
      return { success: true };
    }),
    UNARCHIVE_ENQUIRY: onEnquiry('id', ({ enquiry }) => {
      if (enquiry.isArchived && !canUnarchive(enquiry)) return refuse('This enquiry cannot be unarchived.');
      moveToArchived(enquiry, false);
      return { success: true };
    }),

    REPORT_ISSUE_LIST: signedIn(() => ({ reportIssueList: REPORT_REASONS })),
    REPORT_INACCURATE: onEnquiry('enquiryId', (viewing, params) => {
      if (!headerOf(viewing).data.showReportInaccurate)
        return refuse('This enquiry can no longer be reported.');
      const isKnown = REPORT_REASONS.some(({ reasonKey }) => reasonKey === params.text('reason'));
      if (!isKnown || !params.text('issue').trim()) return refuse('Please tell us the problem.');
      viewing.enquiry.isReported = true;
      moveToArchived(viewing.enquiry);
      return { success: true };
    }),

    PROPOSAL_DETAILS: onEnquiry('needId', proposalFor),
    SEND_PROPOSAL: onEnquiry('needId', sendProposal),

    CONTACTED_YES: onEnquiry('enquiryId', hire),
    HIRED_YES: onEnquiry('enquiryId', hire),
    MARK_HIRED_WITH_PAYMENT: onEnquiry('enquiryId', (viewing, params) => {
      if (params.number('amount', 0) <= 0 || params.number('duration', 0) <= 0) {
        return refuse('Please give the fee and the number of classes.');
      }
      const reply = hire(viewing);
      if (!reply.success) return reply;
      const { student, topic, enqId } = viewing.enquiry;
      const attendeeId = viewing.enquiry.attendeeId ?? undefined;
      return {
        ...reply,
        studentData: { name: student.name, category: topic.topicName, attendeeId, enquiryId: enqId },
      };
    }),
  }),

  doors: {
    'PATCH /dev/enquiries/:id/terms': ({ world, params }) => {
      const enquiry = enquiries(world).find(({ enqId }) => enqId === params.number('id'));
      if (!enquiry) throw new HttpError(404, 'No such enquiry');
      const { id: _id, ...terms } = params.all;
      return Object.assign(termsOf(world, enquiry), terms);
    },
  },

  pageActions: [
    onPage(ID_PAGE, 'Upload my identity document', (visit) => {
      const file = { filename: 'identity', type: 'application/pdf', content: Buffer.alloc(0) };
      profileOf(visit.world, visit.account).identity = {
        idType: 'DL',
        idNumber: 'KA0120260001',
        file,
        status: 'ACTIVE',
      };
      removeObstacle(visit, 'ID_VERIFY');
    }),
    onPage(ATTRIBUTES_PAGE, 'Save my teaching details', (visit) =>
      removeObstacle(visit, 'MISSING_ATTRIBUTES'),
    ),
    onPage(EMAIL_PAGE, 'Verify my email address', ({ account }) => {
      account.isEmailVerified = true;
    }),
    onPage(REVIEWS_PAGE, 'Collect the missing reviews', ({ world, account }) => {
      const profile = profileOf(world, account);
      profile.positiveReviews = Math.max(profile.positiveReviews, REVIEWS_FOR_PARTNERSHIP);
      responder(account).reviewsNeeded = 0;
      for (const enquiry of enquiriesOf(world, account)) termsOf(world, enquiry).reviewsNeeded = 0;
    }),
    onPage(ADDRESS_PAGE, 'Save my address', ({ account }) => {
      responder(account).hasAddress = true;
    }),
    onPage('/branch/enquiryLocation', 'Save my enquiry locations', ({ account }) => {
      responder(account).enqPreferenceChanged = true;
    }),
  ],
};

/** For the member's own enquiry, which the parameter `key` names; any other is refused. */
export function onEnquiry<Reply>(key: string, handler: (viewing: Viewing, params: Params) => Reply) {
  return signedIn(({ world, account, params }) => {
    const id = params.number(key, 0) - (key === 'needId' ? NEED_ID_OFFSET : 0);
    const enquiry = findEnquiry(world, account, id);
    return enquiry ? handler({ world, account, enquiry }, params) : refuse('This enquiry was not found.');
  });
}

function hire({ world, enquiry }: Viewing): ServerReply {
  if (!isInTouch(enquiry)) return refuse('Please contact the student first.');
  convertToStudent(world, enquiry);
  return { success: true };
}

export function refuse(message: string) {
  return { success: false, message };
}

function onPage(page: string, label: string, change: (visit: Omit<Viewing, 'enquiry'>) => void): PageAction {
  return {
    label,
    isOffered: ({ path }) => path === page,
    run: (visit) => {
      change(visit);
      return 'Your changes are saved.';
    },
  };
}
