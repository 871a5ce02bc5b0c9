import { useEffect } from 'react';
import { useWatched, Watched } from '@/platform/common/signal';
import { loadMembership, loadTaughtHours, loadUserDetails } from '@/services/account/api';
import { patchUser, storeProviderFlags } from '@/services/account/storedAccount';
import type { MembershipPage, TaughtHoursReply, UserDetailsReply } from '@/services/account/types';
import { inBackground } from '@/services/log';
import { accepted } from '@/services/network/readReply';
import { newsCount, useNews, useRetries } from '@/services/news';
import { onSessionChange } from '@/services/session/sessionNumber';
import { StoreActions, store } from '@/services/store/store';

type HeaderFigures = {
  membership?: MembershipPage;
  taughtHours?: TaughtHoursReply;
  /** Nothing is under way, so whatever is still missing will not come by itself. */
  hasSettled?: boolean;
  answers?: number;
};

// Kept for all headers together, so that one that appears later stands complete at once.
const figures = new Watched<HeaderFigures>({});
let loads = 0;

onSessionChange(() => {
  loads += 1;
  figures.replace({});
});

export const useHeaderFigures = () => useWatched(figures);

/**
 * Loads what the headers show; the plan goes into the state store. Headers that ask together share the requests,
 * and only the newest load counts: a slow answer must not bring back coins that have been spent since.
 */
async function load() {
  const mine = ++loads;
  const answers = newsCount();
  const isNewest = () => mine === loads;
  figures.change({ hasSettled: false });
  const requests = [
    loadUserDetails.recent().then((reply) => isNewest() && keepPlan(reply)),
    loadMembership.recent().then((membership) => isNewest() && figures.change({ membership })),
    loadTaughtHours.recent().then((taughtHours) => isNewest() && figures.change({ taughtHours })),
  ];
  void Promise.allSettled(requests).then(() => isNewest() && figures.change({ hasSettled: true }));
  await Promise.all(requests);
  if (isNewest()) figures.change({ answers });
  return isNewest();
}

export const loadFigures = () => inBackground(load(), "Loading the header's figures");

/** Each tab has a header of its own, and the one that is seen loads for all. */
export function useFreshFigures() {
  useEffect(loadFigures, []);
  useNews(useRetries({ answers: useHeaderFigures().answers, catchUp: load }), 'account news');
}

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
