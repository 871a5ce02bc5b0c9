import { inBackground } from '@/services/log';
import { doneIfAccepted, doneUnlessRefused } from '@/services/network/changes';
import { flag, record, type ValueOf } from '@/services/network/fields';
import { RequestError } from '@/services/network/RequestError';
import { serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';
import { StorageUtils } from '@/services/storage/StorageUtils';

export type NotificationPreference = ValueOf<typeof readPreference>;
export type NotificationKind = keyof NotificationPreference;

export const KIND_LABELS = { message: 'Messages', enquiry: 'Enquiries', qna: 'Q&A' };

const readPreference = record({ message: flag, enquiry: flag, qna: flag });

export const server = requestsOf({
  GET_NOTIFICATION_PREFERENCE: readPreference,
  UPDATE_NOTIFICATION_PREFERENCE: serverReply,
  UPDATEPASSWORD: serverReply,
});

/** What the server said last, for the next visit's start. */
export const loadStoredPreference = async () => readPreference(await StorageUtils.getPreference());

export async function loadPreference() {
  const preference = await server.get('GET_NOTIFICATION_PREFERENCE');
  if (kindsOf(preference).length === 0) throw new RequestError('unusable', 'The reply holds no preference');
  inBackground(StorageUtils.savePreference(preference), 'Storing the notification preferences');
  return preference;
}

/** In the order in which the server lists them. */
export const kindsOf = (preference: NotificationPreference) =>
  Object.keys(preference).filter((key): key is NotificationKind => Object.hasOwn(KIND_LABELS, key));

/** The request carries no value: the server turns over whatever it holds, and another phone may have done so. */
export async function turnTo(isOn: boolean, type: NotificationKind) {
  const { [type]: isOnNow = false } = await loadPreference();
  if (isOnNow === isOn) return;
  doneUnlessRefused(await server.post('UPDATE_NOTIFICATION_PREFERENCE', { type }));
  // Where the page was left meanwhile, no load follows.
  const storing = StorageUtils.updatePreference((before) => ({ ...before, [type]: isOn }));
  inBackground(storing, 'Storing a notification preference');
}

export const changePassword = async (password: string, repasswd: string) =>
  doneIfAccepted(await server.post('UPDATEPASSWORD', { oldPasswd: '', password, repasswd }));
