import notifee, { type Notification } from 'react-native-notify-kit';
import { isAndroid } from '../device';

/** Shows nothing, without an error, where notifications are refused. */
export async function showNotification({ title, body, ...rest }: Notification) {
  await notifee
    .displayNotification({ ...rest, title: plain(title), body: plain(body) })
    .catch(() => 'Both systems reject then');
}

/** Android reads the words as HTML, and would leave out what follows a "<". */
const plain = (words?: string) => (isAndroid() ? words?.replaceAll('<', '&lt;') : words);
