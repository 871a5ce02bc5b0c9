import {
  isAnswered,
  planDaysLeftOf,
  priceOf,
  responder,
  reviewsNeededFor,
  termsOf,
  type Viewing,
} from '../../tables';
import { HOUR } from '../../world/clock';
import { isHeldAtGate } from '../profile/progress';

export const ID_PAGE = '/newProvider/addIdentityDocument';
export const EMAIL_PAGE = '/newProvider/emailVerification';
export const ATTRIBUTES_PAGE = '/branch/topicDetails';
export const REVIEWS_PAGE = '/invitation/newInvitation';

/** By `buttonType`: why the provider cannot respond, and the web page that helps. */
const OBSTACLES: Record<string, { buttonMessage: string; buttonUrl?: string }> = {
  NEED_CLOSED: { buttonMessage: 'This enquiry has been closed by the student.' },
  UPGRADE: { buttonMessage: 'Upgrade to a Premium Membership to contact this Student.' },
  BUYMORECOINS: { buttonMessage: 'You do not have enough coins to contact this Student.' },
  ID_VERIFY: { buttonMessage: 'Please upload your identity document first.', buttonUrl: ID_PAGE },
  EMAIL_VERIFY: { buttonMessage: 'Please verify your email address first.', buttonUrl: EMAIL_PAGE },
  MISSING_ATTRIBUTES: { buttonMessage: 'Complete your teaching details', buttonUrl: ATTRIBUTES_PAGE },
  PHONE_VERIFY: { buttonMessage: 'Please verify your phone number before you contact a Student.' },
  PENDING_APPROVAL: { buttonMessage: 'Your profile is still being reviewed.' },
  REVIEW: { buttonMessage: 'You can respond once this enquiry is an hour old.', buttonUrl: REVIEWS_PAGE },
  MIGRATE_TUTOR_MESSAGE: { buttonMessage: 'Please migrate to a Tutor Partner account first.' },
  UPGRADE_TO_REPLY: { buttonMessage: 'Upgrade your membership to reply to this Student.' },
  CITY_MATCH: { buttonMessage: 'This Student is looking for a Tutor in another city.' },
  GENDER_MATCH: { buttonMessage: 'This Student has asked for a Tutor of another gender.' },
  CATEGORY_MATCH: { buttonMessage: 'Add this category to your profile to contact this Student.' },
  NOT_ELIGIBLE_FOR_MANUALLY_APPLIED: { buttonMessage: 'This enquiry takes automatic responses only.' },
};

/** The one thing that this provider can do next with this enquiry. Only an obstacle has a message. */
export function nextActionOf(viewing: Viewing): {
  buttonType: string;
  buttonMessage?: string;
  buttonUrl?: string;
} {
  const buttonType = buttonTypeOf(viewing);
  return { buttonType, ...OBSTACLES[buttonType] };
}

/** Why a response is not taken now; nothing when it is. */
export function refusalOf(viewing: Viewing): string | undefined {
  const { account, enquiry } = viewing;
  if (account.isAccountDeactivated) return 'Your account has been deactivated. You cannot contact students.';
  if (isAnswered(enquiry)) return 'You have already responded to this enquiry.';
  if (enquiry.isArchived) return 'This enquiry is archived.';
  const unverified = account.isEmailVerified ? undefined : OBSTACLES.EMAIL_VERIFY;
  return nextActionOf(viewing).buttonMessage ?? unverified?.buttonMessage;
}

function buttonTypeOf({ world, account, enquiry }: Viewing): string {
  if (enquiry.status === 'HIRED') return '';
  if (enquiry.isClosed) return 'NEED_CLOSED';
  if (isAnswered(enquiry)) return account.isTransactionTutor ? 'SCHEDULE_DEMO' : '';

  const obstacle = termsOf(world, enquiry).obstacle || responder(account).obstacle;
  if (obstacle) return obstacle;
  // The gate, which opens from "Contact", asks for the address itself.
  if (!account.isEmailVerified && !isHeldAtGate(world, account)) return 'EMAIL_VERIFY';
  if (!account.isPhoneVerified) return 'PHONE_VERIFY';
  if (!enquiry.isFree && planDaysLeftOf(world, account) === 0) return 'UPGRADE';
  if (account.coins < priceOf(enquiry)) return 'BUYMORECOINS';
  if (reviewsNeededFor({ world, account, enquiry }) > 0 && world.clock.now() < enquiry.createdAt + HOUR)
    return 'REVIEW';
  return enquiry.isInbound || enquiry.isJob ? 'CONTACT' : 'APPLY';
}
