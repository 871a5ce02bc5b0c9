import type { EndpointName } from '@/services/network/endpointPaths';
import type { Account } from '../world/accounts';
import type { Session } from '../world/sessions';
import type { SentFile } from '../world/uploads';
import type { World } from '../world/world';
import type { Params } from './params';

/** What one feature of the app needs of the marketplace. `features/index.ts` lists them. */
export interface Feature {
  /** Made by `handlers`, which holds each to its endpoint's reply. */
  endpoints?: CheckedHandlers;
  /** Test controls, such as `'POST /dev/enquiries/:id'`. The path's values are among the `params`. */
  doors?: Record<`${'GET' | 'POST' | 'PATCH' | 'DELETE'} /dev/${string}`, Door>;
  /** Buttons on the web pages that open with a login token. */
  pageActions?: PageAction[];
  socket?: SocketRules;
}

export type Handler = (call: Call) => unknown;
export type CheckedHandlers = Partial<Record<EndpointName, Handler>> & { readonly isChecked: true };
export type Door = (call: { world: World; params: Params }) => unknown;

export interface Call {
  world: World;
  params: Params;
  /** The file parts of a multipart request; `world.uploads.keep` stores one. */
  files: SentFile[];
  /** Absent for a visitor and for a token that has ended. */
  session: Session | undefined;
}

export interface MemberCall extends Call {
  account: Account;
  session: Session;
}

/** For members only. The member is the token's, whatever the request says about itself. */
export function signedIn<Reply>(handler: (call: MemberCall) => Reply): (call: Call) => Reply {
  return ({ session, ...call }) => {
    if (!session) throw new HttpError(403, 'Not signed in');
    return handler({ ...call, session, account: session.account });
  };
}

/** Thrown by a handler or a door to answer with another status than 200. */
export class HttpError extends Error {
  readonly statusCode: number;

  constructor(statusCode: number, message: string) {
    super(message);
    this.statusCode = statusCode;
  }
}

export interface PageVisit {
  world: World;
  account: Account;
  path: string;
  params: Params;
}

export interface PageAction {
  label: string;
  isOffered(visit: PageVisit): boolean;
  /** Changes the world and returns the sentence that confirms it. */
  run(visit: PageVisit): string;
  /** The path that the browser is sent to afterwards; without one it stays on the page. */
  leadsTo?: string;
}

interface SocketMember {
  world: World;
  account: Account;
}

/** A subscription or a frame that no feature allows ends its connection with an ERROR frame. */
export interface SocketRules {
  maySubscribe(member: SocketMember, topic: string): boolean;
  /** Acts on a sent frame, as a rule with `world.broker.publish`. False refuses it. */
  receive(member: SocketMember, destination: string, body: string): boolean;
}
