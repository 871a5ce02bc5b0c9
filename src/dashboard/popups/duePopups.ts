import { isAndroid } from '@/platform/device';
import { areNotificationsEnabled } from '@/platform/messages/notifications';
import { loadUserDetails } from '@/services/account/api';
import { clock } from '@/services/clock';
import { DateUtils } from '@/services/dates/DateUtils';
import { inBackground } from '@/services/log';
import { accepted } from '@/services/network/readReply';
import { tellAccountNews } from '@/services/news';
import { sessionNumber } from '@/services/session/sessionNumber';
import { StorageUtils } from '@/services/storage/StorageUtils';
import {
  type Interstitial,
  loadDailyBonus,
  loadInterstitial,
  loadMissingInformation,
  type MissingInformationReply,
} from './api';

export type Popup =
  | { kind: 'interstitial'; data: Interstitial }
  | { kind: 'missingInformation'; data: MissingInformationReply }
  | { kind: 'coins' | 'appRating' | 'notifications' };

type Show = (popup: Popup) => void;

const DAY = 86_400_000;
const DAYS_BETWEEN_REMINDERS = 4;

/** Runs whenever home comes to the front: asks for the bonus each time, and for the rest once a day. */
export function onFocusFunction(show: Show) {
  inBackground(askForBonus(show), 'Asking for the daily bonus');
  inBackground(runDailyBatch(show), 'The daily batch');
}

/** Runs once when home opens. */
export async function checkForNotificationSetting(show: Show) {
  const session = sessionNumber();
  const today = DateUtils.getDateWithOutTimeComponent(clock.date());
  const lastCheck = await StorageUtils.getFromDateForNotificationCheck();
  if (session !== sessionNumber()) return;
  await StorageUtils.setFromDateForNotificationCheck(today);

  const days = DateUtils.getDifferenceInDays(DateUtils.getDatefromString(lastCheck ?? null), today);
  if (days < DAYS_BETWEEN_REMINDERS || !isAndroid()) return;
  if (!(await areNotificationsEnabled())) show({ kind: 'notifications' });
}

async function askForBonus(show: Show) {
  if (!accepted(await loadDailyBonus())) return;
  // The header may have read the balance just before the bonus was added.
  tellAccountNews();
  show({ kind: 'coins' });
}

let isClaimingTheDay = false;

async function runDailyBatch(show: Show) {
  if (isClaimingTheDay) return;
  isClaimingTheDay = true;
  try {
    const session = sessionNumber();
    const lastTime = await StorageUtils.getLastFetchTime();
    const now = clock.now();
    if (session !== sessionNumber() || (lastTime && now - Number(lastTime) <= DAY)) return;
    for (const ask of [askForInterstitial, askForAppRating, askForMissingInformation]) {
      inBackground(ask(show), 'Asking for a pop-up');
    }
    await StorageUtils.setLastFetchTime(now);
  } finally {
    isClaimingTheDay = false;
  }
}

async function askForInterstitial(show: Show) {
  const reply = await loadInterstitial();
  const data = reply.interstitialData;
  if (!accepted(reply, 'sucess') || !data) return;
  if (data.mobileImageLink || data.heading || data.description) show({ kind: 'interstitial', data });
}

async function askForAppRating(show: Show) {
  const reply = await loadUserDetails.recent();
  if (accepted(reply) && reply.nextStep !== 'CREATE_CONTACT' && reply.toShowAppReviewPopUp === true) {
    show({ kind: 'appRating' });
  }
}

async function askForMissingInformation(show: Show) {
  const data = await loadMissingInformation();
  if (data.toShowMissingAttributePopUp === true) show({ kind: 'missingInformation', data });
}
