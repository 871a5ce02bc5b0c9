import { Watched } from '@/platform/common/signal';
import { logFailure } from '../log';
import { failureText } from '../network/RequestError';
import { newsCount } from '../news';

export type Page<Row, Extra> = {
  rows: Row[];
  /** What rides on the reply beside the rows; the newest is kept. */
  extra?: Extra;
  /** Where the server says so itself. Otherwise a short page ends the list. */
  isLast?: boolean;
};

/** `offset` counts rows and `pageNumber` pages, both from 0. Rejects when the reply holds no rows. */
export type PageLoader<Row, Extra> = (at: {
  offset: number;
  pageNumber: number;
}) => Promise<Page<Row, Extra>>;

type RowId = string | number;
export type PagedListSettings<Row> = { pageSize: number; idOf: (row: Row) => RowId };

type PagedListState<Row, Extra> = {
  rows: Row[];
  extra?: Extra;
  /** A first page has arrived, so no rows means an empty list. */
  hasLoaded: boolean;
  /** The news that there was when the rows were loaded. Absent until what was last asked for has come. */
  answers?: number;
  /** "refreshing" is a load of the first page that the provider pulled for. */
  firstPage: 'idle' | 'loading' | 'refreshing' | 'failed';
  nextPage: 'idle' | 'loading' | 'failed' | 'ended';
  /** The rows answer an earlier filter or search than the one that was last asked for. */
  isOutdated: boolean;
  /** The provider is not at the list's top. */
  isScrolled: boolean;
  /** Goes up whenever the rows of another filter or search come, which are shown from their top. */
  edition: number;
  /** Why the last load failed, as a sentence. */
  message?: string;
};

/**
 * The engine of every paged list. The offset moves on success only, one page is asked for at a time,
 * late pages are dropped, old rows stay until new ones arrive, and rows are found by id.
 */
export class PagedList<Row, Extra = undefined> extends Watched<PagedListState<Row, Extra>> {
  private loadNumber = 0;
  private underWay?: Promise<boolean>;
  private hasFailed = false;
  /** The loader of the rows that are held, and where it goes on. */
  private next?: { load: PageLoader<Row, Extra>; offset: number; pageNumber: number };
  /** What was done to rows since the last `load`. Its replies may know nothing of it. */
  private rowChanges: ((row: Row) => Row)[] = [];
  private removals = 0;

  constructor(private readonly settings: PagedListSettings<Row>) {
    super({
      rows: [],
      hasLoaded: false,
      firstPage: 'loading',
      nextPage: 'ended',
      isOutdated: false,
      isScrolled: false,
      edition: 0,
    });
  }

  /**
   * Loads the list from its top, and swaps the rows when all that are needed have come: the first page, or
   * every row that is held if the provider has scrolled down. Rows of another `load` start with a first page.
   * It fails without a word if the rows on screen are still the right ones, unless the provider has pulled for it.
   */
  load = (load: PageLoader<Row, Extra>, as: 'loading' | 'refreshing' = 'loading') => {
    const { firstPage } = this.state;
    this.underWay = this.loadFromTop(load);
    this.change({ answers: undefined, firstPage: firstPage === 'refreshing' ? firstPage : as });
    return this.underWay.catch(() => false);
  };

  /** Waits for the load that is under way, or loads without a sign of it. Settles with whether its rows are now shown. */
  catchUp = (load: PageLoader<Row, Extra>) => {
    this.underWay ??= this.loadFromTop(load);
    return this.underWay;
  };

  private async loadFromTop(load: PageLoader<Row, Extra>): Promise<boolean> {
    const loadNumber = ++this.loadNumber;
    const answers = newsCount();
    const { removals } = this;
    this.rowChanges = [];
    const { edition, hasLoaded } = this.state;
    const startsOver = this.next !== undefined && this.next.load !== load;
    this.change({ isOutdated: startsOver });
    try {
      const next = { load, offset: 0, pageNumber: 0 };
      let loaded: ReturnType<typeof this.withPage> | undefined;
      do {
        const page = await load({ offset: next.offset, pageNumber: next.pageNumber });
        if (loadNumber !== this.loadNumber) return false;
        if (removals !== this.removals) return await this.loadFromTop(load);
        next.offset += page.rows.length;
        next.pageNumber += 1;
        loaded = this.withPage(loaded?.rows ?? [], page);
      } while (loaded.nextPage !== 'ended' && !startsOver && this.isShort(loaded.rows));

      this.next = next;
      this.hasFailed = false;
      const rows = this.rowChanges.reduce((changed, change) => changed.map(change), loaded.rows);
      this.change({
        ...loaded,
        rows: this.keepingUnchanged(rows),
        answers,
        hasLoaded: true,
        firstPage: 'idle',
        isOutdated: false,
        ...(startsOver && { isScrolled: false, edition: edition + 1 }),
      });
      return true;
    } catch (error) {
      logFailure('The first page failed', error);
      const wasPulled = ['refreshing', 'failed'].includes(this.state.firstPage);
      if (loadNumber === this.loadNumber) {
        this.hasFailed = true;
        this.change({
          firstPage: hasLoaded && !startsOver && !wasPulled ? 'idle' : 'failed',
          message: failureText(error),
        });
      }
      throw error;
    } finally {
      if (loadNumber === this.loadNumber) this.underWay = undefined;
    }
  }

  /** The view tells whether the provider has left the list's top. */
  setScrolled = (isScrolled: boolean) => {
    if (isScrolled !== this.state.isScrolled) this.change({ isScrolled });
  };

  /** It does not wait for a load from the top, which goes on until it holds this page too. */
  loadNextPage = async (): Promise<void> => {
    const { next, removals } = this;
    const { nextPage, isOutdated } = this.state;
    if (!next || isOutdated || nextPage === 'loading' || nextPage === 'ended') return;
    this.change({ nextPage: 'loading' });
    try {
      // After a failure rows may have left the server's list unseen, and this page would begin too late by as many.
      if (this.hasFailed) await this.catchUp(next.load);
      else {
        const page = await next.load({ offset: next.offset, pageNumber: next.pageNumber });
        if (next === this.next && removals === this.removals) {
          next.offset += page.rows.length;
          next.pageNumber += 1;
          return this.change(this.withPage(this.state.rows, page));
        }
      }
    } catch (error) {
      logFailure('The next page failed', error);
      if (next === this.next) return this.change({ nextPage: 'failed', message: failureText(error) });
    }
    // Rows have moved meanwhile, so this page may begin at the wrong one.
    if (this.state.nextPage === 'loading') this.change({ nextPage: 'idle' });
    await this.loadNextPage();
  };

  /** No such row: no change. The other rows keep their identity, so they are not drawn again. */
  changeRow = (id: RowId, change: (row: Row) => Row) => {
    const changeOne = (row: Row) => (this.isRow(row, id) ? change(row) : row);
    this.rowChanges.push(changeOne);
    this.change({ rows: this.state.rows.map(changeOne) });
  };

  /** For a row that has left the server's list too: the rows behind it have moved up by one there. */
  removeRow = (id: RowId) => {
    const rows = this.state.rows.filter((row) => !this.isRow(row, id));
    if (rows.length === this.state.rows.length) return;
    this.removals += 1;
    if (this.next) this.next.offset = Math.max(0, this.next.offset - 1);
    this.change({ rows });
  };

  /** Whether a provider who has scrolled down would miss rows. New ones may have pushed theirs further down. */
  private isShort(loaded: Row[]) {
    const { isScrolled, rows } = this.state;
    const last = loaded.at(-1);
    if (!isScrolled || !last) return false;
    const place = rows.findIndex((row) => this.isRow(row, this.settings.idOf(last)));
    return loaded.length < rows.length || (place >= 0 && place < rows.length - 1);
  }

  /** A row that came back as it was keeps its identity, and is not drawn again. */
  private keepingUnchanged(rows: Row[]) {
    const held = new Map(this.state.rows.map((row) => [this.settings.idOf(row), row]));
    return rows.map((row) => {
      const before = held.get(this.settings.idOf(row));
      return before && JSON.stringify(before) === JSON.stringify(row) ? before : row;
    });
  }

  private withPage(held: Row[], page: Page<Row, Extra>) {
    // Rows that came in at the top of the server's list push ones that we hold into this page.
    const rows = new Map(held.map((row) => [this.settings.idOf(row), row]));
    for (const row of page.rows) {
      const id = this.settings.idOf(row);
      if (!rows.has(id)) rows.set(id, row);
    }
    const isLast = page.isLast ?? page.rows.length < this.settings.pageSize;
    return {
      rows: [...rows.values()],
      extra: page.extra ?? this.state.extra,
      nextPage: isLast ? ('ended' as const) : ('idle' as const),
    };
  }

  // Ids come as numbers from lists and as texts from links.
  private isRow(row: Row, id: RowId) {
    return String(this.settings.idOf(row)) === String(id);
  }
}
