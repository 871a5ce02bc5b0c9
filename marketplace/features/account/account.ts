import type { ServerUser, UserDetailsReply } from '@/services/account/types';
import { type Feature, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { planButtonText, profileOf } from '../../tables';
import { type Account, defineAccountFields } from '../../world/accounts';
import type { World } from '../../world/world';
import { TRAINING_COURSE_ID } from '../partnership/training';
import { finishStep } from '../sign-up/steps';
import { surveyFormIdOf } from './survey';

const WEB_STEPS = ['GST_INFO', 'LEGAL_NAME', 'LEADS_INFO', 'CONFIRM_EMAIL_PHONE'];

const history = defineAccountFields({ loginHistory: [] as number[] });

export const account: Feature = {
  endpoints: handlers({
    GET_USER_DETAILS: signedIn(({ world, account }) => userDetails(world, account)),

    CREATE_LOG_IN_HISTORY: signedIn(({ world, account }) => {
      history(account).loginHistory.push(world.clock.now());
      return { success: true };
    }),

    GET_AUTO_LOG_IN_TOKEN: signedIn(({ world, account }) => ({
      _lt: world.sessions.issueLoginToken(account),
    })),
  }),

  pageActions: [
    {
      label: 'Finish this step',
      isOffered: ({ account }) => WEB_STEPS.includes(account.nextStep),
      run: ({ world, account }) => {
        finishStep(world, account, account.nextStep);
        return 'Your details are saved.';
      },
    },
    {
      label: 'Complete my profile',
      isOffered: ({ account }) => account.memberEnabled && account.completeProfileUrl !== '',
      run: ({ account }) => {
        Object.assign(account, { profileStatus: 'ACTIVE', nextStep: 'DASHBOARD', completeProfileUrl: '' });
        return 'Your profile is complete.';
      },
    },
  ],
};

export function userDetails(world: World, account: Account): UserDetailsReply {
  return {
    success: true,
    user: userRecord(world, account),
    nextStep: account.nextStep,
    showNPSForm: account.showNPSForm,
    npsFormId: account.showNPSForm ? surveyFormIdOf(account) : undefined,
    isTransactionTutor: account.isTransactionTutor,
    showGetStarted: account.showGetStarted,
    tutorType: account.tutorType,
    needRenewForCertification: account.needRenewForCertification,
    paymentPlanType: account.paymentPlanType,
    toShowNewDashboard2: account.toShowNewDashboard2,
    buttonText: planButtonText(world, account),
    buttonLink: account.buttonLink,
    coins: account.coins,
    newTutorPartnerCourseId: TRAINING_COURSE_ID,
    toShowAppReviewPopUp: account.toShowAppReviewPopUp,
    appReviewed: account.appReviewed,
    isNoThanks: account.isNoThanks,
    remindMeLaterDate: account.remindMeLaterDate ?? undefined,
    enableGoogleChat: account.enableGoogleChat,
    activateChat: account.activateChat,
  };
}

export function userRecord(world: World, account: Account): ServerUser {
  return {
    userid: account.memberId,
    contactId: account.memberId + 20_000,
    providerId: account.memberId + 30_000,
    firstName: account.firstName,
    email: account.email,
    mobileNumber: account.mobileNumber,
    countryId: account.countryId,
    memberPhotoURL: profileOf(world, account).photo?.url ?? `${world.origin}/assets/new-ui/member.svg`,
    profileStatus: account.profileStatus,
    completeProfileUrl: account.completeProfileUrl || undefined,
    showTempPwd: account.showTempPwd,
    memberType: account.memberType,
    memberEnabled: account.memberEnabled,
    publicUrl: `/tutors/${account.memberId}`,
    missedCallNo: '08000012345',
    isTransactionTutor: account.isTransactionTutor,
    tutorType: account.tutorType,
    showCoins: account.showCoins,
  };
}
