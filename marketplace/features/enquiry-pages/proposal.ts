import type { BookingPricingPlan, ProposalDetails } from '@/enquiry-detail/api';
import type { ServerReply } from '@/services/network/readReply';
import type { Params } from '../../core/params';
import { type FeeRequest, isInTouch, nth, requestFee, studentFor, type Viewing } from '../../tables';
import { addMessage } from '../chat';

const PRICINGS: { pricingType: FeeRequest['pricing']; plans: ReturnType<typeof plan>[] }[] = [
  { pricingType: 'PER_MONTH', plans: [plan(11, 12, 4000, 0)] },
  { pricingType: 'PER_COURSE', plans: [plan(21, 120, 125_000, 0)] },
  { pricingType: 'PER_HOUR', plans: [plan(31, 4, 2000, 0), plan(32, 12, 6000, 5), plan(33, 24, 12_000, 10)] },
];

function plan(pricingId: number, classes: number, fee: number, discountPercentage: number) {
  return {
    pricingId,
    packageId: pricingId + 100,
    withOutDiscountAmount: fee,
    withDiscountAmount: (fee * (100 - discountPercentage)) / 100,
    discountPercentage,
    numberOfClasses: classes,
    numberOfHours: classes,
  } satisfies BookingPricingPlan;
}

export function proposalFor({ account, enquiry }: Viewing): ProposalDetails {
  const { pricingType, plans } = nth(PRICINGS, enquiry.enqId);
  return {
    needDetailsMap: { Category: enquiry.topic.topicName, 'Class Location': enquiry.classLocPref },
    pricingType,
    bookingPricingPlansList: plans,
    course2Id: enquiry.topic.topicId + 8000,
    providerId: account.memberId,
  };
}

/** The fee is the plan's own, whatever `rate` says. */
export function sendProposal({ world, enquiry }: Viewing, params: Params): ServerReply {
  if (!isInTouch(enquiry)) return { success: false, message: 'Please contact the student first.' };
  const { pricingType, plans } = nth(PRICINGS, enquiry.enqId);
  const chosen = plans.find((each) => each.pricingId === params.number('pricingId'));
  const discount = params.number('discount', 0);
  if (!chosen || discount < 0 || discount >= chosen.withDiscountAmount) {
    return { success: false, message: 'This fee cannot be requested.' };
  }
  requestFee(world, studentFor(world, enquiry), {
    pricing: pricingType,
    hours: chosen.numberOfHours,
    amount: chosen.withDiscountAmount,
    discount,
  });
  addMessage(world, enquiry, {
    type: 'PAYMENT_LINK',
    messageInfo: `Course fee for ${enquiry.topic.topicName}`,
    currencyCode: 'INR',
    amount: chosen.withDiscountAmount - discount,
  });
  return { success: true };
}
