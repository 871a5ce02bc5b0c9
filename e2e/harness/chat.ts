import { expect, type Page } from '@playwright/test';
import type { ChatMessage } from '@/messaging/chatMessage';
import type { Doors } from './doors';

type Thread = { seekerMemberId: number; name: string; enquiryId: number; phoneAccess: string };

/** Of every provider with an inbox, in the order of the thread list. */
export const SMALL_TALK = 0;
export const EVERY_KIND = 1;

/** The chat on screen, and the student at its other end, who says nothing unless told to. */
export async function chatOf(page: Page, marketplace: Doors, place = SMALL_TALK, account = 'tutor') {
  await marketplace.door('POST /dev/chats/silence');
  const thread = (await marketplace.door<Thread[]>(`GET /dev/chats?account=${account}`))[place] as Thread;
  const address = `/dev/chats/${thread.seekerMemberId}` as const;
  const input = page.getByRole('textbox', { name: 'Type a message' });
  const topics = async () =>
    (await marketplace.door<{ topics: string[] }[]>('GET /dev/socket')).flatMap((socket) => socket.topics);

  return {
    ...thread,
    input,
    topics,
    bubble: (text: string | RegExp) => page.getByTestId('message').filter({ hasText: text }),
    student: (action: string, fields?: object) => marketplace.door(`POST ${address}/${action}`, fields),
    patch: (facts: object) => marketplace.door(`PATCH ${address}`, facts),
    /** How often the server holds that text. */
    stored: async (text: string) =>
      (await marketplace.door<ChatMessage[]>(`GET ${address}`)).filter(
        ({ messageInfo }) => messageInfo === text,
      ).length,
    /** What the server says of each file that it holds. */
    files: async () =>
      (await marketplace.door<ChatMessage[]>(`GET ${address}`)).flatMap(({ attachmentDetails }) =>
        attachmentDetails ? [JSON.parse(attachmentDetails)] : [],
      ),

    async open() {
      await page.getByRole('tab', { name: /^Messages/ }).click();
      await page.getByTestId('thread').filter({ hasText: thread.name }).first().click();
      await expect(page.getByTestId('message').last()).toBeVisible();
    },
    untilLive: () => expect.poll(topics).toEqual([expect.stringContaining(`-${thread.seekerMemberId}`)]),
    async send(text: string) {
      await input.fill(text);
      await page.getByRole('button', { name: 'Send', exact: true }).click();
    },
  };
}
