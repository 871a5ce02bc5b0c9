import { randomInt } from 'node:crypto';
import type { Account } from './accounts';
import { MINUTE, type WorldClock } from './clock';

export type Channel = 'phone' | 'email';

interface SentCode {
  channel: Channel;
  code: string;
  sentAt: number;
  isUsed: boolean;
}

const CODE_LIFETIME = 10 * MINUTE;

let isPrinting = false;

/** For a person who tries the app: the console stands in for their phone and their mailbox. */
export function printSentCodes() {
  isPrinting = true;
}

/** The codes that a real marketplace would send by SMS or e-mail. Only the newest of a channel counts. */
export class OneTimeCodes {
  private readonly sent = new Map<Account, SentCode[]>();
  private readonly clock: WorldClock;

  constructor(clock: WorldClock) {
    this.clock = clock;
  }

  send(account: Account, channel: Channel, digits = 6): string {
    const code = String(randomInt(10 ** (digits - 1), 10 ** digits));
    const sent = { channel, code, sentAt: this.clock.now(), isUsed: false };
    this.sent.set(account, [sent, ...this.history(account)]);
    const contact = channel === 'phone' ? account.mobileNumber : account.email;
    if (isPrinting) console.log(`One-time code for ${contact}: ${code}`);
    return code;
  }

  /** True once for the right code, while it is fresh. */
  redeem(account: Account, channel: Channel, code: string): boolean {
    const newest = this.newest(account, channel);
    if (newest?.code !== code || newest.isUsed) return false;
    if (this.clock.now() - newest.sentAt > CODE_LIFETIME) return false;
    newest.isUsed = true;
    return true;
  }

  /** For a contact that has changed: a code that went to the old one proves nothing about the new. */
  withdraw(account: Account, channel: Channel) {
    const newest = this.newest(account, channel);
    if (newest) newest.isUsed = true;
  }

  /** Newest first. */
  history(account: Account): SentCode[] {
    return this.sent.get(account) ?? [];
  }

  lastSentTo(account: Account): Record<Channel, string | null> {
    return {
      phone: this.newest(account, 'phone')?.code ?? null,
      email: this.newest(account, 'email')?.code ?? null,
    };
  }

  private newest(account: Account, channel: Channel) {
    return this.history(account).find((sent) => sent.channel === channel);
  }
}
