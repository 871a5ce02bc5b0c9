import { createQueue } from '@/platform/common/queue';
import { isIos } from '@/platform/device';
import { isAppActive } from '@/platform/lifecycle';
import { type CallAnswer, ring, stopRinging } from '@/platform/messages/calls';
import { areNotificationsEnabled } from '@/platform/messages/notifications';
import { closePage } from '@/platform/outside/browser';
import { CALL_STATUS } from '@/services/account/constants';
import { clock } from '@/services/clock';
import { logFailure } from '@/services/log';
import { navigate } from '@/services/navigation/NavigationService';
import { actFromOutside } from '@/services/navigation/openFromOutside';
import { showSnackBarMessage } from '@/services/snackBar';
import type { CallSessionDetails } from '@/services/storage/CallSessionDetails';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { StoreActions, store } from '@/services/store/store';
import { confirm } from '@/widgets';
import { hangUpCall } from './api';
import { forgetCall, hearOfCall, isSameCall, liveCall, readCallMessage } from './callRecord';

/** Otherwise the end of a short call could overtake its ring, which would then go on for a minute. */
const inTurn = createQueue();

let takeBackQuestion: (() => void) | undefined;

/** Settles with whether the message is about a call. */
export const handleIncomingMessage = (customData: unknown, sentAt?: number | string) =>
  inTurn(async () => {
    const call = readCallMessage(customData);
    if (!call || !Object.hasOwn(CALL_STATUS, call.messageType ?? '')) return false;

    const { messageType, messageId, member } = call;
    if (messageType === CALL_STATUS.INCOMING_CALL && member !== undefined) {
      await ringOnce({ ...call, member, sentAt, rangAt: clock.byPhone() });
    }
    if (messageType === CALL_STATUS.CALL_DECLINED) {
      await hearOfCall(messageId);
      if (await forgetCall(messageId)) await silence();
    }
    store.dispatch(StoreActions.updateIncCallStatus(call));
    return true;
  });

/** One call rings at a time: the newest. A push may come late, twice, or after the one that ends its call. */
async function ringOnce(call: CallSessionDetails) {
  // Both by the sender's clock. The phone's own may be wrong.
  const isOlder = Number(call.sentAt) < Number((await liveCall())?.sentAt);
  if (isOlder || !(await hearOfCall(call.messageId))) return;

  takeBackQuestion?.();
  await StorageUtils.saveCallSessionDetails(call);
  await ring({
    callId: String(call.messageId),
    caller: call.notificationTitle ?? '',
    about: [call.category, call.classPreference, call.locationString].filter(Boolean).join(' · '),
    photoUrl: call.memberPhotoURL,
  });
  // Over the app itself, an iPhone shows a call for no longer than any other banner.
  if (isAppActive() && (isIos() || !(await areNotificationsEnabled()))) askForAnswer(call);
}

/** The provider has pressed the call or an answer to it. Settles once a closed app may be stopped again. */
export async function getCallDetails({ answer, callId }: CallAnswer) {
  let declining: Promise<unknown> | undefined;
  await inTurn(async () => {
    const call = await liveCall();
    if (call && !isSameCall(call.messageId, callId)) return;
    if (call && !call.callStatus && answer === 'OPENED') {
      // An iPhone would ask under it.
      await closePage();
      return askForAnswer(call);
    }
    await silence();
    if (!call && answer !== 'DECLINED') showSnackBarMessage('', 'This call has ended.');
    if (!call || call.callStatus) return;

    if (answer === 'DECLINED') {
      declining = hangUpCall(call).catch((error) => logFailure('Declining a call failed', error));
      return forgetCall(call.messageId);
    }
    const data: CallSessionDetails = { ...call, callStatus: 'ACCEPTED' };
    await StorageUtils.saveCallSessionDetails(data);
    actFromOutside(() => navigate('ConnectingCall', { data }), true);
  });
  // Outside the turn, so that a slow server does not hold back the next ring.
  await declining;
}

/** For when the app comes to the front without a press on the call. */
export const askWhileRinging = () =>
  inTurn(async () => {
    const call = await liveCall();
    if (call && !call.callStatus) askForAnswer(call);
  });

function askForAnswer({ messageId, notificationTitle }: CallSessionDetails) {
  const answerWith = (answer: CallAnswer['answer']) => () =>
    getCallDetails({ answer, callId: String(messageId) });
  takeBackQuestion = confirm({
    title: `${notificationTitle || 'A student'} is calling you`,
    answers: [
      { label: 'Accept', onPress: answerWith('ACCEPTED') },
      { label: 'Decline', onPress: answerWith('DECLINED') },
    ],
    isAboutNoPage: true,
  });
}

async function silence() {
  takeBackQuestion?.();
  await stopRinging();
}
