import { TUTOR_TYPE } from '@/services/account/constants';
import type { UserDetailsReply } from '@/services/account/types';
import { webPagePaths } from '@/services/network/endpointPaths';
import { capitalizeWord } from '@/services/textFormats';

const MOST_COINS_HIDDEN = 49;

type PlanLook =
  | { kind: 'freeTutor' }
  | { kind: 'coins'; coins: number; label: string }
  | { kind: 'buyCoins' }
  | { kind: 'label'; label: string };

type PlanStep =
  | { webPage: string }
  | { route: 'BuyMoreCoinsPage'; params?: { isCoinsPage: true } }
  | { route: 'UpgradePlanPage'; params: { planType: 'UPGRADE' | 'RENEW'; headerTitle: string } }
  | { route: 'MyMembershipPage'; params?: undefined };

/** What the coins button shows. */
export function planLookOf({ tutorType, buttonText, coins = 0 }: UserDetailsReply): PlanLook {
  if (tutorType === TUTOR_TYPE.FREE_TUTOR) return { kind: 'freeTutor' };

  const label = capitalizeWord(buttonText) || 'UPGRADE';
  if (buttonText !== 'UPGRADE' && coins > MOST_COINS_HIDDEN) {
    return { kind: 'coins', coins, label };
  }
  return buttonText === 'BUY COINS' ? { kind: 'buyCoins' } : { kind: 'label', label };
}

/** Where the coins button leads. */
export function planStepOf(plan: UserDetailsReply, isIos: boolean): PlanStep {
  const { tutorType, paymentPlanType, buttonText, buttonLink } = plan;
  if (tutorType === TUTOR_TYPE.FREE_TUTOR) return { route: 'BuyMoreCoinsPage' };
  if (paymentPlanType !== 'RETAIL') {
    return { webPage: buttonLink ? `/${buttonLink}` : webPagePaths.DEFAULT_PAYMENT_PAGE };
  }
  if (buttonText === 'BUY COINS') return { route: 'BuyMoreCoinsPage', params: { isCoinsPage: true } };
  if (buttonText === 'UPGRADE') {
    return { route: 'UpgradePlanPage', params: { planType: 'UPGRADE', headerTitle: 'Upgrade Plan' } };
  }
  if (buttonText === 'RENEW' && !isIos) {
    return { route: 'UpgradePlanPage', params: { planType: 'RENEW', headerTitle: 'Renew Plan' } };
  }
  return { route: 'MyMembershipPage' };
}
