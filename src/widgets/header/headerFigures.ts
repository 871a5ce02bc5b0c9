import { useWatched, Watched } from '@/platform/common/signal';
import { loadMembership, loadTaughtHours, loadUserDetails } from '@/services/account/api';
import type { MembershipPage, TaughtHoursReply } from '@/services/account/types';
import { inBackground } from '@/services/log';
import { accepted } from '@/services/network/readReply';
import { shareWhileUnderWay } from '@/services/network/shareWhileUnderWay';
import { onSessionChange } from '@/services/session/sessionNumber';
import { StoreActions, store } from '@/services/store/store';
import { keepUser, publishStoredUser } from './headerUser';

type HeaderFigures = {
  membership?: MembershipPage;
  taughtHours?: TaughtHoursReply;
  /** The `planUpdateCount` at which the plan data in the state store was asked for. */
  planVersion?: number;
  /** No request for the plan is under way any more, so whatever is still missing will not come by itself. */
  isPlanSettled?: boolean;
};

// Kept for all headers together, so that one that appears later stands complete at once.
const figures = new Watched<HeaderFigures>({});
let planRequest: Promise<unknown> | undefined;

onSessionChange(() => {
  planRequest = undefined;
  figures.replace({});
});

export function useHeaderFigures() {
  return useWatched(figures);
}

export function showTaughtHours() {
  inBackground(
    loadTaughtHours.recent().then((taughtHours) => figures.change({ taughtHours })),
    'Loading the taught hours',
  );
}

export function showMembership() {
  inBackground(updateMembership(), 'Loading the membership');
}

/** Asks for the membership at once, and so shares the request of the streak badge beside it. */
export function startPlan() {
  inBackground(publishStoredUser(), 'Reading the stored user');
  waitForPlan(Promise.all([updatePlan(), updateMembership()]));
}

export function refreshPlan() {
  waitForPlan(updatePlan().then((isUpdated) => (isUpdated ? updateMembership() : undefined)));
}

/** What kept the plan away has most likely kept the taught hours away too. */
export function retryFigures() {
  startPlan();
  if (!figures.getState().taughtHours) showTaughtHours();
}

function waitForPlan(request: Promise<unknown>) {
  planRequest = request;
  figures.change({ isPlanSettled: false });
  const settle = () => planRequest === request && figures.change({ isPlanSettled: true });
  inBackground(request.finally(settle), 'Loading the plan');
}

async function updateMembership() {
  const membership = await loadMembership.recent();
  figures.change({ membership });
}

const planUpdateCount = () => store.getState().filter.planUpdateCount;

const updatePlan = shareWhileUnderWay(async () => {
  const planVersion = planUpdateCount();
  const reply = await loadUserDetails.recent();
  // A slow answer from before coins were spent must not bring the old balance back.
  if (!accepted(reply) || planVersion < (figures.getState().planVersion ?? 0)) return false;

  const isAfterChange = planVersion !== figures.getState().planVersion;
  store.dispatch(StoreActions.updatePlanData(reply));
  figures.change({ planVersion });
  keepUser(reply, isAfterChange);
  return true;
}, planUpdateCount);
