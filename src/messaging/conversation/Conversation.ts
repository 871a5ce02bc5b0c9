import { Watched } from '@/platform/common/signal';
import { clock } from '@/services/clock';
import type { LoadStatus } from '@/services/hooks/useLoaded';
import { isEmpty } from '@/services/isEmpty';
import { inBackground, logFailure } from '@/services/log';
import { failureText, RequestError } from '@/services/network/RequestError';
import { refused } from '@/services/network/readReply';
import { tellNews } from '@/services/news';
import type { ConversationReply } from '../api';
import { type ChatMessage, newestIdOf } from '../chatMessage';
import type { ChatEvent } from '../socket/readFrame';
import {
  asRead,
  behindFirstPage,
  endAlike,
  keepingUnchanged,
  withOlderPage,
  withoutDoubles,
} from './messageList';

export const PAGE_SIZE = 10;
/** So far a lost message is looked for however long that takes, and beyond only on a quick line. */
const FAR_BACK = 100;
const LONG_LOOK = 15_000;

/** What a reply says about the conversation as a whole. */
export type ConversationFacts = Omit<ConversationReply, 'messageData'>;

/** Where one kind of chat gets its messages. `facts` are those of the reply before. */
export type ConversationSource = {
  /** The student's, or the group's. */
  nameOf?(facts: ConversationFacts): string;
  loadPage(offset: number, facts: ConversationFacts): Promise<ConversationReply>;
  markRead?(facts: ConversationFacts): Promise<unknown>;
};

export type ConversationState = {
  /** Newest first. */
  messages: ChatMessage[];
  facts: ConversationFacts;
  /** Once ready it stays so, whatever becomes of later loads. */
  status: LoadStatus;
  failure?: string;
  older: 'idle' | 'loading' | 'failed' | 'ended';
  /** When the first page on screen was asked for: it holds all that the server had taken by then. */
  askedAt: number;
  /** Rises when the older pages were dropped, and with them the reader's place. */
  restarts: number;
  typing?: { name?: string };
};

/**
 * The server's messages of one open chat: pages of them, merged without doubles or gaps. A live event adds none, it
 * only has the first page asked for again. The paged-list engine does not serve here, because this list also grows
 * at its head while older pages travel.
 */
export class Conversation extends Watched<ConversationState> {
  newestId?: number;
  /** How many loads of the first page have failed in a row. */
  failures = 0;
  private offset = 0;
  private loadNumber = 0;
  private mustStartOver = false;
  /** A first page that was asked for before this time may lack something. */
  private wantedSince = 0;
  private isSeen = false;
  private isCatchingUp = false;
  /** A page that was asked for before this time may be too old to know that the student has read all. */
  private readAt = 0;

  constructor(private readonly source: ConversationSource) {
    super({ messages: [], facts: {}, status: 'loading', older: 'ended', askedAt: 0, restarts: 0 });
  }

  /** The first page again, in the place of everything: older messages may have changed too. */
  reload = () => {
    this.mustStartOver = true;
    if (this.state.status === 'failed') this.change({ status: 'loading' });
    return this.catchUp();
  };

  /** The first page again, with the older messages left where they are. */
  catchUp = async () => {
    const loadNumber = ++this.loadNumber;
    const askedAt = clock.moment();
    this.wantedSince = askedAt;
    this.isCatchingUp = true;
    try {
      const { page, facts, isLast } = await this.readPage(0);
      if (loadNumber !== this.loadNumber) return;
      const { messages: held, older } = this.state;
      const first = keepingUnchanged(held, askedAt <= this.readAt ? page.map(asRead) : page);
      const kept = this.mustStartOver || isLast ? [] : behindFirstPage(held, first);
      const messages = withoutDoubles([...first, ...kept]);
      const goesOn = endAlike(messages, held);
      this.isCatchingUp = false;
      this.failures = 0;
      this.mustStartOver = false;
      this.offset = messages.length;
      this.change({
        messages,
        facts,
        askedAt,
        status: 'ready',
        older: isLast ? 'ended' : goesOn && older !== 'failed' ? older : 'idle',
        restarts: this.state.restarts + Number(!goesOn && !isLast && held.length > PAGE_SIZE),
      });
      if (page.length > 0) this.markRead();
      this.catchUpIfBehind();
    } catch (error) {
      logFailure('Loading the conversation failed', error);
      if (loadNumber !== this.loadNumber) return;
      this.isCatchingUp = false;
      this.failures += 1;
      this.change(this.state.status === 'ready' ? {} : { status: 'failed', failure: failureText(error) });
    }
  };

  /** Makes up for a gap, or for a catch-up that failed. A slow page is left to arrive. */
  catchUpIfBehind() {
    if (!this.isCatchingUp && this.state.askedAt < this.wantedSince) void this.catchUp();
  }

  /** The first page, unless it has been asked for. */
  open = () => {
    if (this.loadNumber === 0) void this.catchUp();
  };

  loadOlder = async () => {
    const { messages: before, older } = this.state;
    if (older === 'loading' || older === 'ended') return;
    this.change({ older: 'loading' });
    // A first page that comes meanwhile may have taken the place of all that this one goes on from.
    const isLate = () => !endAlike(before, this.state.messages);
    try {
      const { offset } = this;
      const { page, facts, isLast } = await this.readPage(offset);
      if (isLate()) return;
      const messages = withOlderPage(this.state.messages, page);
      this.offset = Math.max(offset + PAGE_SIZE, messages.length);
      this.change({
        messages,
        facts: page.length > 0 ? facts : this.state.facts,
        older: isLast ? 'ended' : 'idle',
      });
      if (page.length > 0) this.markRead();
    } catch (error) {
      logFailure('Loading older messages failed', error);
      if (!isLate()) this.change({ older: 'failed' });
    }
  };

  receive(event: ChatEvent) {
    switch (event.kind) {
      case 'typing':
        return this.change({ typing: event.isTyping ? { name: event.name } : undefined });
      case 'read':
        this.readAt = clock.moment();
        return this.change({ messages: this.state.messages.map(asRead) });
      case 'news':
        this.wantedSince = clock.moment();
        return this.catchUpIfBehind();
    }
  }

  /**
   * Whatever was missed is shown, and what came unseen is read, once the provider sees the chat again. A phone freezes
   * the socket of an app in the background, often without closing it.
   */
  setSeen = (isSeen: boolean) => {
    this.isSeen = isSeen;
    if (isSeen && this.loadNumber > 0) void this.catchUp();
  };

  name = () => this.source.nameOf?.(this.state.facts);

  /** The server's newest messages, page by page while the oldest one is still wanted. Changes nothing here. */
  lookBack = async (isWanted: (message: ChatMessage) => boolean) => {
    const found: ChatMessage[] = [];
    const begin = clock.moment();
    for (let offset = 0; ; offset += PAGE_SIZE) {
      const { page, isLast } = await this.readPage(offset);
      found.push(...page);
      const isEnough = found.length >= FAR_BACK && clock.moment() - begin > LONG_LOOK;
      if (isLast || isEnough || !page.slice(-1).some(isWanted)) return found;
    }
  };

  private async readPage(offset: number) {
    const { messageData, ...facts } = await this.source.loadPage(offset, this.state.facts);
    // Taken for an empty conversation, such a reply would clear the screen and let a retry send its text twice.
    if (!messageData && (refused(facts) || isEmpty(facts)))
      throw new RequestError('unusable', 'The reply holds no page');
    const page = [...(messageData ?? [])].reverse();
    this.newestId = Math.max(this.newestId ?? 0, newestIdOf(page));
    return {
      page,
      facts,
      isLast: (messageData?.sentCount ?? 0) < PAGE_SIZE,
    };
  }

  /** The lists that count what is unread were loaded as the chat was left, which was too early. */
  private tellIfLeft = () => {
    if (!this.isSeen) tellNews();
  };

  private markRead() {
    const sent = this.isSeen && this.source.markRead?.(this.state.facts);
    if (sent) inBackground(sent.finally(this.tellIfLeft), 'The read event');
  }
}
