import { Watched } from '@/platform/common/signal';
import { isIos } from '@/platform/device';
import { showAlert } from '@/platform/dialogs';
import { CALL_STATUS } from '@/services/account/constants';
import { type CancelTimer, clock } from '@/services/clock';
import { withoutAbsent } from '@/services/isEmpty';
import { inBackground } from '@/services/log';
import { tellFailure } from '@/services/network/RequestError';
import { accepted, errorText } from '@/services/network/readReply';
import { SOMETHING_WENT_WRONG } from '@/services/snackBar';
import type { CallSessionDetails } from '@/services/storage/CallSessionDetails';
import { accountSnapshot } from '@/services/storage/StorageUtils';
import { videoClass } from '@/services/video-class/videoClass';
import { initialiseBridge } from '../meeting/initialiseBridge';
import type { OutgoingCall } from '../routes';
import { answerCall, type CallParty, hangUpCall, scheduleCall } from './api';
import { forgetCall, isSameCall, readCallMessage } from './callRecord';

export type CallPhase = 'ringing' | 'connecting' | 'rejected' | 'unanswered' | 'nobodyToCall';

const RING_SECONDS = 60;

/** One at a time: whoever takes or makes another call hangs this one up. */
let current: InstantCall | undefined;

/** One video call with a student, from the first ring until its meeting opens or it is hung up. */
export class InstantCall extends Watched<{ phase: CallPhase; secondsLeft: number }> {
  private party: CallParty = {};
  private scheduling: Promise<void> | undefined;
  private stopTicking: CancelTimer | undefined;
  private isAnswered = false;
  /** Nothing is left to hang up. */
  private isOver = false;

  constructor(private readonly closeScreen: () => void) {
    super({ phase: 'ringing', secondsLeft: RING_SECONDS });
  }

  private begin() {
    current?.end();
    current = this;
  }

  callOut({ callMember, enquiryId }: Partial<OutgoingCall>) {
    this.begin();
    if (!callMember) return this.change({ phase: 'nobodyToCall' });
    this.party = { member: callMember };
    this.scheduling = this.schedule(enquiryId);
    const endsAt = clock.moment() + RING_SECONDS * 1000;
    this.stopTicking = clock.session.every(1000, () => {
      const secondsLeft = Math.round((endsAt - clock.moment()) / 1000);
      if (secondsLeft > 0) return this.change({ secondsLeft });
      this.change({ phase: 'unanswered' });
      void this.hangUp('AUTO_DECLINED');
    });
  }

  take(call: CallSessionDetails) {
    this.party = call;
    if (call.callStatus !== 'ACCEPTED') return this.end();
    this.begin();
    this.connect();
  }

  /** A push message about any call. */
  hear = async (message: unknown) => {
    const call = readCallMessage(message);
    // On a slow line the student's answer overtakes the call's id.
    await this.scheduling;
    if (!call || this.isOver || !isSameCall(this.party.messageId, call.messageId)) return;
    if (call.messageType === CALL_STATUS.CALL_REJECTED || call.messageType === CALL_STATUS.CALL_DECLINED) {
      this.stopTicking?.();
      this.change({ phase: 'rejected' });
    } else if (call.messageType === CALL_STATUS.CALL_RECEIVED) {
      this.party = { ...this.party, ...withoutAbsent(call) };
      this.connect();
    }
  };

  connect = () => {
    this.stopTicking?.();
    this.change({ phase: 'connecting' });
    inBackground(this.prepareAndJoin(), 'Connecting a call');
  };

  /** The screen does not wait for the hang-up, which may never get through. */
  end = () => {
    this.leave();
    this.closeScreen();
  };

  /** However the screen goes, the student's phone must stop ringing. */
  leave = () => {
    if (this.state.phase === 'rejected') this.finish();
    else void this.hangUp('NO');
  };

  private async schedule(enquiryId: OutgoingCall['enquiryId']) {
    try {
      const reply = await scheduleCall(this.party.member, enquiryId);
      if (accepted(reply)) this.party = { ...this.party, messageId: reply.messageId };
      else this.refuse(errorText(reply));
    } catch (error) {
      this.fail(error);
    }
  }

  private async prepareAndJoin() {
    if (isIos()) {
      if (!(await initialiseBridge())) return;
    } else if (!(await videoClass.getSDKDownloadedForConnectingCall())) {
      return videoClass.startDownloadingZoomSDK();
    }
    if (this.isAnswered || this.isOver) return;
    this.isAnswered = true;

    const reply = await answerCall(this.party).catch(this.fail);
    if (!reply || this.isOver) return;
    const { success, meetingNumber = '', zakToken = '' } = reply.responseData ?? {};
    if (!success) return this.refuse(errorText(reply));

    this.finish();
    const joining = joinCall(meetingNumber, zakToken);
    if (isIos()) await joining;
    this.closeScreen();
  }

  private refuse(words: string) {
    if (!this.isOver) showAlert('', words || SOMETHING_WENT_WRONG);
    this.end();
  }

  private fail = (error: unknown) => {
    if (!this.isOver) tellFailure(error);
    this.end();
  };

  private async hangUp(action: 'NO' | 'AUTO_DECLINED') {
    if (this.isOver) return;
    this.finish();
    // A call that is ended within its first moment has no id yet.
    await this.scheduling;
    if (this.party.messageId !== undefined) await hangUpCall(this.party, action).catch(() => undefined);
  }

  private finish() {
    this.isOver = true;
    if (current === this) current = undefined;
    this.stopTicking?.();
    inBackground(forgetCall(this.party.messageId), 'Forgetting a call');
  }
}

/** Outlasts the screen. Settles once the meeting is up or has failed. */
async function joinCall(meetingNumber: string | number, zakToken: string) {
  const tellError = () => showAlert('Error Joining', 'One of your inputs is invalid.', { text: 'OK' });
  const stopListening = videoClass.onEvent((event) => {
    if (event.type !== 'meetingEnded') return;
    stopListening();
    if (event.error && isIos()) tellError();
  });
  try {
    await videoClass.joinMeeting(meetingNumber, accountSnapshot().user?.firstName ?? '', zakToken);
  } catch {
    stopListening();
    tellError();
  }
}
