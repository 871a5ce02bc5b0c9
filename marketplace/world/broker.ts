import type { Session } from './sessions';

/** One connected chat socket. */
export interface Listener {
  session: Session;
  /** Topics by subscription id. */
  topics: Map<string, string>;
  unacknowledged: Set<string>;
  deliver(headers: Record<string, string>, body: string): void;
  cut(): void;
}

/** The world's side of the chat socket. */
export class Broker {
  readonly listeners = new Set<Listener>();
  /** While true, new connections are closed at once. */
  isDown = false;
  private sent = 0;

  /** Sends to everyone who subscribed to the topic: a text as it is, anything else as JSON. */
  publish(topic: string, body: unknown) {
    const text = typeof body === 'string' ? body : JSON.stringify(body);
    for (const listener of this.listeners) {
      for (const [subscription, destination] of listener.topics) {
        if (destination !== topic) continue;
        const id = `message-${++this.sent}`;
        listener.unacknowledged.add(id);
        // Without the `ack` header the client's acknowledgement sends nothing.
        listener.deliver({ destination, subscription, 'message-id': id, ack: id }, text);
      }
    }
  }

  cutAll(session?: Session) {
    for (const listener of this.listeners) {
      if (session && listener.session !== session) continue;
      this.listeners.delete(listener);
      listener.cut();
    }
  }

  describe() {
    return [...this.listeners].map(({ session, topics, unacknowledged }) => ({
      account: session.account.name,
      topics: [...topics.values()],
      unacknowledged: unacknowledged.size,
    }));
  }
}
