import type { EndpointName } from '@/services/network/endpointPaths';
import { HttpError } from '../marketplace/core/feature';
import { Params } from '../marketplace/core/params';
import { routeOf } from '../marketplace/core/stage';
import * as features from '../marketplace/features';
import { addMessage } from '../marketplace/features/chat';
import { studentDoors } from '../marketplace/features/chat/student';
import { threadsOf } from '../marketplace/features/chat/table';
import { studentFor } from '../marketplace/tables';
import type { AccountName } from '../marketplace/world/namedAccounts';
import { World } from '../marketplace/world/world';

const handlers = new Map(
  Object.values(features)
    .flatMap(({ endpoints = {} }) => Object.entries(endpoints))
    .map(([endpoint, handle]) => [routeOf(endpoint as EndpointName), handle as (call: object) => unknown]),
);

/** The local marketplace in the test's own process, with one chat of the member's. The network is the test's. */
export function innerMarketplace(name: AccountName) {
  const world = new World('default', 'http://127.0.0.1', Date.now());
  const session = world.sessions.start(world.accounts.named(name));
  const [chat] = threadsOf(world, session.account);
  if (!chat) throw new Error('The member has no chat');
  studentDoors?.['POST /dev/chats/silence']?.({ world, params: new Params() });

  return {
    end: () => world.end(),
    memberId: session.account.memberId,
    chat,
    attendeeId: studentFor(world, chat.enquiry).id,
    studentWrites: (messageInfo: string) => addMessage(world, chat.enquiry, { itemType: 'IN', messageInfo }),
    /** What the chat's socket carries. */
    onFrame(deliver: (body: string) => void) {
      const topic = `/topic/socketChat/user${session.account.memberId}-${chat.enquiry.student.seekerMemberId}`;
      world.broker.listeners.add({
        session,
        topics: new Map([['', topic]]),
        unacknowledged: new Set(),
        deliver: (_headers, body) => deliver(body),
        cut() {},
      });
    },
    /** Does what a request asks for, and returns the reply's text. */
    async answer(address: string, body?: unknown) {
      const { pathname, searchParams } = new URL(address);
      const { fields, files } = await readBody(body);
      const handle = handlers.get(pathname);
      if (!handle) throw new HttpError(501, pathname);
      const params = new Params(Object.fromEntries(searchParams), fields);
      return JSON.stringify((await handle({ world, session, params, files })) ?? {});
    },
  };
}

async function readBody(body: unknown) {
  if (!(body instanceof FormData)) return { fields: JSON.parse(String(body ?? '{}')), files: [] };
  const fields: Record<string, string> = {};
  const files: object[] = [];
  for (const [field, value] of body as unknown as Iterable<[string, string | File]>) {
    if (typeof value === 'string') fields[field] = value;
    else {
      const content = Buffer.from(await value.arrayBuffer());
      files.push({ field, filename: value.name, type: value.type, content });
    }
  }
  return { fields, files };
}
