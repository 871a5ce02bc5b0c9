import { clock } from '@/services/clock';
import { inBackground } from '@/services/log';
import { LocalDatabase, type OutboxKey } from '@/services/storage/LocalDatabase';
import type { QueuedText } from './queuedText';

/** How long a send waits for the database before it goes without a row. */
const PATIENCE = 1500;

/** The lasting side of one outbox. Writes happen in the order of the calls, and none fails. */
export class OutboxRows {
  /** What an earlier run of the app left behind. Nobody knows how those sends ended, so they have failed. */
  readonly restored: Promise<QueuedText[]>;
  private readonly rowIds = new Map<number, number>();
  private lastWrite: Promise<unknown>;

  constructor(private readonly key: OutboxKey) {
    this.restored = this.readTexts();
    this.lastWrite = this.restored;
  }

  /** A text that has a row keeps it. */
  add(text: QueuedText) {
    this.write(async () => {
      if (this.rowIds.has(text.id)) return;
      const row = await LocalDatabase.saveLastMessageSent({ memberId: this.key, body: text.body });
      if (row) this.rowIds.set(text.id, row.id);
    });
    this.update(text);
  }

  /** Settles once all that was written so far is stored, or the database has taken too long. */
  written(): Promise<void> {
    return new Promise((resolve) => {
      const stopWaiting = clock.session.after(PATIENCE, resolve);
      inBackground(this.lastWrite.then(stopWaiting).then(resolve));
    });
  }

  update({ id, afterMessageId, refusal, twinCopyIds = [] }: QueuedText) {
    const note = {
      afterMessageId: afterMessageId ?? null,
      refusal: refusal ?? null,
      twinCopyIds: twinCopyIds.join(),
    };
    this.withRow(id, (rowId) => LocalDatabase.saveSendingNote({ id: rowId, ...note }));
  }

  remove(id: number) {
    this.withRow(id, (rowId) => {
      this.rowIds.delete(id);
      return LocalDatabase.deleteLastMessageSent(rowId);
    });
  }

  private async readTexts() {
    const rows = (await LocalDatabase.getAllUnsentMessages(this.key)) ?? [];
    const notes = rows.length > 0 ? await LocalDatabase.getSendingNotes(this.key) : [];
    return rows.map(({ id, body }): QueuedText => {
      const note = notes?.find((candidate) => candidate.id === id);
      this.rowIds.set(id, id);
      return {
        id,
        body: body ?? '',
        state: 'failed',
        hasFailed: true,
        refusal: note?.refusal ?? undefined,
        afterMessageId: note?.afterMessageId ?? undefined,
        twinCopyIds: note?.twinCopyIds.match(/\d+/g)?.map(Number),
      };
    });
  }

  private withRow(id: number, work: (rowId: number) => Promise<unknown>) {
    this.write(async () => {
      const rowId = this.rowIds.get(id);
      if (rowId !== undefined) await work(rowId);
    });
  }

  private write(work: () => Promise<unknown>) {
    this.lastWrite = this.lastWrite.then(work);
  }
}
