import notifee, { type Event } from 'react-native-notify-kit';
import { createSignal } from './signal';

const events = createSignal<Event>();

// Otherwise, on an iPhone, the push library never hears that one of its notifications was pressed.
void notifee.setNotificationConfig({ ios: { handleRemoteNotifications: false } });

// The library keeps a single background handler, so notifications and calls share this one.
notifee.onBackgroundEvent(async (event) => events.send(event));
notifee.onForegroundEvent(events.send);

export const onNotificationEvent = events.listen;
