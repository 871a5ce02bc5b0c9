import { Watched } from '@/platform/common/signal';
import { logFailure } from '../log';
import { failureText } from '../network/RequestError';
import { newsCount } from '../news';

export type Page<Row, Extra> = {
  rows: Row[];
  /** What rides on the reply beside the rows; the newest is kept. */
  extra?: Extra;
  isLast: boolean;
};

/** `offset` counts rows and `pageNumber` pages, both from 0. Rejects when the reply holds no rows. */
export type PageLoader<Row, Extra> = (at: {
  offset: number;
  pageNumber: number;
}) => Promise<Page<Row, Extra>>;

export type RowId = string | number;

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

/** Rows from the list's top on, and where they go on. */
type Stretch<Row, Extra> = {
  load: PageLoader<Row, Extra>;
  /** The news that there was when it was begun. Absent once a later load has failed. */
  answers?: number;
  rows: Row[];
  extra?: Extra;
  offset: number;
  pageNumber: number;
  /** Since the last one that brought a new row. */
  emptyPages: number;
  hasEnded: boolean;
};

/** A list whose pages cannot be read, or repeat what is held, would be asked for without end. */
const MOST_EMPTY_PAGES = 2;

/**
 * The engine of every paged list. It makes one request at a time: the page that the provider has scrolled to, else the
 * next one of those that load the list again from its top. Old rows stay until all that replace them have come. An
 * offset moves on only with its own page, and rows are found by id.
 */
export class PagedList<Row, Extra = undefined> extends Watched<PagedListState<Row, Extra>> {
  private shown?: Stretch<Row, Extra>;
  /** What is loaded again from the top, to take the place of what is shown. */
  private fresh?: Stretch<Row, Extra>;
  /** A switch hides the other rows, so that those on screen may come from any page. */
  private showsSome = false;
  /** For the fresh rows, which may be fewer or others than those shown. */
  private nextPageWaits = false;
  private underWay?: Promise<void>;
  private runNumber = 0;
  private removals = 0;
  /** What was done to rows since the fresh ones were first asked for. Their pages may know nothing of it. */
  private rowChanges: ((row: Row) => Row)[] = [];

  constructor(private readonly idOf: (row: Row) => RowId) {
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
   * Loads the list from its top at once, whatever is under way, and swaps the rows when all that are needed have come:
   * the first page, or every row that is held if the provider has scrolled down or sees only some. Rows of another
   * `load` start with a first page. It fails without a word if the rows on screen are still the right ones, unless the
   * provider has pulled for it.
   */
  load = (load: PageLoader<Row, Extra>, as: 'loading' | 'refreshing' = 'loading') => {
    const { firstPage } = this.state;
    const isOutdated = this.shown !== undefined && this.shown.load !== load;
    this.startFromTop(load);
    this.nextPageWaits ||= isOutdated || !this.needsAllRows();
    this.change({
      answers: undefined,
      isOutdated,
      firstPage: firstPage === 'refreshing' ? firstPage : as,
    });
    this.underWay = this.run();
    return this.underWay.catch(() => undefined);
  };

  /** Waits for what is under way, or loads without a sign of it: where only the next page is missing, that one. */
  catchUp = (load: PageLoader<Row, Extra>) => {
    if (this.underWay) return this.underWay;
    const isUpToDate = this.shown?.answers === newsCount();
    if (isUpToDate && this.state.nextPage === 'failed') this.change({ nextPage: 'loading' });
    else this.startFromTop(load);
    this.underWay = this.run();
    return this.underWay;
  };

  loadNextPage = async (): Promise<void> => {
    const { nextPage, isOutdated } = this.state;
    if (!this.shown || isOutdated || nextPage === 'loading' || nextPage === 'ended') return;
    if (this.nextPageWaits && !this.fresh) this.startFromTop(this.shown.load);
    this.change({ nextPage: 'loading', answers: undefined });
    this.underWay ??= this.run();
    await this.underWay.catch(() => undefined);
  };

  private startFromTop(load: PageLoader<Row, Extra>) {
    const { extra } = this.state;
    const start = { rows: [], offset: 0, pageNumber: 0, emptyPages: 0, hasEnded: false };
    this.fresh = { load, answers: newsCount(), extra, ...start };
    this.rowChanges = [];
  }

  /** Makes one request after the other until nothing is wanted. A newer run drops what is under way in this one. */
  private async run(): Promise<void> {
    const runNumber = ++this.runNumber;
    let failure: { error: unknown } | undefined;
    for (;;) {
      const isNextPage = this.state.nextPage === 'loading' && !this.nextPageWaits;
      const part = isNextPage ? 'shown' : 'fresh';
      const stretch = this[part];
      if (!stretch) break;
      const { removals } = this;
      try {
        const page = await stretch.load({ offset: stretch.offset, pageNumber: stretch.pageNumber });
        if (runNumber !== this.runNumber) return;
        // Rows have moved up meanwhile, so this page may begin at the wrong one.
        if (removals !== this.removals) continue;
        // The rows as they are now: some may have been changed meanwhile.
        const longer = this.withPage(this[part] ?? stretch, page);
        if (isNextPage) this.show(longer, { nextPage: longer.hasEnded ? 'ended' : 'idle' });
        else if (this.isEnough(longer)) this.showFresh(longer);
        else this.fresh = longer;
      } catch (error) {
        if (runNumber !== this.runNumber) return;
        logFailure('A page of a list failed', error);
        failure = { error };
        this.fail(isNextPage, failureText(error));
      }
    }
    this.underWay = undefined;
    if (failure) throw failure.error;
    this.change({ answers: this.shown?.answers });
  }

  private show(shown: Stretch<Row, Extra>, fields?: Partial<PagedListState<Row, Extra>>) {
    this.shown = shown;
    this.change({ rows: shown.rows, extra: shown.extra, ...fields });
  }

  private showFresh(fresh: Stretch<Row, Extra>) {
    const { isOutdated, edition, nextPage } = this.state;
    const changed = this.rowChanges.reduce((rows, change) => rows.map(change), fresh.rows);
    const isMoreWanted = !isOutdated && (nextPage === 'loading' || nextPage === 'failed');
    this.fresh = undefined;
    this.nextPageWaits = false;
    this.show(
      { ...fresh, rows: this.keepingUnchanged(changed) },
      {
        hasLoaded: true,
        firstPage: 'idle',
        nextPage: fresh.hasEnded ? 'ended' : isMoreWanted ? 'loading' : 'idle',
        isOutdated: false,
        ...(isOutdated && { isScrolled: false, edition: edition + 1 }),
      },
    );
  }

  private fail(isNextPage: boolean, message: string) {
    const { hasLoaded, isOutdated, firstPage, nextPage } = this.state;
    if (nextPage === 'loading') this.change({ nextPage: 'failed', message });
    if (isNextPage) return;
    this.fresh = undefined;
    if (this.shown) this.shown = { ...this.shown, answers: undefined };
    const isSilent = hasLoaded && !isOutdated && firstPage !== 'refreshing' && firstPage !== 'failed';
    this.change({ firstPage: isSilent ? 'idle' : 'failed', message });
  }

  /** The view tells whether the provider has left the list's top. */
  setScrolled = (isScrolled: boolean) => {
    if (isScrolled !== this.state.isScrolled) this.change({ isScrolled });
  };

  setShowsSome = (showsSome: boolean) => {
    this.showsSome = showsSome;
  };

  private needsAllRows() {
    return this.state.isScrolled || this.showsSome;
  }

  /** No such row: no change. The other rows keep their identity, so they are not drawn again. */
  changeRow = (id: RowId, change: (row: Row) => Row) => {
    const changeOne = (row: Row) => (this.isRow(row, id) ? change(row) : row);
    this.rowChanges.push(changeOne);
    if (this.shown) this.show({ ...this.shown, rows: this.shown.rows.map(changeOne) });
  };

  /** For a row that has left the server's list too: the rows behind it have moved up by one there. */
  removeRow = (id: RowId) => {
    const without = (stretch: Stretch<Row, Extra>) => {
      const rows = stretch.rows.filter((row) => !this.isRow(row, id));
      return { ...stretch, rows, offset: stretch.offset - stretch.rows.length + rows.length };
    };
    if (!this.shown?.rows.some((row) => this.isRow(row, id))) return;
    this.removals += 1;
    if (this.fresh) this.fresh = without(this.fresh);
    this.show(without(this.shown));
  };

  /** New rows may have pushed those of a provider who has scrolled down further down. */
  private isEnough({ rows: loaded, hasEnded }: Stretch<Row, Extra>) {
    const { isOutdated, rows } = this.state;
    const last = loaded.at(-1);
    if (!this.needsAllRows() || isOutdated || hasEnded || !last) return true;
    const place = rows.findIndex((row) => this.isRow(row, this.idOf(last)));
    return loaded.length >= rows.length && (place < 0 || place === rows.length - 1);
  }

  /** A row that came back as it was keeps its identity, and is not drawn again. */
  private keepingUnchanged(rows: Row[]) {
    const held = new Map(this.state.rows.map((row) => [this.idOf(row), row]));
    return rows.map((row) => {
      const before = held.get(this.idOf(row));
      return before && JSON.stringify(before) === JSON.stringify(row) ? before : row;
    });
  }

  private withPage(stretch: Stretch<Row, Extra>, page: Page<Row, Extra>): Stretch<Row, Extra> {
    // Rows that came in at the top of the server's list push ones that we hold into this page.
    const rows = new Map(stretch.rows.map((row) => [this.idOf(row), row]));
    for (const row of page.rows) {
      const id = this.idOf(row);
      if (!rows.has(id)) rows.set(id, row);
    }
    const emptyPages = rows.size > stretch.rows.length ? 0 : stretch.emptyPages + 1;
    return {
      ...stretch,
      rows: [...rows.values()],
      extra: page.extra ?? stretch.extra,
      offset: stretch.offset + page.rows.length,
      pageNumber: stretch.pageNumber + 1,
      emptyPages,
      hasEnded: page.isLast || emptyPages === MOST_EMPTY_PAGES,
    };
  }

  // Ids come as numbers from lists and as texts from links.
  private isRow(row: Row, id: RowId) {
    return String(this.idOf(row)) === String(id);
  }
}
