import { type CallAnswer, ring, stopRinging } from '@/platform/messages/calls';
import { CALL_STATUS } from '@/services/account/constants';
import { logFailure } from '@/services/log';
import { NavigationService, navigate } from '@/services/navigation/NavigationService';
import { actFromOutside } from '@/services/navigation/openFromOutside';
import { createQueue } from '@/services/queue';
import { showSnackBarMessage } from '@/services/snackBar';
import { StorageUtils } from '@/services/storage/StorageUtils';
import { StoreActions, store } from '@/services/store/store';
import { confirm } from '@/widgets';
import { hangUpCall } from './api';
import { forgetCall, isSameCall, readCallMessage } from './callRecord';

/** Otherwise the end of a short call could overtake its ring, which would then go on for a minute. */
const inTurn = createQueue();

/** One call rings at a time: the newest. */
export const handleIncomingMessage = (customData: unknown) =>
  inTurn(async () => {
    const call = readCallMessage(customData);
    if (!call || !Object.hasOwn(CALL_STATUS, call.messageType ?? '')) return;

    const { messageType, messageId, member } = call;
    if (messageType === CALL_STATUS.INCOMING_CALL && member !== undefined) {
      await StorageUtils.saveCallSessionDetails({ ...call, member });
      await ring({
        callId: String(messageId),
        caller: call.notificationTitle ?? '',
        about: [call.category, call.classPreference, call.locationString].filter(Boolean).join(' · '),
        photoUrl: call.memberPhotoURL,
      });
    }
    if (messageType === CALL_STATUS.CALL_DECLINED && (await forgetCall(messageId))) await stopRinging();
    store.dispatch(StoreActions.updateIncCallStatus(call));
  });

/** The provider has pressed the call or an answer to it. Settles once a closed app may be stopped again. */
export async function getCallDetails({ answer, callId }: CallAnswer) {
  if (answer === 'OPENED') return inTurn(() => askForAnswer(callId));
  let declining: Promise<unknown> | undefined;
  await inTurn(async () => {
    const stored = await StorageUtils.getCallSessionDetails();
    if (stored && !isSameCall(stored.messageId, callId)) return;
    await stopRinging();
    if (!stored && answer === 'ACCEPTED') showSnackBarMessage('', 'This call has ended.');
    if (!stored || stored.callStatus) return;

    if (answer === 'DECLINED' && !NavigationService.isHomeOpen()) {
      // Declining does not open a closed app, so there is no screen to tell the student.
      declining = hangUpCall(stored).catch((error) => logFailure('Declining a call failed', error));
      return forgetCall(stored.messageId);
    }
    const data = { ...stored, callStatus: answer };
    await StorageUtils.saveCallSessionDetails(data);
    actFromOutside(() => navigate('ConnectingCall', { data }), true);
  });
  // Outside the turn, so that a slow server does not hold back the next ring.
  await declining;
}

async function askForAnswer(callId: string | undefined) {
  const call = await StorageUtils.getCallSessionDetails();
  if (!call || call.callStatus || !isSameCall(call.messageId, callId)) return;
  const answerWith = (answer: CallAnswer['answer']) => () => getCallDetails({ answer, callId });
  actFromOutside(
    () =>
      confirm({
        title: `${call.notificationTitle || 'A student'} is calling you`,
        answers: [
          { label: 'Accept', onPress: answerWith('ACCEPTED') },
          { label: 'Decline', onPress: answerWith('DECLINED') },
        ],
      }),
    true,
  );
}
