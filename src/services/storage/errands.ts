import { clock } from '../clock';
import type { Id } from '../navigation/routes';
import { StorageUtils } from './StorageUtils';

// A cheap phone closes the app as soon as another one is in front, and starts it anew on the provider's return. So what
// the other one was opened for is stored first, and whoever waits for the return also asks here. What is paid for, or
// asked of a student, is stored likewise until the server has answered.

const MINUTE = 60_000;

/** How long after the provider left each is still taken up. */
const LASTS = {
  /** A code was sent, and is read in another app. The subject is the number or address. */
  code: 5 * MINUTE,
  /** A photo or a video is taken. The subject says for what. */
  pick: 15 * MINUTE,
  /** A step of sign-up that is done on the web site. */
  webStep: 60 * MINUTE,
  howToVideo: 60 * MINUTE,
  /** The subject is the class's session. */
  trialClass: 180 * MINUTE,
  /** An order that the account's balance pays alone, until its answer comes. The subject is the balance before it. */
  balanceOrder: 24 * 60 * MINUTE,
  /** Payment links whose answer has not come. The subject names them all. */
  paymentLinks: 24 * 60 * MINUTE,
};

type Errand = keyof typeof LASTS;
export type Errands = Partial<Record<Errand, { subject: string; since: number }>>;

export const beginErrand = (errand: Errand, subject: Id = '') =>
  StorageUtils.updateErrands((errands) => ({
    ...errands,
    [errand]: { subject: String(subject), since: clock.byPhone() },
  }));

export const endErrand = (errand: Errand) =>
  StorageUtils.updateErrands((errands) => errands?.[errand] && { ...errands, [errand]: undefined });

/** The subject of an errand that is still under way. */
export const errandUnderWay = async (errand: Errand) => (await recordOfErrand(errand))?.subject;

export async function recordOfErrand(errand: Errand) {
  const record = (await StorageUtils.getErrands())?.[errand];
  return record && Math.abs(clock.byPhone() - record.since) < LASTS[errand] ? record : undefined;
}
