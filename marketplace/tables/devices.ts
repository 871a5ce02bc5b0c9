import { defineTable, type World } from '../world/world';

/** A push service carries only texts. */
export type Push = Record<string, string>;

interface Device {
  deviceId: string;
  registration?: Record<string, unknown>;
  /** Whose messages this phone gets, under which push token, and those that it has yet to collect. */
  boundTo?: { memberId: number; pushToken: string; pushes?: Push[] };
}

const MOST_WAITING = 20;

export const knownDevices = defineTable(() => new Map<string, Device>());

export function sendPush(world: World, memberId: number, push: Push) {
  for (const { boundTo } of knownDevices(world).values()) {
    if (boundTo?.memberId === memberId)
      boundTo.pushes = [...(boundTo.pushes ?? []), push].slice(-MOST_WAITING);
  }
  return push;
}
