import { createSignal, Watched } from '@/platform/common/signal';
import { clock } from '@/services/clock';
import { inBackground, logFailure } from '@/services/log';
import type { Outcome } from '@/services/network/outcome';
import { failedWith, RequestError } from '@/services/network/RequestError';
import { createQueue } from '@/services/queue';
import { onSessionChange, sessionNumber } from '@/services/session/sessionNumber';
import type { OutboxKey } from '@/services/storage/LocalDatabase';
import { StoreActions, store } from '@/services/store/store';
import { type ChatMessage, newestIdOf } from '../chatMessage';
import { OutboxRows } from './OutboxRows';
import { isAmong, lookOfText, type Sending } from './sending';

/** A chat as the server shows it. */
export type Chat = {
  /** Absent while nothing of the chat is known. */
  newestId(): number | undefined;
  /** The newest messages, page by page while the oldest one is still wanted. */
  lookBack(isWanted: (message: ChatMessage) => boolean): Promise<ChatMessage[]>;
};

/** Rejects without an answer. Calls `isMoving` as the bytes of a file leave. */
export type Post = (signal: AbortSignal, isMoving: () => void) => Promise<Outcome>;

/** Anything but a text, which one request brings to a chat. */
export type Parcel = Pick<Sending, 'look' | 'version' | 'name'> & { post: Post };

const LONGEST_SILENCE = 20_000;

const outboxes = new Map<OutboxKey, Outbox>();
onSessionChange(() => outboxes.clear());

/** A chat's outbox outlives its screen, so a send goes on, and is still seen going on, after the chat was left. */
export function outboxOf(key: OutboxKey): Outbox {
  const outbox = outboxes.get(key) ?? new Outbox(new OutboxRows(key));
  outboxes.set(key, outbox);
  return outbox;
}

/**
 * All that is on its way to one chat, posted one after the other.
 *
 * When no answer comes, only a later message that looks the same shows that a thing has arrived. So before the
 * next one is posted, it is looked for on the server. It is there, or never will be, since its request is called
 * off. Thus only the thing posted last is ever in doubt, and no message is taken for the copy of another.
 */
export class Outbox extends Watched<{ sendings: readonly Sending[] }> {
  /** Tells of each that was posted, once it is accepted, refused or given up. */
  readonly outcomes = createSignal<Sending>();
  private readonly inTurn = createQueue();
  private readonly session = sessionNumber();
  /** The id of the newest message that was on screen. A `Chat` whose screen was left no longer knows it. */
  private newestShown = 0;
  private lastId = 0;

  /** Without `rows` nothing outlasts the app. */
  constructor(private readonly rows?: OutboxRows) {
    super({ sendings: [] });
    if (rows) inBackground(this.inTurn(() => this.restore(rows)));
  }

  sendText(body: string, chat: Chat, post: Post) {
    return this.enqueue(this.add({ look: lookOfText(body), body }), chat, post);
  }

  /** For what has no bubble with a "Retry": sent again after a failure, it is the same thing. */
  send({ look, version, name, post }: Parcel, chat: Chat) {
    const failed = this.state.sendings.find(
      (other) =>
        other.state === 'failed' &&
        other.body === undefined &&
        other.look === look &&
        other.version === version,
    );
    if (failed) failed.name = name;
    return this.enqueue(failed ?? this.add({ look, version, name }), chat, post);
  }

  retry(id: number, chat: Chat, post: Post) {
    const failed = this.state.sendings.find((sending) => sending.id === id && sending.state === 'failed');
    if (failed) void this.enqueue(failed, chat, post);
  }

  /** The notice of what was not sent goes. */
  forgetNotSent() {
    for (const sending of this.state.sendings) if (sending.state === 'failed') this.hideNotice(sending);
  }

  discard = (id: number) => {
    for (const sending of this.state.sendings) if (sending.id === id) sending.request.abort();
    this.change({ sendings: this.state.sendings.filter((sending) => sending.id !== id) });
    this.rows?.remove(id);
  };

  /** Lets go of what the conversation now shows. `askedAt` is when its first page was asked for. */
  reconcile(messages: ChatMessage[], askedAt: number) {
    this.newestShown = Math.max(this.newestShown, newestIdOf(messages));
    for (const sending of this.state.sendings) {
      const { id, state, acceptedAt = Number.POSITIVE_INFINITY } = sending;
      // A page that was asked for after the server's yes holds the message, however the server has reworded it.
      if (acceptedAt > askedAt && !isAmong(messages, sending)) continue;
      if (state === 'sending') this.accept(sending);
      // A file that was called unsent may have been chosen again by now, so the next `send` must still know it.
      if (sending.state === 'failed' && sending.body === undefined) this.hideNotice(sending);
      else this.discard(id);
    }
  }

  private hideNotice(sending: Sending) {
    if (sending.name) this.update(sending, { name: undefined });
  }

  private async restore(rows: OutboxRows) {
    inBackground(rows.texts.then((texts) => this.change({ sendings: [...texts, ...this.state.sendings] })));
    await rows.written();
  }

  private add(thing: Pick<Sending, 'look' | 'version' | 'name' | 'body'>): Sending {
    const sending: Sending = {
      ...thing,
      id: ++this.lastId,
      state: 'sending',
      request: new AbortController(),
    };
    this.change({ sendings: [...this.state.sendings, sending] });
    return sending;
  }

  private enqueue(sending: Sending, chat: Chat, post: Post): Promise<Outcome> {
    sending.request.abort();
    this.update(sending, {
      state: 'sending',
      isRetry: sending.state === 'failed',
      refusal: undefined,
      request: new AbortController(),
    });
    return this.inTurn(() => this.takeTurn(sending, chat, post));
  }

  private async takeTurn(sending: Sending, chat: Chat, post: Post): Promise<Outcome> {
    try {
      await untilSilent((isMoving) =>
        this.attempt(sending, chat, () => post(sending.request.signal, isMoving)),
      );
    } catch (error) {
      logFailure('Sending to a chat failed', error);
      this.giveUp(sending, failedWith(error, 'noAnswer'));
    }
    return { isDone: sending.state === 'accepted', refusal: sending.refusal ?? '' };
  }

  /** Rejects when nobody knows what became of it. */
  private async attempt(sending: Sending, chat: Chat, post: () => Promise<Outcome>) {
    const { signal } = sending.request;
    const isCurrent = () => !signal.aborted && this.session === sessionNumber();
    const mayPost = () => isCurrent() && sending.state === 'sending';
    if (!mayPost()) return;

    const newestId = await this.settleDoubts(sending, chat, mayPost);
    if (!mayPost()) return;
    this.update(sending, { afterMessageId: Math.max(newestId, this.newestShown) });
    await this.rows?.written();
    if (!mayPost()) return;

    try {
      const { isDone, refusal } = await post();
      // Also when it had been given up: a late answer counts.
      if (!isCurrent()) return;
      if (isDone) this.accept(sending);
      else this.refuse(sending, refusal);
    } catch (error) {
      if (!isCurrent()) return;
      if (!isAmong(await readSince([sending], chat), sending)) throw error;
      this.accept(sending);
    }
  }

  /** Finds out what became of all that got no answer. Settles with the id of the chat's newest message. */
  private async settleDoubts(next: Sending, chat: Chat, isWanted: () => boolean) {
    const { sendings } = this.state;
    for (const sending of sendings) if (sending.state === 'failed') sending.request.abort();
    const unseen = sendings.filter(
      ({ state, look, afterMessageId }) =>
        // The copy of an accepted one may be newer than all that is known of the chat. It must not pass for the next one's.
        afterMessageId !== undefined && (state !== 'accepted' || look === next.look),
    );
    const newestId = chat.newestId();
    if (unseen.length === 0 && newestId !== undefined) return newestId;

    const messages = await readSince(unseen, chat);
    for (const sending of isWanted() ? unseen : []) {
      if (isAmong(messages, sending)) this.accept(sending);
      else this.update(sending, { afterMessageId: undefined });
    }
    return newestIdOf(messages);
  }

  private accept(sending: Sending) {
    if (sending.state === 'accepted') return;
    this.update(sending, { state: 'accepted', acceptedAt: clock.now(), refusal: undefined });
    this.rows?.remove(sending.id);
    this.outcomes.send(sending);
    // The list of conversations was reloaded when the chat was left, which was too early for this one.
    if (!this.outcomes.isHeard()) store.dispatch(StoreActions.refreshMessageList());
  }

  private refuse(sending: Sending, refusal: string) {
    this.update(sending, { state: 'failed', refusal, afterMessageId: undefined });
    this.outcomes.send(sending);
  }

  private giveUp(sending: Sending, isServerSilent: boolean) {
    // What waits behind it would get no answer either.
    for (const each of this.state.sendings)
      if (each.state === 'sending' && (each === sending || isServerSilent))
        this.update(each, { state: 'failed' });
    // Only a text has a bubble that can tell if it arrives after all.
    if (sending.body === undefined) sending.request.abort();
    this.outcomes.send(sending);
  }

  private update(sending: Sending, fields: Partial<Sending>) {
    Object.assign(sending, fields);
    this.change({ sendings: [...this.state.sendings] });
    if (sending.body !== undefined) this.rows?.save(sending);
  }
}

/** The server's messages, back to the oldest that may be a copy of one of these. */
function readSince(sendings: Sending[], chat: Chat) {
  const first = Math.min(...sendings.map(({ afterMessageId = 0 }) => afterMessageId));
  return chat.lookBack(({ msgId = 0 }) => msgId > first);
}

/** Rejects once nothing has moved for too long. The work itself goes on. */
function untilSilent(work: (isMoving: () => void) => Promise<unknown>) {
  return new Promise((resolve, reject) => {
    const giveUp = () => reject(new RequestError('noAnswer', 'No answer in time'));
    let stopWaiting = clock.session.after(LONGEST_SILENCE, giveUp);
    function isMoving() {
      stopWaiting();
      stopWaiting = clock.session.after(LONGEST_SILENCE, giveUp);
    }
    work(isMoving)
      .finally(() => stopWaiting())
      .then(resolve, reject);
  });
}
