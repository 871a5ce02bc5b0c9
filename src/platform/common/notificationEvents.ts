import notifee, { type Event } from 'react-native-notify-kit';
import { createSignal } from './signal';

const events = createSignal<Event>();

// The library keeps a single background handler, so notifications and calls share this one.
notifee.onBackgroundEvent(async (event) => events.send(event));
notifee.onForegroundEvent(events.send);

export const onNotificationEvent = events.listen;
