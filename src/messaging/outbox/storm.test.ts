import { dice } from '@test/dice';
import { settled, signIn } from '@test/fakeServer';
import { innerMarketplace } from '@test/innerMarketplace';
import { act, renderHook } from '@testing-library/react-native';
import type { SharedItem } from '@/platform/outside/sharedItems';
import { raiseSessionNumber } from '@/services/session/sessionNumber';
import { LocalDatabase, outboxKey } from '@/services/storage/LocalDatabase';
import { postMessage } from '../api';
import { useAttachments } from '../attachments/useAttachments';
import { useStudentChat } from '../chat/useStudentChat';
import { useConversation } from '../conversation/useConversation';
import { useEnquiryConversation } from '../enquiry/useEnquiryConversation';
import { loadStudentConversation } from '../enrolled/api';
import { useSharing } from '../sharing/useSharing';
import type { ChatChannel } from '../socket/ChatChannel';
import { readFrame } from '../socket/readFrame';
import type { Sending } from './sending';
import { useOutcomes } from './useOutcomes';
import { useTypedMessage } from './useTypedMessage';

// The chat stands in no navigator here, and is always in front.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
}));

/** The open chat's socket. */
const mockLine: { isCut?: boolean; listeners?: ConstructorParameters<typeof ChatChannel>[1] } = {};
jest.mock('../socket/ChatChannel', () => ({
  ...jest.requireActual('../socket/ChatChannel'),
  ChatChannel: class {
    constructor(_: unknown, listeners: typeof mockLine.listeners) {
      mockLine.listeners = listeners;
    }
    open() {
      if (!mockLine.isCut) mockLine.listeners?.onSubscribed();
    }
    close() {
      mockLine.listeners = undefined;
    }
  },
}));

/** Swallows requests, holds them up and loses answers; some failures are told at once, others never. */
function badNetwork(answer: (address: string, body: unknown) => Promise<string>, chance: () => number) {
  const network = { isMended: false };
  const happens = (share: number) => !network.isMended && chance() < share;

  function travel(address: string, body: unknown, signal?: AbortSignal | null) {
    return new Promise<Response>((resolve, reject) => {
      const lose = () => reject(new TypeError('Network request failed'));
      signal?.addEventListener('abort', lose);
      async function arrive() {
        if (signal?.aborted) return;
        if (happens(0.15)) return happens(0.5) && lose();
        const text = await answer(address, body);
        if (happens(0.15)) return happens(0.5) && lose();
        setTimeout(() => resolve(new Response(text, { status: happens(0.03) ? 502 : 200 })), 5);
      }
      setTimeout(arrive, happens(0.05) ? chance() * 40_000 : 5);
    });
  }

  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, { body, signal } = {}) => {
    const url = String(address);
    return url.startsWith('data:') ? new Response(url) : travel(url, body, signal);
  });
  globalThis.XMLHttpRequest = class {
    upload = {};
    status = 0;
    responseText = '';
    onload = () => {};
    onerror = () => {};
    onabort = () => {};
    private address = '';
    private readonly abortion = new AbortController();
    open(_method: string, address: string) {
      this.address = address;
    }
    setRequestHeader() {}
    abort() {
      this.abortion.abort();
      this.onabort();
    }
    send(form: FormData) {
      const load = async (response: Response) => {
        this.status = response.status;
        this.responseText = await response.text();
        this.onload();
      };
      travel(this.address, form, this.abortion.signal).then(load, () => this.onerror());
    }
  } as never;
  return network;
}

beforeAll(() => LocalDatabase.initDB());
beforeEach(() => {
  jest.useFakeTimers();
  // The app waits a random time before it tries again. The same seed must take the same course.
  jest.spyOn(Math, 'random').mockReturnValue(0.5);
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const WORDS = ['Ok', 'Ok', 'Yes', 'a<b & c\nd'];
const NAMES = ['a.txt', 'a.txt', 'b.txt'];
const fileOf = ({ name = '', version }: Pick<Sending, 'name' | 'version'>) => ({
  uri: 'data:,text',
  name,
  type: 'text/plain',
  size: Number(version),
});

/** `STORM="7 20 1000" npx jest storm` runs twenty storms of 1,000 messages, from seed 7 on. */
const [firstSeed = 1, seeds = 1, count = 300] = (process.env.STORM ?? '1').split(' ').map(Number);

const SEEDS = Array.from({ length: seeds }, (_, place) => firstSeed + place);

/** The tutor at the phone, in a storm. */
async function beginStorm(seed: number) {
  const { chance, oneOf } = dice(seed);
  const server = innerMarketplace('tutor');
  const network = badNetwork(server.answer, chance);
  await signIn(server.memberId);
  const old = server.chat.messages.length;
  return {
    chance,
    oneOf,
    server,
    network,
    arrived: () =>
      server.chat.messages
        .slice(old)
        .filter(({ itemType }) => itemType === 'OUT')
        .map(({ messageInfo = '', attachmentDetails }) =>
          attachmentDetails ? String(JSON.parse(attachmentDetails).contentName) : messageInfo,
        ),
    /** Does something, and lets time pass. */
    pass: (time: number, move = () => {}) =>
      act(async () => {
        move();
        await jest.advanceTimersByTimeAsync(time);
        for (let turn = 0; turn < 10; turn++) await settled();
      }),
  };
}

test.each(SEEDS)(
  'in a storm nothing is lost, doubled or out of turn (seed %d)',
  async (seed) => {
    const { chance, oneOf, server, network, arrived, ...storm } = await beginStorm(seed);
    const { seekerMemberId } = server.chat.enquiry.student;
    server.onFrame((body) => {
      const event = readFrame(body);
      if (event && !mockLine.isCut) mockLine.listeners?.onEvent(event);
    });

    const openChat = () =>
      renderHook(() => {
        const { conversation, threadId, attendeeId } = useStudentChat({ seekerMemberId });
        const attachments = useAttachments(conversation, { msgThreadId: threadId, attendeeId });
        useOutcomes(conversation.outbox, ({ state, body, name = '' }) => {
          if (state === 'failed') hasFailed.add(body ?? name);
        });
        return { ...conversation, ...attachments };
      });
    let screen = openChat();
    const chat = () => screen.result.current;
    const failedTexts = () => chat().unsent.filter((text) => text.isMessageFailed && !text.isSending);

    /** All that the provider has sent, and of that what was ever shown as failed. */
    const sent: string[] = [];
    const hasFailed = new Set<string>();

    async function pass(time: number, move?: () => void) {
      await storm.pass(time, move);
      for (const { messageInfo = '' } of failedTexts()) hasFailed.add(messageInfo);
      for (const { name = '' } of chat().notSent) hasFailed.add(name);
    }

    function write() {
      const text = chance() < 0.3 ? `Text ${sent.length}` : oneOf(WORDS);
      sent.push(text);
      void chat().sendText(text);
    }

    function chooseFiles() {
      const names = [oneOf(NAMES), `file ${sent.length}`].slice(0, chance() < 0.5 ? 1 : 2);
      // Two files of one name have different sizes.
      chat().showPreview(names.map((name) => fileOf({ name, version: sent.length })));
      sent.push(...names);
    }

    /** With the app itself, what was on its way to the phone or from it is gone. */
    function restart(isWholeApp: boolean) {
      screen.unmount();
      if (isWholeApp) raiseSessionNumber();
      if (isWholeApp) jest.clearAllTimers();
      screen = openChat();
    }

    function cutOrMendSocket() {
      mockLine.isCut = !mockLine.isCut;
      if (mockLine.isCut) mockLine.listeners?.onLost();
      else mockLine.listeners?.onSubscribed();
    }

    /** Sends again what is shown as failed. False when there is nothing. */
    function tryAgain() {
      const text = oneOf(failedTexts());
      if (chat().chosen.length > 0) void chat().send(false);
      else if (chat().notSent.length > 0) chat().showPreview(chat().notSent.map(fileOf));
      else if (text) chat().retry(text);
      else return false;
      return true;
    }

    function move() {
      const roll = chance();
      if (chat().progress) return;
      if (chat().chosen.length + chat().notSent.length > 0) tryAgain();
      else if (roll < 0.08) cutOrMendSocket();
      else if (roll < 0.15) for (let left = chance() * 12; left > 0; left--) server.studentWrites('Ok');
      else if (roll < 0.25) chooseFiles();
      else if (roll < 0.6) write();
      else tryAgain();
    }

    const { messages } = server.chat;
    while (sent.length < count) {
      // On a slow line a lost one is looked for among the last hundred messages only, so the storm abates in time.
      const enough = messages.length + 80;
      network.isMended = false;
      while (sent.length < count && messages.length < enough) {
        if (chance() < 0.05 && chat().chosen.length === 0) restart(chance() < 0.5);
        await pass(chance() < 0.2 ? 21_000 : chance() * 200, move);
      }

      network.isMended = true;
      mockLine.isCut = false;
      await pass(100_000);
      let isLeft = true;
      while (isLeft || chat().isSending || chat().notSent.length > 0) {
        await pass(1000, () => {
          isLeft = tryAgain();
        });
      }
    }
    expect(arrived().sort()).toEqual([...sent].sort());
    for (const kind of [/^Text \d/, /^file \d/]) {
      const inTurn = (all: string[]) => all.filter((text) => kind.test(text) && !hasFailed.has(text));
      expect(inTurn(arrived())).toEqual(inTurn(sent));
    }
    server.end();
  },
  600_000,
);

type Server = ReturnType<typeof innerMarketplace>;

const INPUTS = {
  enquiry: ({ chat: { enquiry } }: Server) =>
    useEnquiryConversation(enquiry.enqId, enquiry.student.seekerMemberId, 'Asha'),
  'enrolled student': ({ attendeeId }: Server) =>
    useConversation({
      outboxKey: outboxKey(1, 'attendee', attendeeId),
      loadPage: (offset) => loadStudentConversation(attendeeId, offset),
      post: (message, signal) => postMessage({ attendeeId, message }, signal),
    }),
};

test.each(SEEDS.flatMap((seed) => Object.entries(INPUTS).map(([name, open]) => [name, seed, open] as const)))(
  "in a storm over an %s's input nothing is lost or doubled (seed %d)",
  async (_, seed, useChat) => {
    const { chance, oneOf, server, network, arrived, pass } = await beginStorm(seed);
    const open = () =>
      renderHook(() => {
        const conversation = useChat(server);
        return { ...conversation, ...useTypedMessage(conversation, () => {}) };
      });
    let screen = open();
    const input = () => screen.result.current;
    const sent: string[] = [];

    while (sent.length < count / 2) {
      if (chance() < 0.1) {
        screen.unmount();
        screen = open();
      }
      await pass(chance() < 0.2 ? 21_000 : chance() * 200, () => {
        if (input().isSending) return;
        // A draw lies between the two, as it does for fingers.
        if (input().message === '') input().setMessage(chance() < 0.5 ? `Text ${sent.length}` : oneOf(WORDS));
        else {
          if (!input().unsent.some((text) => text.isMessageFailed)) sent.push(input().message);
          input().sendMessage();
        }
      });
    }
    network.isMended = true;
    for (let turn = 0; turn < 5; turn++) await pass(100_000, () => input().sendMessage());
    expect(input().message).toBe('');
    expect(arrived().sort()).toEqual([...sent].sort());
    server.end();
  },
  600_000,
);

test.each(SEEDS)(
  'what is shared in a storm reaches the student once (seed %d)',
  async (seed) => {
    const { server, arrived, pass } = await beginStorm(seed);
    const { threadId: mt, enquiry } = server.chat;
    const row = { name: 'Asha', memberId: enquiry.student.seekerMemberId, mt };
    const sent: string[] = [];
    for (let round = 0; round < count / 20; round++) {
      const files = ['a', 'b', 'c'].map((name) => `${name}${round}.txt`);
      const shares: [SharedItem[], string[]][] = [
        [[{ text: `Text ${round}` }], [`\nText ${round}\n`]],
        [files.map((fileName) => ({ filePath: 'data:,text', contentUri: 'data:,text', fileName })), files],
      ];
      for (const [items, names] of shares) {
        const { result, unmount } = renderHook(() => useSharing(items));
        await pass(0, () => result.current.setChosen([row]));
        do await pass(150_000, () => result.current.send(false));
        while (result.current.notSent.length > 0 || result.current.isSending);
        sent.push(...names);
        unmount();
      }
    }
    expect(arrived().sort()).toEqual(sent.sort());
    server.end();
  },
  600_000,
);
