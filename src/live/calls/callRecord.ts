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

/** Another call may have been stored meanwhile, and stays. Settles with whether this one was the stored one. */
export async function forgetCall(messageId: Id | undefined) {
  let wasStored = false;
  await StorageUtils.updateCallSessionDetails((stored) => {
    wasStored = isSameCall(stored?.messageId, messageId);
    return wasStored ? null : stored;
  });
  return wasStored;
}
