import { defineTable, type World } from '../world/world';

/** A push service carries only texts. */
export type Push = Record<string, string>;

/** What the push service makes of it for a phone. */
interface PushMessage {
  messageId: string;
  sentTime: number;
  data: Push;
  /** A phone shows this part by itself while the app is not in front. */
  notification?: { title: string; body?: string };
}

interface Device {
  deviceId: string;
  registration?: Record<string, unknown>;
  /** Whose messages this phone gets, under which push token, and those that it has yet to collect. */
  boundTo?: { memberId: number; pushToken: string; pushes?: PushMessage[] };
}

const MOST_WAITING = 20;

export const knownDevices = defineTable(() => new Map<string, Device>());

const pushesSent = defineTable(() => ({ count: 0 }));

export function sendPush(world: World, memberId: number, push: Push) {
  const sent = pushesSent(world);
  sent.count += 1;
  const message = {
    messageId: `push-${sent.count}`,
    sentTime: world.clock.now(),
    ...partsOf(push, sent.count),
  };
  for (const { boundTo } of knownDevices(world).values()) {
    if (boundTo?.memberId === memberId)
      boundTo.pushes = [...(boundTo.pushes ?? []), message].slice(-MOST_WAITING);
  }
  return push;
}

/** Every other push that has a title is sent with a part for the phone. */
function partsOf(push: Push, count: number): Pick<PushMessage, 'data' | 'notification'> {
  const { title, body, ...data } = push;
  return title && count % 2 === 0 ? { data, notification: { title, body } } : { data: push };
}
