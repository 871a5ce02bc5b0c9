import { createSignal } from '@/platform/common/signal';
import {
  isReadyForMeetings,
  type Meeting,
  type MeetingEnd,
  openMeeting,
  type SetUpFailure,
  setUpMeetings,
} from '@/platform/outside/meetingApp';
import { withQuery } from '../network/query';
import { validateUrl } from '../network/SafeLink';
import { settings } from '../settings';
import { generateSignature } from './videoClassToken';

type VideoClassEvent =
  | { type: 'SDK_LOADED' | 'CLASS_STARTED' }
  | { type: 'SDK_FAILED'; errorCode: SetUpFailure }
  | ({ type: 'meetingEnded' } & MeetingEnd);

/** What `getIsAutoLaunch` answers while a call waits. */
const WAITING_CALL = '1';

const events = createSignal<VideoClassEvent>();

/** Classes and calls are held outside the app. Each way of joining resolves once the meeting is up, or rejects. */
export const videoClass = {
  onEvent: events.listen,

  getSDKDownloaded: (liveClassId: string) => isReadyForMeetings(liveClassId),
  getSDKDownloadedForConnectingCall: () => isReadyForMeetings(WAITING_CALL),

  async startDownloadingZoomSDK() {
    const errorCode = await setUpMeetings();
    events.send(errorCode ? { type: 'SDK_FAILED', errorCode } : { type: 'SDK_LOADED' });
  },

  /** An iPhone's first step. The error's message is for the provider. */
  async initialize() {
    if (await setUpMeetings()) throw new Error('The video class could not be prepared.');
  },

  /** For classes and calls alike, on both phones. */
  async joinMeeting(meetingNumber: string | number, userName: string, zakToken: string) {
    const name = String(meetingNumber).replace(/\s/g, '');
    const link = withQuery(addressOf(settings.MEETING_URL, name), { uname: userName, zak: zakToken });
    await join({ link, name, userName, sdkToken: generateSignature() });
  },

  async openZoomUrl(launchUrl: string) {
    const link = validateUrl(launchUrl);
    if (!link) throw new Error('The class has no web address');
    await join({ link, name: new URL(link).pathname, userName: '' });
  },

  async joinRoom(roomCode: string, userName: string) {
    const link = withQuery(addressOf(settings.MEETING_ROOM_URL, roomCode), { name: userName });
    await join({ link, name: roomCode, userName });
  },
};

function addressOf(base: string, name: string) {
  if (!/^[\w-]+$/.test(name)) throw new Error('The meeting has no usable number');
  return `${base}/${name}`;
}

async function join(meeting: Meeting) {
  await openMeeting(meeting, (end) => events.send({ type: 'meetingEnded', ...end }));
  events.send({ type: 'CLASS_STARTED' });
}
