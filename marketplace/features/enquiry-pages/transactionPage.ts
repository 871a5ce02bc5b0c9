import { type Feature, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import {
  feeRequests,
  isAnswered,
  isListName,
  listOf,
  moveToIgnored,
  spendCoins,
  students,
  termsOf,
} from '../../tables';
import { addMessage } from '../chat';
import { onEnquiry, refuse } from './enquiryPages';
import { ignoreChargeOf } from './transactionFields';
import { transactor } from './transactionTerms';

/** What the transaction enquiry page asks beyond reading and answering. */
export const transactionPage: Feature = {
  endpoints: handlers({
    NEW_ENQUIRY_SCREEN: onEnquiry('currentEnquiryId', ({ world, account, enquiry }, params) => {
      const type = params.text('type');
      const list = isListName(type) ? listOf(world, account, type) : [];
      const next = list.find(({ createdAt }) => createdAt < enquiry.createdAt);
      return { success: true, firstEnquiryId: next?.enqId ?? null };
    }),

    NEW_ENQUIRY_IQNORE: onEnquiry('id', (viewing) => {
      const { world, account, enquiry } = viewing;
      if (isAnswered(enquiry)) return refuse('You have already responded to this enquiry.');
      const charge = Math.min(account.coins, ignoreChargeOf(viewing));
      if (!enquiry.isIgnored) spendCoins(world, account, charge, 'IGNORED');
      moveToIgnored(enquiry);
      return { success: true };
    }),

    SAVE_NOTES: onEnquiry('id', ({ world, enquiry }, params) => {
      termsOf(world, enquiry).notes = params.text('notes').trim();
      return { success: true };
    }),

    GENERATE_AI_DRAFT_FOR_RESPONSE: onEnquiry('enquiryId', ({ account, enquiry }) => {
      const where = enquiry.classLocPref === 'ONLINE' ? 'online' : `in ${enquiry.locality.localityName}`;
      return {
        data: `Hi ${enquiry.student.name}, I am ${account.firstName} and I teach ${enquiry.topic.topicName} ${where}. I would be glad to hear about your goals and to offer you a free demo class. When is a good time to talk?`,
      };
    }),

    UPDATE_POLICY_SCREEN_FLAG: signedIn(({ account, params }) => {
      if (params.text('dontShow') === 'on') transactor(account).policyScreen = false;
      return { success: true };
    }),

    SEND_REQUEST_PAYMENT_REMINDER: signedIn(({ world, account, params }) => {
      const request = feeRequests.find(world, account, params.number('proposalId'));
      if (!request) return refuse('This payment request was not found.');
      const { enquiry } = students.own(world, account, request.studentId);
      if (enquiry)
        addMessage(world, enquiry, { itemType: 'SYSTEM', messageInfo: 'A payment reminder was sent.' });
      return { success: true };
    }),

    GET_USER_NEXT_STEP: signedIn(({ account }) => ({ nextStep: account.nextStep })),
  }),
};
