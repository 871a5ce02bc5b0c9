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
  memberPhotoURL?: string | null;
  /** The provider's answer, once given. */
  callStatus?: 'ACCEPTED' | 'DECLINED';
};
