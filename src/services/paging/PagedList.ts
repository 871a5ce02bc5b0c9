import { Watched } from '@/platform/common/signal';
import { logFailure } from '../log';
import { failureText } from '../network/RequestError';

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
  /** "refreshing" is a load of the first page that the provider pulled for. */
  firstPage: 'idle' | 'loading' | 'refreshing' | 'failed';
  nextPage: 'idle' | 'loading' | 'failed' | 'ended';
  /** The rows answer an earlier filter or search than the one that was last asked for. */
  isOutdated: boolean;
  /** Goes up whenever the list starts over with a first page alone, so that it is shown from its top. */
  edition: number;
  /** Why the last load failed, as a sentence. */
  message?: string;
};

const TOP = { first: 0, last: 0 };
/** A reload begins this far above the place, in case rows have left the server's list there. */
const SPARE_PAGES = 0.5;

/**
 * The engine of every paged list. The offset moves on success only, one page is asked for at a time,
 * late pages are dropped, old rows stay until new ones arrive, and rows are found by id.
 */
export class PagedList<Row, Extra = undefined> extends Watched<PagedListState<Row, Extra>> {
  private loadNumber = 0;
  /** The loader of the rows that are held, and where it goes on. */
  private next?: { load: PageLoader<Row, Extra>; offset: number; pageNumber: number };
  /** The positions of the rows on screen. */
  private place = TOP;
  /** The rows above this position were left out of the last reload. */
  private freshFrom = 0;
  /** What was done to the rows since the running reload was sent. Its reply may know nothing of it. */
  private meanwhile?: { changes: ((row: Row) => Row)[]; hasRowLeft?: boolean };

  constructor(private readonly settings: PagedListSettings<Row>) {
    super({
      rows: [],
      hasLoaded: false,
      firstPage: 'loading',
      nextPage: 'ended',
      isOutdated: false,
      edition: 0,
    });
  }

  loadFirstPage = (load: PageLoader<Row, Extra>, as: 'loading' | 'refreshing' = 'loading') =>
    this.loadAfresh(load, as, false);

  /**
   * Asks again for the pages at the provider's place and swaps them at once, so it costs the same however
   * long the list is. The rows above and below are asked for again when they are scrolled to.
   */
  loadInPlace = (load: PageLoader<Row, Extra>) =>
    this.loadAfresh(load, 'loading', this.next?.load === load && this.state.firstPage !== 'refreshing');

  /** The view tells which rows are on screen. */
  seePlace = (first: number, last: number) => {
    this.place = { first, last };
    const isStale = first < this.freshFrom && this.state.firstPage === 'idle';
    if (isStale && this.next) void this.loadInPlace(this.next.load);
  };

  loadNextPage = async (): Promise<void> => {
    const { next, loadNumber } = this;
    const { firstPage, nextPage, isOutdated } = this.state;
    const isBusy = firstPage === 'loading' || firstPage === 'refreshing' || nextPage === 'loading';
    if (!next || isBusy || isOutdated || nextPage === 'ended') return;
    if (firstPage === 'failed') {
      // Rows may have left the server's list unseen, and the next page would begin too late by as many.
      await this.loadInPlace(next.load);
      if (this.state.firstPage === 'idle') return this.loadNextPage();
      // Told at the list's end too, which is reached only once.
      if (this.state.firstPage === 'failed') this.change({ nextPage: 'failed' });
      return;
    }
    this.change({ nextPage: 'loading' });
    try {
      const { offset, pageNumber } = next;
      const page = await next.load({ offset, pageNumber });
      if (loadNumber !== this.loadNumber) return;
      if (offset !== next.offset) {
        // A row has left meanwhile, so this page may begin one row too late.
        this.change({ nextPage: 'idle' });
        return await this.loadNextPage();
      }
      next.offset += page.rows.length;
      next.pageNumber += 1;
      this.change(this.withPage(this.state.rows, page));
    } catch (error) {
      logFailure('The next page failed', error);
      if (loadNumber === this.loadNumber) this.change({ nextPage: 'failed', message: failureText(error) });
    }
  };

  /** No such row: no change. The other rows keep their identity, so they are not drawn again. */
  changeRow = (id: RowId, change: (row: Row) => Row) => {
    const changeOne = (row: Row) => (this.isRow(row, id) ? change(row) : row);
    this.meanwhile?.changes.push(changeOne);
    this.change({ rows: this.state.rows.map(changeOne) });
  };

  /** For a row that has left the server's list too: the rows behind it have moved up by one there. */
  removeRow = (id: RowId) => {
    const rows = this.state.rows.filter((row) => !this.isRow(row, id));
    if (rows.length === this.state.rows.length) return;
    if (this.meanwhile) this.meanwhile.hasRowLeft = true;
    if (this.next) this.next.offset = Math.max(0, this.next.offset - 1);
    this.change({ rows });
  };

  private async loadAfresh(
    load: PageLoader<Row, Extra>,
    as: 'loading' | 'refreshing',
    keepsPlace: boolean,
  ): Promise<void> {
    const loadNumber = ++this.loadNumber;
    const meanwhile: typeof this.meanwhile = { changes: [] };
    this.meanwhile = meanwhile;
    const { firstPage, nextPage, edition } = this.state;
    const isOutdated = this.next !== undefined && this.next.load !== load;
    this.change({
      firstPage: firstPage === 'refreshing' ? firstPage : as,
      nextPage: nextPage === 'loading' ? 'idle' : nextPage,
      isOutdated,
    });
    try {
      const { pageSize } = this.settings;
      // Rows that came or went above the place make positions here differ from the server's.
      const drift = this.state.rows.length - (this.next?.offset ?? 0);
      const pageNumber = keepsPlace
        ? Math.max(0, Math.floor((this.place.first - drift) / pageSize - SPARE_PAGES))
        : 0;
      const start = pageNumber * pageSize;
      const next = { load, offset: start, pageNumber };
      let loaded: ReturnType<typeof this.withPage> | undefined;
      let above: Row[];
      do {
        const page = await load({ offset: next.offset, pageNumber: next.pageNumber });
        if (loadNumber !== this.loadNumber) return;
        if (meanwhile.hasRowLeft) return await this.loadAfresh(load, as, keepsPlace);
        next.offset += page.rows.length;
        next.pageNumber += 1;
        loaded = this.withPage(loaded?.rows ?? [], page);
        above = start > 0 ? this.rowsAbove(loaded.rows, start + drift) : [];
      } while (
        keepsPlace &&
        loaded.nextPage !== 'ended' &&
        above.length + loaded.rows.length <= this.place.last + 1
      );

      const startsOver = isOutdated || (!keepsPlace && (this.next?.pageNumber ?? 0) > 1);
      if (startsOver) this.place = TOP;
      this.next = next;
      this.freshFrom = above.length;
      this.meanwhile = undefined;
      const rows = meanwhile.changes.reduce((changed, change) => changed.map(change), loaded.rows);
      this.change({
        ...loaded,
        rows: [...above, ...this.keepingUnchanged(rows)],
        hasLoaded: true,
        firstPage: 'idle',
        isOutdated: false,
        edition: startsOver ? edition + 1 : edition,
      });
      // The provider may have scrolled up past these pages while they were on their way.
      this.seePlace(this.place.first, this.place.last);
    } catch (error) {
      logFailure('The first page failed', error);
      if (loadNumber === this.loadNumber) this.change({ firstPage: 'failed', message: failureText(error) });
    }
  }

  /** The held rows that come before the loaded ones. The two join by id where they can. */
  private rowsAbove(loaded: Row[], expectedJoint: number) {
    const { idOf } = this.settings;
    const ids = new Set(loaded.map(idOf));
    const [firstId] = ids;
    const joint = this.state.rows.findIndex((row) => idOf(row) === firstId);
    return this.state.rows.slice(0, joint < 0 ? expectedJoint : joint).filter((row) => !ids.has(idOf(row)));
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
