import { Watched } from '@/platform/common/signal';
import { clock } from '@/services/clock';
import { inBackground, logFailure } from '@/services/log';
import { accepted, errorMarkup, type ServerReply } from '@/services/network/readReply';
import { onSessionChange, sessionNumber } from '@/services/session/sessionNumber';
import { SOMETHING_WENT_WRONG } from '@/services/snackBar';
import type { OutboxKey } from '@/services/storage/LocalDatabase';
import { StoreActions, store } from '@/services/store/store';
import { textOf } from '@/services/textFormats';
import type { ChatMessage } from '../chatMessage';
import { PAGE_SIZE } from '../conversation/Conversation';
import { newestIdOf } from '../conversation/messageList';
import { OutboxRows } from './OutboxRows';
import { findCopies, hasSameWords, isLaterThan, type QueuedText } from './queuedText';

const SEND_LIMIT = 20_000;
const STORED_FIELDS = ['refusal', 'afterMessageId', 'twinCopyIds'] satisfies (keyof QueuedText)[];

/** How the texts of one chat reach the server, and how to see what it has. */
export type Courier = {
  post(body: string, signal: AbortSignal): Promise<ServerReply>;
  newestId(): number | undefined;
  lookBack(isWanted: (message: ChatMessage) => boolean): Promise<ChatMessage[]>;
};

type OutboxState = {
  /** Oldest first. */
  texts: QueuedText[];
  draft: string;
  /** Why the last send was refused. May hold markup. */
  refusals: string[];
};

/** "unknown": no answer came, so the server may have the text all the same. */
type SendOutcome = 'delivered' | 'unknown';

const outboxes = new Map<OutboxKey, Outbox>();
onSessionChange(() => outboxes.clear());

/** An outbox outlives its screen, so a send goes on, and is still seen going on, after the chat was left. */
export function outboxOf(key: OutboxKey): Outbox {
  const outbox = outboxes.get(key) ?? new Outbox(key);
  outboxes.set(key, outbox);
  return outbox;
}

/** All that the provider has written in one conversation and the server does not list yet. */
export class Outbox extends Watched<OutboxState> {
  private readonly rows: OutboxRows;
  private readonly session = sessionNumber();
  private readonly attempts = new Map<number, AbortController>();
  private readonly acceptedAt = new Map<number, number>();
  private readonly openChats = new Set<(outcome: SendOutcome) => void>();
  private textsMade = 0;
  /** Until the rows are read: the copies taken so far, which no text among those rows may take again. */
  private earlyCopies?: { body: string; msgId: number }[] = [];

  constructor(key: OutboxKey) {
    super({ texts: [], draft: '', refusals: [] });
    this.rows = new OutboxRows(key);
    inBackground(this.rows.restored.then((texts) => this.restore(texts)));
  }

  /** For as long as a screen shows this outbox. */
  onOutcome(listener: (outcome: SendOutcome) => void) {
    this.openChats.add(listener);
    return () => {
      this.openChats.delete(listener);
      if (this.openChats.size === 0) this.change({ draft: '', refusals: [] });
    };
  }

  setDraft = (draft: string) => this.change({ draft });

  /** Sends the draft, which stays in the input until it is known what became of it. One text at a time. */
  send(courier: Courier) {
    const { draft: body, texts } = this.state;
    if (body === '' || texts.some(({ state }) => state === 'sending')) return;
    const id = ++this.textsMade;
    // A retry may have seen further than the conversation has.
    const seen = texts.map((text) => text.copyId ?? text.afterMessageId ?? 0);
    const newestId = courier.newestId();
    const afterMessageId = newestId === undefined ? undefined : Math.max(newestId, ...seen);
    const text: QueuedText = { id, body, state: 'sending', afterMessageId };
    this.keepWithTwins(text);
    this.change({ texts: [...texts, text], refusals: [] });
    void this.attempt(id, courier);
  }

  /** Sends it again only once the server has shown that it does not have the text. */
  retry(id: number, courier: Courier) {
    const text = this.find(id);
    if (text?.state !== 'failed') return;
    this.update(id, { state: 'sending', refusal: undefined });
    this.change({ refusals: [] });
    void this.attempt(id, courier, { mayHaveArrived: true });
  }

  discard = (id: number) => {
    this.attempts.get(id)?.abort();
    this.remove(id);
    this.change({ refusals: [] });
  };

  /** Lets go of the texts that the conversation now shows. `askedAt` is when its first page was asked for. */
  reconcile(messages: ChatMessage[], askedAt: number) {
    const isPaged = (id: number) => (this.acceptedAt.get(id) ?? Number.POSITIVE_INFINITY) <= askedAt;
    for (const text of this.contested())
      if (isPaged(text.id)) this.doubtIfOutOfSight(text, messages.slice(0, PAGE_SIZE));
    // Live messages may have gaps between them, so only a page can settle a contest.
    const undecided = this.contested().filter(({ id }) => !isPaged(id));
    const decidable = this.state.texts.filter(
      ({ body }) => !undecided.some((text) => hasSameWords(text.body, body)),
    );
    for (const { id, state } of this.takeCopies(decidable, messages)) {
      if (state === 'sending') this.accept(id);
      this.remove(id);
    }
    // A page that was asked for after the server's yes holds the message, however the server has reworded it.
    for (const { id } of decidable) if (isPaged(id)) this.remove(id);
  }

  /** Accepted texts whose copies cannot be told from those of unsure texts with the same words. */
  private contested() {
    const isAccepted = ({ state }: QueuedText) => state === 'accepted';
    return this.state.texts.filter(
      (text) => isAccepted(text) && text.copyId === undefined && !this.twinsOf(text).every(isAccepted),
    );
  }

  /**
   * Were a text let go whose copy lies behind the first page, its twin would later take that copy for its own.
   * So it counts as unsure too, until a retry has looked back.
   */
  private doubtIfOutOfSight(text: QueuedText, page: ChatMessage[]) {
    if (page.length < PAGE_SIZE || !page.every((message) => isLaterThan(message, text))) return;
    this.acceptedAt.delete(text.id);
    this.update(text.id, { state: 'failed', hasFailed: true });
  }

  private restore(texts: QueuedText[]) {
    const { earlyCopies = [] } = this;
    this.earlyCopies = undefined;
    // The copies are set aside before anyone hears of the texts, and so looks for theirs.
    const restored = texts.map((text) => {
      const taken = earlyCopies.filter(({ body }) => hasSameWords(body, text.body)).map(({ msgId }) => msgId);
      return { ...text, twinCopyIds: [...(text.twinCopyIds ?? []), ...taken] };
    });
    for (const text of restored) this.keepWithTwins(text);
    this.change({ texts: [...restored, ...this.state.texts] });
  }

  /**
   * Texts with the same words all have a row until their copies are seen: after a restart, only their
   * number tells whether one of them is missing on the server.
   */
  private keepWithTwins(text: QueuedText) {
    for (const kept of [text, ...this.twinsOf(text)]) this.rows.add(kept);
  }

  private async attempt(id: number, courier: Courier, { mayHaveArrived = false } = {}) {
    const attempt = new AbortController();
    // An earlier request that is still stuck on its way must not arrive beside this one.
    this.attempts.get(id)?.abort();
    this.attempts.set(id, attempt);
    const counts = () => this.attempts.get(id) === attempt && this.session === sessionNumber();
    // The request goes on after the limit, and its late answer still counts.
    const cancelLimit = clock.session.after(SEND_LIMIT, () => counts() && this.giveUp(id));
    try {
      await this.consultServer(id, courier, mayHaveArrived);
      await this.rows.written();
      const text = this.find(id);
      if (!counts() || text?.state !== 'sending') return;
      const reply = await courier.post(text.body, attempt.signal);
      if (!counts()) return;
      if (accepted(reply) || accepted(reply, 'status')) this.accept(id);
      else this.refuse(id, refusalsOf(reply));
    } catch (error) {
      logFailure('Sending a message failed', error);
      if (counts()) this.giveUp(id);
    } finally {
      cancelLimit();
    }
  }

  /**
   * No text is posted before it is known which messages are older than it: their ids are all that tells
   * its copy from the same words of yesterday. The two clocks cannot, since they may differ by hours.
   */
  private async consultServer(id: number, courier: Courier, mayHaveArrived: boolean) {
    const text = this.find(id);
    if (!text || (text.afterMessageId !== undefined && !mayHaveArrived)) return;
    const claimants = [text, ...this.twinsOf(text).filter(({ state }) => state === 'accepted')];
    const listed = await courier.lookBack((message) => claimants.some((each) => isLaterThan(message, each)));
    const alike = this.state.texts.filter(({ body }) => hasSameWords(body, text.body));
    for (const copied of this.takeCopies(alike, listed)) this.accept(copied.id);
    if (this.find(id)?.state === 'sending') this.update(id, { afterMessageId: newestIdOf(listed) });
  }

  private accept(id: number) {
    const text = this.find(id);
    if (!text || this.acceptedAt.has(id)) return;
    this.attempts.delete(id);
    this.acceptedAt.set(id, clock.now());
    if (this.twinsOf(text).every(({ state }) => state === 'accepted')) this.rows.remove(id);
    this.leaveInput(id, { state: 'accepted' });
    this.tell('delivered');
    // The list of conversations was reloaded when the chat was left, which was too early for this text.
    if (this.openChats.size === 0) store.dispatch(StoreActions.refreshMessageList());
  }

  private giveUp(id: number) {
    this.leaveInput(id, { state: 'failed', hasFailed: true });
    this.tell('unknown');
  }

  private refuse(id: number, refusals: string[]) {
    const isSeen = this.openChats.size > 0;
    // Wherever the input does not hold the text for correction, the bubble must.
    if (isSeen && this.isInInput(id)) this.remove(id);
    else this.leaveInput(id, { state: 'failed', hasFailed: true, refusal: refusals.join('<br>') });
    if (isSeen) this.change({ refusals });
  }

  /** Those of `texts` that have a copy among `messages`. No other text may take the same copy later. */
  private takeCopies(texts: QueuedText[], messages: ChatMessage[]): QueuedText[] {
    const copies = findCopies(texts, messages);
    for (const [copied, { msgId = 0 }] of copies) {
      this.earlyCopies?.push({ body: copied.body, msgId });
      for (const { id, twinCopyIds = [] } of this.twinsOf(copied)) {
        if (!twinCopyIds.includes(msgId)) this.update(id, { twinCopyIds: [...twinCopyIds, msgId] });
      }
      this.update(copied.id, { copyId: msgId });
      this.rows.remove(copied.id);
    }
    return [...copies.keys()];
  }

  /** The others with the same words that still look for their copies. */
  private twinsOf({ id, body }: QueuedText) {
    return this.state.texts.filter(
      (text) => text.id !== id && text.copyId === undefined && hasSameWords(text.body, body),
    );
  }

  private isInInput(id: number) {
    const text = this.find(id);
    return !text?.hasFailed && text?.body === this.state.draft;
  }

  /** What was typed during the send stays. */
  private leaveInput(id: number, fields: Partial<QueuedText>) {
    if (this.isInInput(id)) this.setDraft('');
    this.update(id, fields);
  }

  private update(id: number, fields: Partial<QueuedText>) {
    this.change({ texts: this.state.texts.map((text) => (text.id === id ? { ...text, ...fields } : text)) });
    const text = this.find(id);
    if (text && STORED_FIELDS.some((field) => field in fields)) this.rows.update(text);
  }

  private remove(id: number) {
    this.attempts.delete(id);
    this.acceptedAt.delete(id);
    this.change({ texts: this.state.texts.filter((text) => text.id !== id) });
    this.rows.remove(id);
  }

  private find(id: number) {
    return this.state.texts.find((text) => text.id === id);
  }

  private tell(outcome: SendOutcome) {
    for (const listener of this.openChats) listener(outcome);
  }
}

function refusalsOf(reply: ServerReply): string[] {
  const listed = [reply.errorsMessages].flat().map(textOf).filter(Boolean);
  return listed.length > 0 ? listed : [reply.errorMessage || errorMarkup(reply) || SOMETHING_WENT_WRONG];
}
