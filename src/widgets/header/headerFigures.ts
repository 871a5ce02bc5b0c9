import { useWatched, Watched } from '@/platform/common/signal';
import { loadMembership, loadTaughtHours, loadUserDetails } from '@/services/account/api';
import { patchUser, storeProviderFlags } from '@/services/account/storedAccount';
import type { MembershipPage, TaughtHoursReply, UserDetailsReply } from '@/services/account/types';
import { inBackground } from '@/services/log';
import { accepted } from '@/services/network/readReply';
import { newsCount } from '@/services/news';
import { onSessionChange } from '@/services/session/sessionNumber';
import { StoreActions, store } from '@/services/store/store';

type HeaderFigures = {
  membership?: MembershipPage;
  taughtHours?: TaughtHoursReply;
  /** Nothing is under way, so whatever is still missing will not come by itself. */
  hasSettled?: boolean;
};

// Kept for all headers together, so that one that appears later stands complete at once.
const figures = new Watched<HeaderFigures>({});
let loads = 0;
let knownNews = 0;

onSessionChange(() => {
  loads += 1;
  figures.replace({});
});

export const useHeaderFigures = () => useWatched(figures);

/**
 * Loads what the headers show; the plan goes into the state store. Headers that ask together share the requests,
 * and only the newest load counts: a slow answer must not bring back coins that have been spent since.
 */
export function loadFigures() {
  const mine = ++loads;
  knownNews = newsCount();
  const isNewest = () => mine === loads;
  figures.change({ hasSettled: false });
  const requests = [
    loadUserDetails.recent().then((reply) => isNewest() && keepPlan(reply)),
    loadMembership.recent().then((membership) => isNewest() && figures.change({ membership })),
    loadTaughtHours.recent().then((taughtHours) => isNewest() && figures.change({ taughtHours })),
  ];
  for (const request of requests) inBackground(request, "Loading the header's figures");
  void Promise.allSettled(requests).then(() => isNewest() && figures.change({ hasSettled: true }));
}

/** Each tab has a header of its own, and the first to be seen loads for all. */
export const followNews = () => knownNews === newsCount() || loadFigures();

function keepPlan(reply: UserDetailsReply) {
  if (!accepted(reply)) return;
  store.dispatch(StoreActions.updatePlanData(reply));
  const { user, paymentPlanType, needRenewForCertification } = reply;
  const changes = user && {
    firstName: user.firstName,
    memberPhotoURL: user.memberPhotoURL,
    profileStatus: user.profileStatus,
    isRetailPlan: paymentPlanType === 'RETAIL',
    needRenewForCertification,
  };
  inBackground(Promise.all([storeProviderFlags(reply), changes && patchUser(changes)]), 'Storing the user');
}
