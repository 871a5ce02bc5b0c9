/**
 * The decoded query and the body of a request, read alike: a query carries every value as text, a JSON body
 * as it is. Null, and its text form in a query, count as absent.
 */
export class Params {
  readonly all: Record<string, unknown>;

  constructor(...sources: unknown[]) {
    this.all = Object.assign({}, ...sources.filter((source) => typeof source === 'object'));
  }

  has(key: string): boolean {
    const value = this.all[key];
    return value !== undefined && value !== null && value !== 'null';
  }

  /** Empty when absent. */
  text(key: string): string {
    const value = this.all[key];
    if (!this.has(key)) return '';
    return typeof value === 'object' ? JSON.stringify(value) : String(value);
  }

  number(key: string): number | undefined;
  number(key: string, whenAbsent: number): number;
  number(key: string, whenAbsent?: number) {
    const text = this.text(key).trim();
    return text !== '' && Number.isFinite(Number(text)) ? Number(text) : whenAbsent;
  }

  flag(key: string): boolean {
    return this.text(key) === 'true';
  }

  /** A record or a list; absent when it is unreadable. Its shape is not checked. */
  json<Value>(key: string): Value | undefined {
    try {
      return JSON.parse(this.text(key));
    } catch {
      return undefined;
    }
  }
}
