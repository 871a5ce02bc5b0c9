import { setBadgeCount } from '@/platform/appChrome';
import { displayNotification } from '@/platform/messages/notifications';
import type { PushData } from '@/platform/messages/push';
import { isEmpty } from '@/services/isEmpty';
import { logFailure } from '@/services/log';
import { dictionary, jsonText, number, text } from '@/services/network/fields';

// The phones refuse a notification whose data holds a null.
const readTexts = dictionary(text);

/**
 * Shows a message that is no call. One without a title is silent, unless it comes from the helpdesk. One that is
 * delivered again has the same `id`, and so takes its own place.
 */
export async function displayPush(pushed: PushData, id?: string) {
  if (pushed.data) return displayHelpdeskMessage(pushed.data);
  const data = readTexts(pushed);
  if (!data?.title) return;
  await displayNotification({ ...(id && { id }), title: data.title, body: data.body ?? '', data });
  const badge = number(data.badge);
  if (badge !== undefined && badge >= 0) setBadgeCount(Math.floor(badge));
}

async function displayHelpdeskMessage(json: unknown) {
  const data = jsonText(readTexts)(json);
  if (!data || isEmpty(data)) return logFailure('A helpdesk message cannot be read');
  await displayNotification({
    ...(data.notificationId && { id: data.notificationId }),
    title: `New Message From ${data.author ?? ''}`,
    body: data.message ?? '',
    data,
  });
}
