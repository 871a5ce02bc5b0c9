import { createQueue } from '@/platform/common/queue';
import { createSignal, Watched } from '@/platform/common/signal';
import { clock } from '@/services/clock';
import { inBackground, logFailure } from '@/services/log';
import { Refusal, RequestError } from '@/services/network/RequestError';
import { tellNews } from '@/services/news';
import { onSessionChange, sessionNumber } from '@/services/session/sessionNumber';
import { showSnackBarMessage } from '@/services/snackBar';
import type { OutboxKey } from '@/services/storage/LocalDatabase';
import { type ChatMessage, newestIdOf } from '../chatMessage';
import { OutboxRows } from './OutboxRows';
import { isAmong, lookOfText, type Sending } from './sending';

/** A chat as the server shows it. */
export type Chat = {
  /** Without one, whoever sends tells of failures. */
  name(): string | undefined;
  /** Absent until the server has listed a page of it. */
  newestId?: number;
  /** The newest messages, page by page while the oldest one is still wanted. */
  lookBack(isWanted: (message: ChatMessage) => boolean): Promise<ChatMessage[]>;
};

/** Rejects with a `Refusal`, or with anything else where no answer came. */
export type Post = (signal: AbortSignal) => Promise<unknown>;

type Outcome = { isDone: boolean; refusal: string };

/** Whatever comes before the chat can have a thing, such as its upload. Settles with what then posts it. */
export type Prepare = (signal: AbortSignal) => Promise<Post>;

export type Parcel = Pick<Sending, 'look' | 'version' | 'name' | 'body'> & { prepare: Prepare };

/** For a text. A file may take as long as its upload. */
const LONGEST_WAIT = 20_000;
/** What fails sooner had no connection, and keeps nobody waiting. */
const LONG_WAIT = 10_000;

const outboxes = new Map<OutboxKey, Outbox>();
/** Of all chats and shares. */
const filesOnTheirWay = new Set<Sending>();

onSessionChange(() => {
  outboxes.clear();
  if (filesOnTheirWay.size > 0) {
    showSnackBarMessage('negetive', 'Files that were still being sent may not have arrived.');
  }
  filesOnTheirWay.clear();
});

/** A chat's outbox outlives its screen, so a send goes on, and is still seen going on, after the chat was left. */
export function outboxOf(key: OutboxKey): Outbox {
  const outbox = outboxes.get(key) ?? new Outbox(new OutboxRows(key));
  outboxes.set(key, outbox);
  return outbox;
}

/**
 * All that is on its way to one chat: texts one after the other, and files likewise beside them.
 *
 * When no answer comes, only a later message that looks the same shows that a thing has arrived, and that may be
 * seen at any time. So nothing waits for it but what looks the same: before that is posted, the earlier request is
 * called off, and its message looked for on the server. Thus no message is taken for the copy of another.
 */
export class Outbox extends Watched<{ sendings: readonly Sending[] }> {
  /** Tells of each that is accepted, refused or given up. Whoever listens shows it to the provider. */
  readonly outcomes = createSignal<Sending>();
  private readonly textsInTurn = createQueue();
  private readonly filesInTurn = createQueue();
  private readonly session = sessionNumber();
  /** The newest message that was on screen. A `Chat` whose screen was left no longer knows it. */
  private newestShown = 0;
  private lastId = 0;
  /** How many texts in a row have waited long for an answer, and in vain. */
  private unanswered = 0;
  /** The names of what failed with nobody there to see it. */
  private readonly untold = new Set<string>();

  /** Without `rows` nothing outlasts the app. */
  constructor(private readonly rows?: OutboxRows) {
    super({ sendings: [] });
    if (rows) inBackground(this.textsInTurn(() => this.restore(rows)));
  }

  sendText(body: string, chat: Chat, post: Post) {
    return this.enqueue(this.add({ look: lookOfText(body), body }), chat, async () => post);
  }

  /** For what has no "Retry" of its own: sent again after a failure, it takes the place of the one that failed. */
  send({ prepare, ...thing }: Parcel, chat: Chat) {
    const failed = this.state.sendings.find(
      ({ state, look, version }) => state === 'failed' && look === thing.look && version === thing.version,
    );
    if (failed) this.discard(failed.id);
    return this.enqueue(this.add({ ...thing, afterMessageId: failed?.afterMessageId }), chat, prepare);
  }

  retry(id: number, chat: Chat, post: Post) {
    const failed = this.state.sendings.find((sending) => sending.id === id && sending.state === 'failed');
    if (failed) void this.enqueue(failed, chat, async () => post);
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
      // Another phone may have sent a file of this name. As long as this one is on its way, only its answer tells.
      if (state === 'sending' && !isText(sending)) continue;
      // A page that was asked for after the server's yes holds the message, however the server has reworded it.
      if (acceptedAt > askedAt && !isAmong(messages, sending)) continue;
      if (state === 'sending') this.accept(sending);
      // A file that was called unsent may have been chosen again by now, so the next `send` must still know it.
      if (sending.state === 'failed' && !isText(sending)) this.hideNotice(sending);
      else this.discard(id);
    }
  }

  private hideNotice(sending: Sending) {
    if (!sending.name) return;
    this.update(sending, { name: undefined });
    this.rows?.remove(sending.id);
  }

  private async restore(rows: OutboxRows) {
    inBackground(rows.sendings.then((left) => this.change({ sendings: [...left, ...this.state.sendings] })));
    await rows.written();
  }

  private add(thing: Pick<Sending, 'look' | 'version' | 'name' | 'body' | 'afterMessageId'>): Sending {
    const sending: Sending = {
      ...thing,
      id: ++this.lastId,
      state: 'sending',
      request: new AbortController(),
    };
    this.change({ sendings: [...this.state.sendings, sending] });
    return sending;
  }

  private enqueue(sending: Sending, chat: Chat, prepare: Prepare): Promise<Outcome> {
    sending.request.abort();
    this.update(sending, {
      state: 'sending',
      isRetry: sending.state === 'failed',
      refusal: undefined,
      request: new AbortController(),
    });
    if (!isText(sending)) filesOnTheirWay.add(sending);
    const inTurn = isText(sending) ? this.textsInTurn : this.filesInTurn;
    return inTurn(() => this.takeTurn(sending, chat, prepare));
  }

  private async takeTurn(sending: Sending, chat: Chat, prepare: Prepare): Promise<Outcome> {
    const attempt = this.attempt(sending, chat, prepare);
    const begin = clock.moment();
    try {
      await (isText(sending) ? Promise.race([attempt, tooLate()]) : attempt);
    } catch (error) {
      logFailure('Sending to a chat failed', error);
      const hasWaited = clock.moment() - begin > LONG_WAIT;
      if (isText(sending)) this.unanswered = hasWaited ? this.unanswered + 1 : 0;
      if (this.session === sessionNumber()) this.giveUp(sending);
    }
    filesOnTheirWay.delete(sending);
    if (this.session === sessionNumber()) this.tellOfUntold(sending, chat);
    return { isDone: sending.state === 'accepted', refusal: sending.refusal ?? '' };
  }

  /** Rejects when nobody knows what became of it. */
  private async attempt(sending: Sending, chat: Chat, prepare: Prepare) {
    const { signal } = sending.request;
    const isCurrent = () => !signal.aborted && this.session === sessionNumber();
    const mayPost = () => isCurrent() && sending.state === 'sending';
    if (!mayPost()) return;

    const newestId = await this.settleLookalikes(sending, chat, mayPost);
    if (!mayPost()) return;
    const post = await prepare(signal);
    if (!mayPost()) return;
    this.update(sending, { afterMessageId: Math.max(newestId, this.newestShown) });
    await this.rows?.written();
    if (!mayPost()) return;

    try {
      await post(signal);
      this.unanswered = 0;
      // Also when it had been given up: a late answer counts.
      if (isCurrent()) this.accept(sending);
    } catch (error) {
      if (error instanceof Refusal) this.unanswered = 0;
      if (!isCurrent()) return;
      if (error instanceof Refusal)
        return this.fail(sending, { refusal: error.words, afterMessageId: undefined });
      const messages = await readSince([sending], chat);
      if (!isCurrent()) return;
      if (!isAmong(messages, sending)) throw error;
      this.accept(sending);
    }
  }

  /** Finds out what became of those that look like the next one. Settles with the id of the chat's newest message. */
  private async settleLookalikes(next: Sending, chat: Chat, isWanted: () => boolean) {
    // The copy of an accepted one may be newer than all that is known of the chat. It must not pass for the next one's.
    const alike = this.state.sendings.filter(
      ({ look, afterMessageId }) => look === next.look && afterMessageId !== undefined,
    );
    if (alike.length === 0 && chat.newestId !== undefined) return chat.newestId;

    for (const { state, request } of alike) if (state === 'failed') request.abort();
    const messages = await readSince(alike, chat);
    for (const sending of isWanted() ? alike : []) {
      if (isAmong(messages, sending)) this.accept(sending);
      else this.update(sending, { afterMessageId: undefined });
    }
    return newestIdOf(messages);
  }

  private accept(sending: Sending) {
    if (sending.state === 'accepted') return;
    this.update(sending, { state: 'accepted', acceptedAt: clock.moment(), refusal: undefined });
    this.rows?.remove(sending.id);
    this.outcomes.send(sending);
    // The list of conversations was reloaded when the chat was left, which was too early for this one.
    if (!this.outcomes.isHeard()) tellNews();
  }

  private giveUp(sending: Sending) {
    // Where no bubble is, a late yes would find nobody to tell.
    if (!this.rows) sending.request.abort();
    for (const each of this.state.sendings) {
      // What has not had its turn yet would only wait in vain, one after the other.
      const isHopeless =
        this.unanswered > 1 && each.afterMessageId === undefined && isText(each) && isText(sending);
      if (each.state === 'sending' && (each === sending || isHopeless)) this.fail(each);
    }
  }

  private fail(sending: Sending, fields?: Partial<Sending>) {
    if (sending.state === 'sending' && !this.outcomes.isHeard()) this.untold.add(sending.name ?? 'message');
    this.update(sending, { ...fields, state: 'failed' });
    this.outcomes.send(sending);
  }

  /** One message names them all, once nothing more of their kind is on its way. */
  private tellOfUntold(sending: Sending, chat: Chat) {
    const isOneOfMany = this.state.sendings.some(
      (other) => other.state === 'sending' && isText(other) === isText(sending),
    );
    if (this.untold.size === 0 || isOneOfMany) return;
    const name = !this.outcomes.isHeard() && chat.name();
    if (name) showSnackBarMessage('negetive', `Unable to send ${[...this.untold].join(', ')} to ${name}`);
    this.untold.clear();
  }

  private update(sending: Sending, fields: Partial<Sending>) {
    Object.assign(sending, fields);
    this.change({ sendings: [...this.state.sendings] });
    this.rows?.save(sending);
  }
}

const isText = ({ body }: Sending) => body !== undefined;

/** The server's messages, back to the oldest that may be a copy of one of these. */
function readSince(sendings: Sending[], chat: Chat) {
  const first = Math.min(...sendings.map(({ afterMessageId = 0 }) => afterMessageId));
  return chat.lookBack(({ msgId = 0 }) => msgId > first);
}

const tooLate = () =>
  new Promise((_, reject) => {
    clock.session.after(LONGEST_WAIT, () => reject(new RequestError('noAnswer', 'No answer in time')));
  });
