import { settled } from '@test/fakeServer';
import { formatDate } from '@/services/dates/DateUtils';
import { raiseSessionNumber } from '@/services/session/sessionNumber';
import { LocalDatabase, outboxKey } from '@/services/storage/LocalDatabase';
import { type ChatMessage, CREATED_PATTERN } from '../chatMessage';
import { Conversation, PAGE_SIZE } from '../conversation/Conversation';
import { type Courier, Outbox } from './Outbox';

jest.mock('@/services/log');

const WORDS = ['Ok', 'Ok', 'Yes', 'a<b & c'];
const HOUR = 3_600_000;

/** A server in another time zone, behind a network that fails in every way. The same seed takes the same course. */
function unreliableWorld(seed: number) {
  let state = seed;
  const chance = () => {
    state = (state * 48_271) % 2_147_483_647;
    return state / 2_147_483_647;
  };
  const world = { chance, isMended: false, messages: [] as ChatMessage[], app: start() };
  const fails = (share: number) => !world.isMended && chance() < share;
  const silence = () =>
    new Promise<never>((_, reject) => setTimeout(reject, chance() < 0.5 ? 0 : 30_000, new Error('lost')));

  function write(messageInfo: string, itemType: 'IN' | 'OUT') {
    const createdDateForApp = formatDate(Date.now() + (seed % 2 ? -5.5 : 3) * HOUR, CREATED_PATTERN);
    const msgId = world.messages.length + 1;
    const message: ChatMessage = { msgId, messageInfo, itemType, type: 'MESSAGE', createdDateForApp };
    world.messages.unshift(message);
    if (world.app.isLive) world.app.conversation.receive({ kind: 'message', message });
  }

  function start() {
    const conversation = new Conversation({
      markRead: async () => {},
      async loadPage(offset) {
        if (fails(0.4)) return silence();
        const page = world.messages.slice(offset, offset + PAGE_SIZE).reverse();
        return { messageData: Object.assign(page, { sentCount: page.length }) };
      },
    });
    const courier: Courier = {
      newestId: conversation.newestId,
      lookBack: conversation.lookBack,
      async post(body) {
        await new Promise((resolve) => setTimeout(resolve, 5));
        if (fails(0.2)) return silence();
        write(body, 'OUT');
        return fails(0.3) ? silence() : { success: true };
      },
    };
    const outbox = new Outbox(outboxKey(1, 'member', seed));
    outbox.onOutcome(() => void conversation.catchUp());
    return { conversation, courier, outbox, isLive: false };
  }

  async function pass(time: number) {
    await jest.advanceTimersByTimeAsync(time);
    await settled();
    const { messages, askedAt } = world.app.conversation.getState();
    world.app.outbox.reconcile(messages, askedAt);
    await settled();
  }

  function restart() {
    raiseSessionNumber();
    jest.clearAllTimers();
    world.app = start();
    void world.app.conversation.catchUp();
  }

  return Object.assign(world, { write, pass, restart });
}

beforeAll(() => LocalDatabase.initDB());
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([1, 2])(
  'of 500 texts with few different words none is lost and none doubled (course %d)',
  async (seed) => {
    const world = unreliableWorld(seed);
    const written: string[] = [];
    const texts = (state: string) => world.app.outbox.getState().texts.filter((text) => text.state === state);
    const retryOne = () => {
      const failed = texts('failed');
      world.app.outbox.retry(failed[Math.floor(world.chance() * failed.length)]?.id ?? 0, world.app.courier);
    };

    while (written.length < 500) {
      const move = world.chance();
      if (move < 0.08) world.restart();
      else if (move < 0.16) world.app.isLive = !world.app.isLive;
      else if (move < 0.24) for (let count = world.chance() * 12; count > 0; count--) world.write('Ok', 'IN');
      else if (move < 0.55) retryOne();
      else if (texts('sending').length === 0) {
        const body = WORDS[Math.floor(world.chance() * WORDS.length)] ?? '';
        written.push(body);
        world.app.outbox.setDraft(body);
        world.app.outbox.send(world.app.courier);
      }
      await world.pass(world.chance() < 0.3 ? 21_000 : 100);
    }

    world.isMended = true;
    world.restart();
    await world.pass(100);
    for (let left = texts('failed').length; left > 0; left--) {
      retryOne();
      await world.pass(100);
    }
    const held = world.messages.flatMap(({ itemType, messageInfo }) =>
      itemType === 'OUT' ? [messageInfo] : [],
    );
    const counts = (all: unknown[]) =>
      [...new Set(WORDS)].map((word) => all.filter((body) => body === word).length);
    expect([counts(held), texts('failed').length]).toEqual([counts(written), 0]);
  },
  120_000,
);
