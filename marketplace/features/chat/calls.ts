import { type Feature, HttpError, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import type { Conversation } from './conversation';
import { writerOf } from './groupThreads';
import { findConversation } from './table';

export const maskedNumberOf = ({ threadId, numberChanges }: Conversation) =>
  `080471${String((threadId + numberChanges * 7919) % 100_000).padStart(5, '0')}`;

export const studentCalls: Feature = {
  endpoints: handlers({
    VIRTUAL_NUMBER_FOR_MEMBER: signedIn(({ world, account, params }) => {
      const caller = params.number('callMember') ?? writerOf(world, account, params.number('messageId'));
      const conversation = findConversation(world, caller, account);
      if (!conversation) throw new HttpError(404, 'No such student');
      if (params.flag('refresh')) conversation.numberChanges += 1;

      const { facts, enquiry } = conversation;
      const { name, phone, imageUrl } = enquiry.student;
      const isBlocked = facts.isAccountTemporarilyBlocked || facts.isAccountPermanentlyBlocked;
      return {
        virtualNumber: isBlocked || facts.isInternationalNumber ? '' : maskedNumberOf(conversation),
        callByNumber: account.mobileNumber,
        pin: facts.pin,
        studentName: name,
        coinsForCallConnect: facts.coinsForCallConnect,
        showDataCall: facts.showDataCall,
        showActualNumber: facts.showActualNumber,
        ...(facts.showActualNumber && {
          actualNumber: phone,
          whatsappUrl: `whatsapp://send?phone=91${phone}`,
        }),
        isInternationalContactNumber: facts.isInternationalNumber,
        isAccountTemporarilyBlocked: isBlocked,
        toMemberPhotoURL: imageUrl.startsWith('#') ? undefined : imageUrl,
      };
    }),
  }),
};
