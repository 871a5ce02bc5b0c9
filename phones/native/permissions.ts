import { setTimeout as sleep } from 'node:timers/promises';
import type { Hardware } from './modules';

export const NOTIFICATIONS = 'android.permission.POST_NOTIFICATIONS';
export const CALENDAR = 'android.permission.WRITE_CALENDAR';
export const CAMERA = 'android.permission.CAMERA';

export type Permissions = ReturnType<typeof createPermissions>;

/** The provider reads the question. What is allowed already is asked for without one. */
const READING = 500;
const NO_QUESTION = 50;

/** Everything is allowed, but for what the phone has taken back, which the provider allows again. */
export function createPermissions({ system, engine, disk }: Hardware, noteCall: (call: string) => void) {
  let asked: string | undefined;

  async function ask(permission: string) {
    noteCall(`a request for ${permission}`);
    // ReactActivityDelegate.java hears one answer at a time, and PermissionsService.kt waits for good for a lost one.
    if (system === 'android' && asked)
      engine.complain(`Android takes no request for ${permission} beside ${asked}`);
    asked = permission;
    await sleep(disk.takenBack.delete(permission) ? READING : NO_QUESTION);
    asked = undefined;
  }

  const isAllowed = async (permission: string) => !disk.takenBack.has(permission);
  const answer = async (permission: string) => engine.handOver({ granted: await isAllowed(permission) });
  return {
    isAllowed,
    ask,
    /** The two functions that each of Expo's modules has. */
    expo: (permission: string) => [
      () => answer(permission),
      () => ask(permission).then(() => answer(permission)),
    ],
  };
}
