import type { AcceptedLogin } from '@/services/account/types';
import type { EndpointName } from '@/services/network/endpointPaths';
import type { Marketplace } from '../../marketplace';
import type { LoggedRequest, NextReply } from '../../marketplace/core/stage';
import type { Account } from '../../marketplace/world/accounts';
import type { Channel } from '../../marketplace/world/codes';
import type { AccountName } from '../../marketplace/world/namedAccounts';
import type { WorldName } from '../../marketplace/world/world';

/** A named account, or one that the walk has signed up. */
type Name = AccountName | (string & {});
/** Features add fields of their own to an account. */
type AccountFields = Account & Record<string, unknown>;

export type Doors = ReturnType<typeof doorsOf>;

/** The marketplace's test controls, typed. */
export function doorsOf({ url, stage }: Marketplace) {
  /** Any door, a feature's too: `door('POST /dev/classes', { account: 'tutor' })`. */
  async function door<Reply = unknown>(route: `${string} /dev/${string}`, body?: object): Promise<Reply> {
    const [method, path] = route.split(' ');
    const response = await fetch(url + path, { method, body: body && JSON.stringify(body) });
    if (!response.ok) throw new Error(`${route} answered ${response.status}: ${await response.text()}`);
    return response.json();
  }

  return {
    url,
    door,
    /** The world itself, to read a feature's table: `classSessions(marketplace.state())`. */
    state: () => stage.world,
    /** A fresh world. It ends every session, so it comes before signing in. */
    world: (name: WorldName = 'default', now?: string | number) => door('POST /dev/world', { name, now }),
    account: (name: Name) => door<AccountFields>(`GET /dev/accounts/${name}`),
    patchAccount: (name: Name, fields: Partial<AccountFields>) => door(`PATCH /dev/accounts/${name}`, fields),
    startSession: (name: Name) => door<AcceptedLogin>(`POST /dev/accounts/${name}/sessions`),
    endSessions: (name: Name) => door(`DELETE /dev/accounts/${name}/sessions`),
    codes: (name: Name) =>
      door<Record<Channel, string | null>>(`GET /dev/codes?account=${encodeURIComponent(name)}`),
    clock: (change: { now: string | number } | { advance: number }) => door('POST /dev/clock', change),

    next: (endpoint: EndpointName, reply: Omit<NextReply, 'until'>) =>
      door('POST /dev/next', { endpoint, ...reply }),
    /** At once, so that no request comes between it and a `hold` behind it. */
    clearNext: async () => stage.forgetPlans(),
    /** Holds the next reply back until the returned function is called. */
    hold(endpoint: EndpointName, reply: NextReply = {}): () => void {
      let release = () => {};
      const until = new Promise<void>((resolve) => {
        release = resolve;
      });
      stage.plan(endpoint, { ...reply, until });
      return release;
    },

    async requests(endpoint?: EndpointName) {
      const all = await door<LoggedRequest[]>('GET /dev/requests');
      return all.filter((request) => !endpoint || request.endpoint === endpoint);
    },
    clearRequests: () => door('DELETE /dev/requests'),
  };
}
