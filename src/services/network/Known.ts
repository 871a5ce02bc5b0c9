/**
 * What a form knows of the state that its save replaces: what the provider has seen there, and what was sent from here,
 * since an answer may be lost. Anything else is somebody else's change, and the provider learns of it first.
 */
export class Known {
  private readonly states = new Set<string>();

  add(...states: unknown[]) {
    for (const state of states) this.states.add(plain(state));
    return this;
  }

  has = (state: unknown) => this.states.has(plain(state));

  /** Asked right before `sent` is sent. News is told once. */
  isNews(latest: unknown, sent: unknown) {
    const isKnown = this.has(latest);
    this.add(latest, sent);
    return !isKnown;
  }
}

/** A server may keep a text without its last blank, or with other line ends. */
const plain = (state: unknown = '') => JSON.stringify(state).replace(/\\[nr]|\s/g, '');
