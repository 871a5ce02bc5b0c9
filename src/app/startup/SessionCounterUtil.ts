import { clock } from '@/services/clock';
import { DateUtils } from '@/services/dates/DateUtils';
import { logFailure } from '@/services/log';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { recordLogIn } from '../api';

export const MINUTES_OF_A_BREAK = 30;

let isCreatingLogInHistory = false;

/** Runs at each change of screen. The first one after a break counts as a login. */
export async function createLogInHistory() {
  if (isCreatingLogInHistory) return;
  isCreatingLogInHistory = true;
  try {
    if (!(await StorageUtils.getAccessToken())) return;
    const lastChange = await StorageUtils.getLastLogInHistory();
    await StorageUtils.setLastLogInHistory(new Date(clock.byPhone()));
    if (lastChange && DateUtils.getDifferenceInMinutes(lastChange) > MINUTES_OF_A_BREAK) {
      await recordLogIn();
    }
  } catch (error) {
    logFailure('Recording the login failed', error);
  } finally {
    isCreatingLogInHistory = false;
  }
}

/** Counts the launches of the current week, for the rate-the-app prompt. */
export async function updateAppSessionCount() {
  if (!(await StorageUtils.getFromDateForRateTheAppDialog())) {
    await StorageUtils.setFromDateForRateTheAppDialog(clock.date());
    return;
  }
  if (await StorageUtils.isgreaterThanSevenDays()) {
    await StorageUtils.setFromDateForRateTheAppDialog(clock.date());
    await StorageUtils.setSessionCount(0);
  }
  await StorageUtils.setSessionCount(((await StorageUtils.getSessionCount()) ?? 0) + 1);
}
