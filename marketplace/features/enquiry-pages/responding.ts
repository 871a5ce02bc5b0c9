import type { Sent } from '../../core/handlers';
import type { Params } from '../../core/params';
import {
  bidRangeOf,
  moveToContacted,
  priceOf,
  responder,
  STUDENT_NAME,
  shownPhoneNumber,
  spendCoins,
  termsOf,
  type Viewing,
} from '../../tables';
import { addMessage, conversationOf, maskedNumberOf } from '../chat';
import { refusalOf } from './nextAction';
import { transactor } from './transactionTerms';

const refuse = (reason: string) => ({ success: false, message: [reason] });

/** A response with a message, or a bid to send one later. A refusal changes nothing. */
export function respond(viewing: Viewing, params: Params): Sent<'NEED_APPLY'> {
  const { world, account, enquiry } = viewing;
  const message = params.text('messageText').trim();
  const refusal = refusalOf(viewing) ?? (message ? undefined : 'Please write a message to the student.');
  if (refusal) return refuse(refusal);

  if (params.flag('isContactLater')) {
    const bid = params.number('bidCoins', 0);
    const { minBidCoins, maxBidCoins } = bidRangeOf(enquiry);
    if (bid < minBidCoins || bid > maxBidCoins) {
      return refuse(`Your price must be between ${minBidCoins} and ${maxBidCoins} coins.`);
    }
    termsOf(world, enquiry).bidCoins = bid;
  } else {
    charge(viewing);
    addMessage(world, enquiry, { messageInfo: message });
  }

  if (params.flag('savePreviouseMessage')) {
    responder(account).savedMessage = message.replaceAll(enquiry.student.name, STUDENT_NAME);
  }
  if (params.flag('enableOneClickToggle')) transactor(account).userActivatedOneClick = true;
  const phoneNumber = account.isTransactionTutor
    ? maskedNumberOf(conversationOf(world, enquiry))
    : shownPhoneNumber(enquiry);
  return { success: true, phoneNumber };
}

export function contactWithoutMessage(viewing: Viewing): Sent<'NEED_APPLY'> {
  const refusal = refusalOf(viewing);
  if (refusal) return refuse(refusal);
  charge(viewing);
  return { success: true };
}

function charge({ world, account, enquiry }: Viewing) {
  spendCoins(world, account, priceOf(enquiry), 'RESPONSE');
  moveToContacted(enquiry);
  termsOf(world, enquiry).contactedAt = world.clock.now();
}
