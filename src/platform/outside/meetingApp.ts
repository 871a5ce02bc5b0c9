import { Linking } from 'react-native';
import { untilInFront } from '../common/untilInFront';
import { onAppStateChange } from '../lifecycle';

export type Meeting = {
  /** It may hold a token: never log it. */
  link: string;
  /** The meeting's number or the room's code. */
  name: string;
  userName: string;
  /** What the maker's SDK asks of an app. A link needs none, and must not carry it. */
  sdkToken?: string;
};

export type MeetingEnd = { error?: string };
export type SetUpFailure = 'NETWORK_ERROR' | 'INSUFFICIENT_STORAGE' | 'OTHER';

/** A phone always is: without the meeting app, its browser takes the link. `waiting` is for `getIsAutoLaunch`. */
export const isReadyForMeetings = async (_waiting: string): Promise<boolean> => true;

export const setUpMeetings = async (): Promise<SetUpFailure | undefined> => undefined;

/** Resolves once the meeting is up. The meeting app tells nothing, so it has ended when the provider is back. */
export async function openMeeting({ link }: Meeting, onEnd: (end: MeetingEnd) => void): Promise<void> {
  // A student may accept a call while the provider looks at something else.
  await untilInFront();
  let hasLeft = false;
  const stopWatching = onAppStateChange((state) => {
    if (state === 'background') hasLeft = true;
    if (state !== 'active' || !hasLeft) return;
    stopWatching();
    onEnd({});
  });
  try {
    await Linking.openURL(link);
  } catch {
    stopWatching();
    // The phone's own error quotes the link.
    throw new Error('No app on this phone opens the meeting');
  }
}
