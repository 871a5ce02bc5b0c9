import { type Account, defineAccountFields } from '../../world/accounts';
import type { World } from '../../world/world';
import { finishStep } from '../sign-up/steps';

export const buyer = defineAccountFields(
  {
    /** Rupees, which an order summary spends. */
    accountBalance: 0,
    adCreditsBalance: 0,
    /** In another state than the marketplace, and so taxed as IGST. */
    paysIgst: false,
    /** The limited-time offer runs on every order summary. */
    showTimer: false,
    showProfileImprovementsAddOns: true,
    showDiscountPacks: false,
    showConversionGuaranteeInfo: false,
    showSkipReasonPopup: false,
    skipReasons: [] as { skipReason: string; reasonText: string; pageType: string }[],
  },
  {
    institute: { accountBalance: 300, paysIgst: true, showTimer: true },
    newhome: { adCreditsBalance: 120 },
    popups: { showDiscountPacks: true, showSkipReasonPopup: true },
    applicant: { showConversionGuaranteeInfo: true, showSkipReasonPopup: true },
  },
);

const PAYMENT_STEPS = ['BUY_COINS', 'PAYMENT_ENROLL'];

/** A next step is named only to those who stood at such a step. */
export const leavePaymentStep = (world: World, account: Account) =>
  PAYMENT_STEPS.includes(account.nextStep) ? finishStep(world, account, account.nextStep) : { success: true };
