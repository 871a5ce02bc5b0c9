import { createQueue } from '@/platform/common/queue';
import { clock } from '@/services/clock';
import { jsonText, record, required, text, textOrNumber } from '@/services/network/fields';
import { filesKey, LocalDatabase, type OutboxKey } from '@/services/storage/LocalDatabase';
import { lookOfText, type Sending } from './sending';

/** How long a send waits for the database before it goes without a row. */
const PATIENCE = 1500;

type Content = Pick<Sending, 'look' | 'version' | 'name' | 'body'>;

const readFile = jsonText(record({ look: required(text), version: textOrNumber, name: text }));

/** The lasting side of a chat's outbox. Writes happen in the order of the calls, and none fails. */
export class OutboxRows {
  /** What an earlier run of the app left behind. Nobody knows how those sends ended, so they have failed. */
  readonly sendings: Promise<Sending[]>;
  private readonly inTurn = createQueue();
  private readonly rowIds = new Map<number, number | undefined>();

  constructor(private readonly key: OutboxKey) {
    this.sendings = this.inTurn(async () => [
      ...(await this.read(key, (body) => ({ look: lookOfText(body), body }))),
      ...(await this.read(filesKey(key), readFile)),
    ]);
  }

  save({ id, look, version, name, body, afterMessageId, refusal }: Sending) {
    void this.inTurn(async () => {
      if (!this.rowIds.has(id)) {
        const row =
          body === undefined
            ? { memberId: filesKey(this.key), body: JSON.stringify({ look, version, name }) }
            : { memberId: this.key, body };
        this.rowIds.set(id, (await LocalDatabase.saveLastMessageSent(row))?.id);
      }
      const rowId = this.rowIds.get(id);
      if (rowId === undefined) return;
      const note = { afterMessageId: afterMessageId ?? null, refusal: refusal ?? null };
      await LocalDatabase.saveSendingNote({ id: rowId, ...note });
    });
  }

  /** For good: a later `save` does nothing. */
  remove(id: number) {
    void this.inTurn(async () => {
      const rowId = this.rowIds.get(id);
      this.rowIds.set(id, undefined);
      if (rowId !== undefined) await LocalDatabase.deleteLastMessageSent(rowId);
    });
  }

  /** Settles once all that was written so far is stored, or the database has taken too long. */
  written(): Promise<void> {
    const patience = new Promise<void>((resolve) => void clock.session.after(PATIENCE, resolve));
    return Promise.race([this.inTurn(async () => {}), patience]);
  }

  private async read(key: OutboxKey, contentOf: (body: string) => Content | undefined) {
    const rows = (await LocalDatabase.getAllUnsentMessages(key)) ?? [];
    const notes = rows.length > 0 ? await LocalDatabase.getSendingNotes(key) : [];
    return rows.flatMap(({ id, body }): Sending | [] => {
      const content = contentOf(body);
      if (!content) return [];
      const note = notes?.find((candidate) => candidate.id === id);
      this.rowIds.set(id, id);
      return {
        ...content,
        id,
        state: 'failed',
        request: new AbortController(),
        refusal: note?.refusal ?? undefined,
        afterMessageId: note?.afterMessageId ?? undefined,
      };
    });
  }
}
