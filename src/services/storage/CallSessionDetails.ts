import type { Id } from '../navigation/routes';

/** An incoming call, stored so that it outlasts the start of the app. */
export type CallSessionDetails = {
  messageType?: string;
  messageId: Id;
  instantCallId?: Id | null;
  /** The caller's member id. */
  member: Id;
  /** The caller's name. */
  notificationTitle?: string;
  memberPhotoURL?: string;
  category?: string;
  classPreference?: string;
  locationString?: string;
  /** When the push service took the ring, in whatever unit it counts. An iPhone may not be told. */
  sentAt?: number | string;
  /** When the ring came, by the phone's clock. */
  rangAt?: number;
  /** The provider's answer, once given. */
  callStatus?: 'ACCEPTED' | 'DECLINED';
};
