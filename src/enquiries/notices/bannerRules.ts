import type { WarningBarsReply } from '../api';

export type BannerName =
  | 'premium'
  | 'newerPremium'
  | 'planExpired'
  | 'planExpiring'
  | 'coinsLow'
  | 'demosOff'
  | 'certification'
  | 'adCredits';

/** The premium prompt and at most one warning, for the All list. */
export function classicBannersOf(bars: WarningBarsReply = {}, isTransactionTutor?: boolean) {
  const isPrompted = !isTransactionTutor && bars.isNewSubscriptionForCompany && !bars.isPlanExpired;
  return shown(isPrompted && 'premium', warningOf(bars));
}

type NewerFacts = {
  bars?: WarningBarsReply;
  /** Null only where the server has said that there is none. */
  MembershipType?: string | null;
  demoAvailabilityStatus?: boolean;
  isTransactionTutor?: boolean;
  isNewTab: boolean;
};

/** The same for the newer dashboard, where only the New tab warns. */
export function newerBannersOf({ bars = {}, MembershipType, ...facts }: NewerFacts) {
  const isPrompted = MembershipType === null && !bars.isPlanExpired && bars.isNewSubscriptionForV2 !== false;
  const warning = warningOf(bars, facts.demoAvailabilityStatus === false && MembershipType !== null);
  const isWarned = facts.isNewTab && (warning !== 'demosOff' || facts.isTransactionTutor);
  return shown(isPrompted && 'newerPremium', isWarned && warning);
}

function warningOf(bars: WarningBarsReply, areDemosOff = false): BannerName | undefined {
  if (bars.isPlanExpired) return 'planExpired';
  if (bars.isPlanAboutToExpire21days) return 'planExpiring';
  if (bars.isCoinsRenewal) return 'coinsLow';
  if (areDemosOff) return 'demosOff';
  if (bars.isCertificateRenewal) return 'certification';
  return bars.isBuyAdCredits ? 'adCredits' : undefined;
}

const shown = (...names: (BannerName | false | undefined)[]) => names.flatMap((name) => name || []);
