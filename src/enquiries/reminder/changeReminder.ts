import { savedChanges } from '../rowNews';
import { cancelReminder, saveReminder } from './api';

/** Sets the reminder, or cancels it where `at` is absent. */
export async function changeReminder(enqId: number | string | undefined, at?: Date) {
  await (at ? saveReminder(enqId, at) : cancelReminder(enqId));
  savedChanges.send({ enqId: Number(enqId), reminderDate: at?.toISOString(), reminderString: undefined });
}
