import { clock } from '@/services/clock';
import type { Id } from '@/services/navigation/routes';
import { jsonText, record, required, text, textOrNumber } from '@/services/network/fields';
import { StorageUtils } from '@/services/storage/StorageUtils';

/** The `customData` of a call's push message. */
export const readCallMessage = jsonText(
  record({
    messageType: text,
    messageId: required(textOrNumber),
    instantCallId: textOrNumber,
    member: textOrNumber,
    notificationTitle: text,
    memberPhotoURL: text,
    category: text,
    classPreference: text,
    locationString: text,
  }),
);

export const isSameCall = (one: Id | undefined, other: Id | undefined) =>
  one !== undefined && String(one) === String(other);

/** Longer than a call rings, so that an answer in its last second counts. An iPhone goes on showing it for days. */
const PATIENCE = 120_000;

/** The one that rings or is being answered. */
export async function liveCall() {
  const call = await StorageUtils.getCallSessionDetails();
  return call && Math.abs(clock.byPhone() - (call.rangAt ?? 0)) < PATIENCE ? call : undefined;
}

const CALLS_REMEMBERED = 20;

/** Settles with whether this is the first that the phone hears of it. */
export async function hearOfCall(messageId: Id) {
  let isFirst = false;
  await StorageUtils.updateCallsHeardOf((ids = []) => {
    isFirst = !ids.includes(String(messageId));
    return isFirst ? [...ids, String(messageId)].slice(-CALLS_REMEMBERED) : ids;
  });
  return isFirst;
}

/** Another call may have been stored meanwhile, and stays. Settles with whether this one was the stored one. */
export async function forgetCall(messageId: Id | undefined) {
  let wasStored = false;
  await StorageUtils.updateCallSessionDetails((stored) => {
    wasStored = isSameCall(stored?.messageId, messageId);
    return wasStored ? null : stored;
  });
  return wasStored;
}
