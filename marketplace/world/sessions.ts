import { randomUUID } from 'node:crypto';
import type { Account } from './accounts';
import type { Broker } from './broker';

export interface Session {
  token: string;
  account: Account;
  /** The administrator who acts as this member. */
  admin?: Account;
}

/** The app's access tokens, and the one-time tokens that sign a member in on a web page. */
export class Sessions {
  private readonly byToken = new Map<unknown, Session>();
  private readonly loginTokens = new Map<string, Account>();
  private readonly broker: Broker;

  constructor(broker: Broker) {
    this.broker = broker;
  }

  start(account: Account, admin?: Account): Session {
    const session = { token: randomUUID(), account, admin };
    this.byToken.set(session.token, session);
    return session;
  }

  find(token: unknown): Session | undefined {
    return this.byToken.get(token);
  }

  end(session: Session) {
    this.byToken.delete(session.token);
    this.broker.cutAll(session);
  }

  endAllOf(account: Account) {
    for (const session of this.byToken.values()) if (session.account === account) this.end(session);
  }

  issueLoginToken(account: Account): string {
    const token = randomUUID();
    this.loginTokens.set(token, account);
    return token;
  }

  redeemLoginToken(token: string): Account | undefined {
    const account = this.loginTokens.get(token);
    this.loginTokens.delete(token);
    return account;
  }
}
