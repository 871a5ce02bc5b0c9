import notifee, { type Event, EventType } from 'react-native-notify-kit';
import type { CallAnswer } from '../messages/calls';
import type { PushData } from '../messages/push';
import { createHeldSignal } from './heldSignal';

/** Names a call's notification, its Android channel and its iPhone category. */
export const CALL = 'incoming-call';

export const notificationPresses = createHeldSignal<PushData>();
const callAnswers = createHeldSignal<CallAnswer>();
let answering: unknown;

/** An answer that was given before the app listened comes at once. */
export const onCallAnswer = (listener: (answer: CallAnswer) => unknown) =>
  callAnswers.listen((answer) => {
    answering = listener(answer);
  });

// Otherwise, on an iPhone, the push library never hears that one of its notifications was pressed.
void notifee.setNotificationConfig({ ios: { handleRemoteNotifications: false } });

// The library keeps a single background handler, so notifications and calls share this one.
notifee.onBackgroundEvent(async (event) => {
  hear(event);
  // The phone may stop a closed app as soon as this has settled.
  await answering;
});
notifee.onForegroundEvent(hear);

function hear({ type, detail: { notification, pressAction } }: Event) {
  const isPress = type === EventType.PRESS;
  if (notification?.id !== CALL) {
    if (isPress) notificationPresses.send(notification?.data ?? {});
  } else if (isPress || type === EventType.ACTION_PRESS) {
    const pressed = pressAction?.id === 'ACCEPTED' ? 'ACCEPTED' : 'DECLINED';
    const callId = notification.data?.callId?.toString();
    callAnswers.send({ answer: isPress ? 'OPENED' : pressed, callId });
  }
}
