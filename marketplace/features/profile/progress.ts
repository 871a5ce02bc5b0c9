import { isAccepted, platformUnitsOf, profileOf, progressOf } from '../../tables';
import { type Account, defineAccountFields } from '../../world/accounts';
import type { World } from '../../world/world';
import { trainingStatusOf } from '../partnership/bookings';

export const REVIEWS_FOR_PARTNERSHIP = 5;

const gated = defineAccountFields(
  /** Must pass the contact gate. */
  { isV2RetentionMember: false },
  { gated: { isV2RetentionMember: true } },
);

/** The five steps of the contact gate. The e-mail address travels beside this record. */
export function gateStepsOf(world: World, account: Account) {
  const { photo, identity, lessons } = profileOf(world, account);
  const steps = {
    isPhotoUploaded: isAccepted(photo),
    idVerified: isAccepted(identity),
    coinsVideoWatched: lessons.hasWatchedVideo,
    learnHowTogetPayingStudents: lessons.hasReadTips,
  };
  return {
    ...steps,
    isV2RetentionMember: gated(account).isV2RetentionMember,
    isV2StepsCompleted: account.isEmailVerified && Object.values(steps).every(Boolean),
  };
}

export function isHeldAtGate(world: World, account: Account) {
  const { isV2RetentionMember, isV2StepsCompleted } = gateStepsOf(world, account);
  return isV2RetentionMember && !isV2StepsCompleted;
}

/** The seven items that make a Tutor Partner. */
export function checklistOf(world: World, account: Account) {
  const profile = profileOf(world, account);
  const training = trainingStatusOf(world, account);
  const progressPercent = progressOf(platformUnitsOf(world, account)).progress;
  const items = {
    profilePhotoUploaded: isAccepted(profile.photo),
    identityDocumentUploaded: isAccepted(profile.identity),
    profileTagline: profile.tagline,
    emailVerification: account.isEmailVerified,
    noAdditionalClasses: profile.teachesNothingElse,
  };
  const done = [
    ...Object.values(items),
    profile.positiveReviews >= REVIEWS_FOR_PARTNERSHIP,
    progressPercent === 100 || training === 'ATTENDED',
  ];
  return {
    ...items,
    reviewCount: profile.positiveReviews,
    progressPercent,
    trainingStatus: { name: training },
    totalCount: done.filter(Boolean).length,
  };
}
