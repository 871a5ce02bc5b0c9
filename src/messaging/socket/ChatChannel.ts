import { Client, type IMessage } from '@stomp/stompjs';
import SockJS from 'sockjs-client';
import { pauseAfter, Timers } from '@/services/clock';
import { inBackground, logFailure } from '@/services/log';
import { serverAddress } from '@/services/network/SafeLink';
import { sessionNumber } from '@/services/session/sessionNumber';
import { StorageUtils } from '@/services/storage/StorageUtils';
import type { Id } from '../routes';
import { type ChatEvent, readFrame } from './readFrame';

export type ChannelSettings = {
  memberId: Id;
  topic: string;
  /** Whom a typing event names, and where it goes. */
  to: Id;
  destinations: () => string[];
  /** A group's events go to each participant in a transaction of their own. */
  usesTransactions?: boolean;
};

type ChannelListeners = {
  onEvent(event: ChatEvent): void;
  /** Whatever was pushed before this has been missed. */
  onSubscribed(): void;
  onLost(): void;
};

export function pairChannel(memberId: Id, peer: Id): ChannelSettings {
  return {
    memberId,
    topic: `/topic/socketChat/user${memberId}-${peer}`,
    to: peer,
    destinations: () => [`/app2/socketChat/user${peer}-${memberId}`],
  };
}

export function groupChannel(memberId: Id, batchId: Id, participants: () => Id[]): ChannelSettings {
  return {
    memberId,
    topic: `/topic/socketChat/batch${batchId}-${memberId}`,
    to: batchId,
    destinations: () =>
      participants().map((participant) => `/app2/socketChat/batch${batchId}-${participant}`),
    usesTransactions: true,
  };
}

const WATCHDOG_PERIOD = 10_000;
const TYPING_PAUSE = 2000;

/** The live side of one open chat. Messages are sent over HTTP; this carries typing and the server's pushes. */
export class ChatChannel {
  private client?: Client;
  private isClosed = false;
  private cancelTypingEnd?: () => void;
  private readonly timers = new Timers();
  private readonly session = sessionNumber();

  constructor(
    private readonly settings: ChannelSettings,
    private readonly listeners: ChannelListeners,
  ) {}

  open(failures = 0) {
    inBackground(this.connect(), 'Connecting the chat');
    this.watch(failures);
  }

  /** On a slow line ten seconds may never be enough, so after the second failure in a row a connection gets longer. */
  private watch(failures: number) {
    const patience = failures < 2 ? WATCHDOG_PERIOD : pauseAfter(failures);
    this.timers.after(patience, () => (this.client?.connected ? this.watch(0) : this.open(failures + 1)));
  }

  close() {
    this.isClosed = true;
    this.timers.cancelAll();
    this.giveUpClient();
  }

  /** Call at every key. A burst makes one "typing" at its start and one "stopped" after its end. */
  noteTyping(name: string | undefined) {
    if (this.cancelTypingEnd) this.cancelTypingEnd();
    else this.sendTyping(true, name);
    this.cancelTypingEnd = this.timers.after(TYPING_PAUSE, () => {
      this.cancelTypingEnd = undefined;
      this.sendTyping(false, name);
    });
  }

  private sendTyping(isUserTyping: boolean, name: string | undefined) {
    const { client } = this;
    if (!client?.connected) return;
    const body = JSON.stringify({ data: { isUserTyping, name, to: this.settings.to } });
    for (const destination of this.settings.destinations()) {
      const transaction = this.settings.usesTransactions ? client.begin() : undefined;
      client.publish({ destination, body, headers: transaction && { transaction: transaction.id } });
      transaction?.commit();
    }
  }

  private async connect() {
    const token = await StorageUtils.getAccessToken();
    if (this.isClosed || this.session !== sessionNumber()) return;
    this.giveUpClient();

    const client: Client = new Client({
      webSocketFactory: () => new SockJS(serverAddress('/wsChat')),
      connectHeaders: { 'X-Auth-Token': token ?? '', memberId: String(this.settings.memberId) },
      // The watchdog does that, and also gives up a connection that never completes.
      reconnectDelay: 0,
      onConnect: () => {
        if (client !== this.client) return;
        client.subscribe(this.settings.topic, (frame) => client === this.client && this.receive(frame));
        this.listeners.onSubscribed();
      },
      onWebSocketClose: () => client === this.client && this.listeners.onLost(),
      onStompError: ({ headers }) => logFailure(`The chat socket refused: ${headers.message}`),
      onWebSocketError: () => logFailure('The chat socket failed'),
    });
    this.client = client;
    client.activate();
  }

  private receive(frame: IMessage) {
    const event = readFrame(frame.body);
    if (!event) return;
    this.listeners.onEvent(event);
    if (event.kind === 'news') frame.ack();
  }

  private giveUpClient() {
    const { client } = this;
    if (!client) return;
    this.client = undefined;
    const socket = client.webSocket;
    // Sends DISCONNECT where it is connected. Its receipt is not waited for: the network may be gone.
    inBackground(client.deactivate(), 'Closing the chat');
    socket?.close();
  }
}
