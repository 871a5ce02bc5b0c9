import { useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { useWatched } from '@/platform/common/signal';
import { loadSound, type Sound } from '@/platform/media/audio';
import { useAccount } from '@/services/account/storedAccount';
import { clock, pauseAfter, Timers } from '@/services/clock';
import { useStableCallback } from '@/services/hooks/useStableCallback';
import { logFailure } from '@/services/log';
import { useOnLeave, useSeen } from '@/services/navigation/screenHooks';
import { tellNews } from '@/services/news';
import type { OutboxKey } from '@/services/storage/LocalDatabase';
import { useChanged } from '@/services/store/hooks';
import type { ChatMessage } from '../chatMessage';
import { outboxOf } from '../outbox/Outbox';
import { useOutcomes } from '../outbox/useOutcomes';
import { type ChannelSettings, ChatChannel } from '../socket/ChatChannel';
import { Conversation, type ConversationSource, type ConversationState } from './Conversation';
import { unsentMessages } from './unsentMessages';

/** One kind of chat. It is read once, but for a channel that is not known yet: for another conversation, mount anew. */
type ChatSettings = ConversationSource & {
  channel?: ChannelSettings;
  outboxKey: OutboxKey;
  post(text: string, signal: AbortSignal): Promise<unknown>;
};

export type ConversationHandle = ReturnType<typeof useConversation>;

/** What `ConversationList` draws from. */
export type ShownConversation = ConversationState &
  Pick<ConversationHandle, 'unsent' | 'textOnItsWay' | 'reload' | 'loadOlder'>;

/** For a chat whose input holds what is unsent: see `useTypedMessage`. */
export const NO_UNSENT: never[] = [];

/** A live conversation with its outbox; draw it with `ConversationList` and `Composer`. */
export function useConversation(given: ChatSettings) {
  const [{ settings, conversation, outbox }] = useState(() => ({
    settings: given,
    conversation: new Conversation(given),
    outbox: outboxOf(given.outboxKey),
  }));
  const state = useWatched(conversation);
  const { sendings } = useWatched(outbox);
  const chime = useChime();
  const channel = useLiveEvents(settings.channel ?? given.channel, conversation);
  const ownName = useAccount().user?.firstName;

  useChanged('refreshChatScreenCount', conversation.reload);
  // After an outage the socket may need a minute to come back, or seem open and be dead. A message's push still comes.
  useChanged('newsCount', () => conversation.receive({ kind: 'news' }));
  useOnLeave(tellNews);

  useOutcomes(outbox, ({ body }) => {
    if (body !== undefined) void conversation.catchUp();
  });

  // Before the paint, so that a text and the server's copy of it are never seen together.
  useLayoutEffect(() => {
    if (sendings.length > 0) outbox.reconcile(state.messages, state.askedAt);
  }, [outbox, sendings, state.messages, state.askedAt]);

  return {
    ...state,
    /** Oldest first. */
    unsent: useMemo(() => unsentMessages(sendings, clock.now(), ownName), [sendings, ownName]),
    /** The id of the last one. */
    textOnItsWay: sendings.findLast(({ state, body }) => state === 'sending' && body !== undefined)?.id,
    outbox,
    outboxKey: settings.outboxKey,
    chime,
    reload: conversation.reload,
    loadOlder: conversation.loadOlder,
    chat: conversation,
    sendText: useStableCallback((text: string) =>
      outbox.sendText(text, conversation, (signal) => settings.post(text, signal)),
    ),
    retry: useStableCallback(({ id = 0, messageInfo = '' }: ChatMessage) =>
      outbox.retry(id, conversation, (signal) => settings.post(messageInfo, signal)),
    ),
    noteTyping: useStableCallback(() => channel.current?.noteTyping(ownName)),
  };
}

/**
 * A page that is asked for after subscribing leaves no gap, and so needs no second one.
 * It waits for the socket no longer than the screen takes to slide in.
 */
const SOCKET_HEAD_START = 300;

/** Opens the conversation and keeps it up to date. Without `settings` there is no socket. */
function useLiveEvents(settings: ChannelSettings | undefined, conversation: Conversation) {
  const current = useRef<ChatChannel>(undefined);
  useSeen(conversation.setSeen);

  useEffect(() => {
    const timers = new Timers();
    timers.after(settings ? SOCKET_HEAD_START : 0, conversation.open);
    const makeUpForFailure = () => {
      conversation.catchUpIfBehind();
      timers.after(pauseAfter(conversation.failures), makeUpForFailure);
    };
    makeUpForFailure();
    const channel =
      settings &&
      new ChatChannel(settings, {
        onEvent: (event) => conversation.receive(event),
        onSubscribed: () => conversation.receive({ kind: 'news' }),
        // The frame that ends it will never come.
        onLost: () => conversation.receive({ kind: 'typing', isTyping: false }),
      });
    current.current = channel;
    channel?.open();
    return () => {
      timers.cancelAll();
      channel?.close();
    };
  }, [settings, conversation]);

  return current;
}

function useChime() {
  const sound = useRef<Sound>(undefined);
  useEffect(() => {
    const onError = () => logFailure('The chat sound could not be played');
    const loaded = loadSound(require('@assets/sounds/new_chat.mp3'), { onError });
    sound.current = loaded;
    return loaded.release;
  }, []);
  return useStableCallback(() => {
    sound.current?.seekTo(0);
    sound.current?.play();
  });
}
