import { refreshUser } from '../account/refreshUser';
import type { LoginReply, UserDetailsReply } from '../account/types';
import { isEmpty } from '../isEmpty';
import { inBackground, logFailure } from '../log';
import { failedWith } from '../network/RequestError';
import { SOMETHING_WENT_WRONG, showSnackBarMessage } from '../snackBar';
import { StorageUtils } from '../storage/StorageUtils';
import { DESTINATION, type Destination, destinationOf, WEB_STEP } from './DESTINATION';
import { NavigationService, navigate } from './NavigationService';

const HOME = DESTINATION.DASHBOARD;

type AccountReply = UserDetailsReply | LoginReply;

const SIGNED_IN_STEPS = [
  'DASHBOARD',
  'ACTIVE',
  'PENDING_APPROVAL',
  'NPS',
  'THANKYOU_FEEDBACK',
  'CHANGE_PASSWORD',
];

/** The `DESTINATION` code of the first screen for a signed-in provider. */
export function firstStepOf({ user, nextStep, showNPSForm }: AccountReply): string | undefined {
  if (!isEmpty(user?.completeProfileUrl)) return user?.memberEnabled ? user.profileStatus : 'PROFILE_CLOSED';
  const step = showNPSForm === true ? 'NPS' : nextStep;
  // A member who is not enabled may finish signing up, but never gets into the app.
  return user?.memberEnabled === false && leadsIntoApp(step) ? 'PROFILE_CLOSED' : step;
}

/** Whether the step opens the dashboard, or a screen that leads on to it unchecked. */
export function leadsIntoApp(step: string | undefined) {
  return SIGNED_IN_STEPS.includes(step ?? '');
}

/** Opens the first screen of a session, alone in its stack so that Back leads nowhere else. */
export function openFirstScreen(route: Destination, reply: AccountReply) {
  if (route === HOME) {
    NavigationService.openAlone(route, { toShowNewDashboard2: reply.toShowNewDashboard2 });
  } else if (route === 'NpsPage') NavigationService.openAlone(route, { data: reply });
  else NavigationService.openAlone(route === WEB_STEP ? 'AuthLoadingScreen' : route);
}

type StepOptions = {
  /** The step's screen stands alone, with no way back to this one. */
  replace?: boolean;
};

/** Goes to the server's next step, on whichever stack. For an unknown code it stays, and says so. */
export async function goToStep(code: string | undefined, { replace }: StepOptions = {}) {
  const route = destinationOf(code);
  if (!route) {
    showSnackBarMessage('', SOMETHING_WENT_WRONG);
    return;
  }
  // Which home opens depends on the user.
  if (route === HOME && !NavigationService.isHomeOpen() && !(await refreshUserOrStartAnew())) return;
  inBackground(StorageUtils.setActiveStep(code), 'Storing the step');
  // The loading screen opens the web site, and decides anew when it closes.
  if (route === WEB_STEP) NavigationService.openAlone('AuthLoadingScreen');
  else if (replace) NavigationService.openAlone(route);
  else navigate(route);
}

/**
 * At the end of a step, which is not done again because this answer is lost. Then the loading screen asks once more, and
 * finds out what comes next: the answer here is false.
 */
export async function refreshUserOrStartAnew() {
  try {
    await refreshUser();
    return true;
  } catch (error) {
    if (failedWith(error, 'sessionEnded')) throw error;
    logFailure('Refreshing the user failed', error);
    NavigationService.openAlone('AuthLoadingScreen');
    return false;
  }
}
