import { settled } from '@test/fakeServer';
import { newsCount, tellNews } from '../news';
import { type Page, PagedList } from './PagedList';

type Row = { id: number; isRead?: boolean };

function listOfPagesOfTwo() {
  const list = new PagedList<Row>((row) => row.id);
  const asked: { offset: number; give(page: Page<Row, undefined>): void; fail(error: Error): void }[] = [];
  const load = ({ offset }: { offset: number }) =>
    new Promise<Page<Row, undefined>>((give, fail) => asked.push({ offset, give, fail }));
  return {
    list,
    reload: () => void list.load(load),
    more: () => void list.loadNextPage(),
    follow: () => void list.catchUp(load).catch(() => false),
    offsets: () => asked.map(({ offset }) => offset),
    ids: () => list.getState().rows.map(({ id }) => id),
    async answer(request: number, ids: number[] | 'failure') {
      if (ids === 'failure') asked[request]?.fail(new Error('No connection'));
      else asked[request]?.give({ rows: ids.map((id) => ({ id })), isLast: ids.length < 2 });
      await settled();
    },
  };
}

test('one page at a time, a failed one is asked for again, a short one ends the list', async () => {
  const { reload, more, answer, offsets, ids } = listOfPagesOfTwo();
  reload();
  more();
  await answer(0, [1, 2]);
  more();
  more();
  await answer(1, 'failure');
  more();
  await answer(2, [3]);
  more();
  expect(offsets()).toEqual([0, 2, 2]);
  expect(ids()).toEqual([1, 2, 3]);
});

test('two pages in a row that bring nothing new end the list', async () => {
  const list = new PagedList<Row>((row) => row.id);
  const pages = [[1, 2], [], [2, 3], [3], [3], [4]];
  const load = jest.fn(async () => ({ rows: (pages.shift() ?? []).map((id) => ({ id })), isLast: false }));
  await list.load(load);
  for (let times = 0; times < 9; times++) await list.loadNextPage();
  expect(list.getState()).toMatchObject({ rows: [{ id: 1 }, { id: 2 }, { id: 3 }], nextPage: 'ended' });
  expect(load).toHaveBeenCalledTimes(5);
});

test('pages of an older load are dropped, whenever they come', async () => {
  const { reload, more, answer, offsets, ids } = listOfPagesOfTwo();
  reload();
  await answer(0, [1, 2]);
  more();
  reload();
  reload();
  await answer(3, [7, 8]);
  await answer(2, [5, 6]);
  await answer(1, [3, 4]);
  more();
  expect(ids()).toEqual([7, 8]);
  expect(offsets().at(-1)).toBe(2);
});

test('a failed refresh keeps the rows; a failed first load is not an empty list', async () => {
  const { list, reload, answer, ids } = listOfPagesOfTwo();
  reload();
  await answer(0, 'failure');
  expect(list.getState()).toMatchObject({ hasLoaded: false, firstPage: 'failed' });
  reload();
  await answer(1, [1, 2]);
  reload();
  expect(ids()).toEqual([1, 2]);
  await answer(2, 'failure');
  expect(ids()).toEqual([1, 2]);
});

test('no row is doubled or skipped while the list moves on the server', async () => {
  const { list, reload, more, answer, offsets, ids } = listOfPagesOfTwo();
  reload();
  await answer(0, [1, 2]);
  more();
  await answer(1, [2, 3]);
  list.removeRow('1');
  list.removeRow(99);
  more();
  expect(ids()).toEqual([2, 3]);
  expect(offsets()).toEqual([0, 2, 3]);
});

test('a page that was under way when a row left is asked for again, so that no row is skipped', async () => {
  const { list, reload, more, answer, offsets, ids } = listOfPagesOfTwo();
  reload();
  await answer(0, [1, 2]);
  more();
  list.removeRow(1);
  await answer(1, [4, 5]);
  await answer(2, [3, 4]);
  expect(offsets()).toEqual([0, 2, 1]);
  expect(ids()).toEqual([2, 3, 4]);
});

test('further down the next page does not wait until all before it have come again', async () => {
  const { list, reload, more, answer, offsets, ids } = listOfPagesOfTwo();
  reload();
  await answer(0, [1, 2]);
  more();
  await answer(1, [3, 4]);
  list.setScrolled(true);
  reload();
  more();
  await answer(2, [1, 2]);
  await answer(3, [5]);
  expect(ids()).toEqual([1, 2, 3, 4, 5]);
  expect(offsets()).toEqual([0, 2, 0, 4, 2]);
});

test('where a switch hides some rows, those that show stay during a reload, from whichever page they are', async () => {
  const { list, reload, more, follow, answer, ids } = listOfPagesOfTwo();
  reload();
  await answer(0, [1, 2]);
  more();
  await answer(1, [3, 4]);
  list.setShowsSome(true);
  follow();
  await answer(2, [9, 1]);
  expect(ids()).toEqual([1, 2, 3, 4]);
  await answer(3, [2, 3]);
  await answer(4, [4]);
  expect(ids()).toEqual([9, 1, 2, 3, 4]);
});

test('after a failed reload no row is skipped, though some have left the server unseen', async () => {
  const { list, reload, more, answer, offsets, ids } = listOfPagesOfTwo();
  reload();
  await answer(0, [1, 2]);
  reload();
  await answer(1, 'failure');
  more();
  await answer(2, 'failure');
  expect(list.getState()).toMatchObject({ firstPage: 'idle', nextPage: 'failed' });
  more();
  await answer(3, [2, 3]);
  await answer(4, [4]);
  expect(offsets()).toEqual([0, 0, 0, 0, 2]);
  expect(ids()).toEqual([2, 3, 4]);
});

test('a page that is refused again and again is asked for alone, unless what is above it is out of date', async () => {
  const { list, reload, more, follow, answer, offsets, ids } = listOfPagesOfTwo();
  reload();
  await answer(0, [1, 2]);
  more();
  follow();
  await answer(1, 'failure');
  expect(list.getState()).toMatchObject({ nextPage: 'failed', answers: undefined });
  follow();
  await answer(2, 'failure');
  reload();
  await answer(3, 'failure');
  follow();
  await answer(4, [1, 2]);
  await answer(5, 'failure');
  tellNews();
  follow();
  await answer(6, [1, 2]);
  await answer(7, [3]);
  expect(offsets()).toEqual([0, 2, 2, 0, 0, 2, 0, 2]);
  expect(ids()).toEqual([1, 2, 3]);
});

test('a late reload undoes neither a change nor a removal that has overtaken it', async () => {
  const { list, reload, answer, ids } = listOfPagesOfTwo();
  reload();
  await answer(0, [1, 2]);
  reload();
  list.changeRow(2, (row) => ({ ...row, isRead: true }));
  await answer(1, [1, 2]);
  expect(list.getState().rows).toEqual([{ id: 1 }, { id: 2, isRead: true }]);

  reload();
  list.removeRow(1);
  await answer(2, [1, 2]);
  expect(ids()).toEqual([2]);
  await answer(3, [2, 3]);
  expect(ids()).toEqual([2, 3]);
});

test('a reload keeps the rows that did not change', async () => {
  const { list, reload, answer, ids } = listOfPagesOfTwo();
  reload();
  await answer(0, [1, 2]);
  const [before] = list.getState().rows;
  reload();
  await answer(1, [9, 1]);
  expect(ids()).toEqual([9, 1]);
  expect(list.getState().rows[1]).toBe(before);
});

test.each<[string, boolean, (ids: number[]) => number[], number]>([
  ['at the top the first page alone is loaded', false, (ids) => [901, ...ids], 20],
  ['further down all that is held', true, (ids) => ids, 60],
  ['and what has come in above', true, (ids) => [901, ...ids], 80],
  ['even if that is more than a page', true, (ids) => [...NEWS, ...ids], 100],
  ['and no more if rows have left', true, (ids) => ids.slice(3), 60],
  ['the last one among them', true, (ids) => ids.filter((id) => id !== 59), 60],
  ['while others come in', true, (ids) => [...NEWS, ...ids.filter((id) => id !== 59)], 100],
])('a reload swaps the rows at once: %s', async (_, isScrolled, move, expected) => {
  let ids = Array.from({ length: 200 }, (_, id) => id);
  const list = new PagedList<Row>((row) => row.id);
  const load = async ({ offset }: { offset: number }) => ({
    rows: ids.slice(offset, offset + 20).map((id) => ({ id })),
    isLast: offset + 20 > ids.length,
  });
  await list.load(load);
  await list.loadNextPage();
  await list.loadNextPage();
  list.setScrolled(isScrolled);

  ids = move(ids);
  const lengths = new Set<number>();
  list.subscribe(() => lengths.add(list.getState().rows.length));
  await list.load(load);
  expect([...lengths]).toEqual([...new Set([60, expected])]);
  while (list.getState().nextPage !== 'ended') await list.loadNextPage();
  expect(list.getState().rows.map(({ id }) => id)).toEqual(ids);
});

const NEWS = Array.from({ length: 25 }, (_, id) => 901 + id);

test('whatever overlaps, in the end every row is there once, in order, as the server has it', async () => {
  for (let seed = 1; seed <= 300; seed++) {
    const { shown, onServer } = await scrollThrough(seed);
    const { rows, firstPage, nextPage } = shown;
    expect({ seed, rows, firstPage, nextPage }).toEqual({
      seed,
      rows: onServer,
      firstPage: 'idle',
      nextPage: 'ended',
    });
  }
});

/**
 * A provider scrolls, filters, stars and removes, others change the list too, and answers are late, lost or refused.
 */
async function scrollThrough(seed: number) {
  let random = seed;
  const upTo = (end: number) => {
    random = (random * 48271) % 2147483647;
    return random % end;
  };
  let onServer: Row[] = Array.from({ length: 30 }, (_, id) => ({ id }));
  const onTheirWay: { moveOn(): void; fail(): void }[] = [];
  const passing = (lowestId: number) => onServer.filter(({ id }) => id >= lowestId);
  const pagesFrom = (lowestId: number) => (at: { offset: number }) =>
    new Promise<Page<Row, undefined>>((give, fail) => {
      let rows: Row[] | undefined;
      const request = {
        /** First to the server, then back. */
        moveOn() {
          if (rows) return give({ rows, isLast: rows.length < 5 });
          rows = passing(lowestId).slice(at.offset, at.offset + 5);
          onTheirWay.push(request);
        },
        fail: () => fail(new Error('No connection')),
      };
      onTheirWay.push(request);
    });

  const list = new PagedList<Row>((row) => row.id);
  let filter = 0;
  let load = pagesFrom(filter);
  const anyRequest = () => onTheirWay.splice(upTo(onTheirWay.length), 1)[0];
  /** No row's id while none is shown: what nobody sees, nobody removes. */
  const anyId = () => list.getState().rows[upTo(list.getState().rows.length)]?.id ?? -1;
  /** Every other list must be right without them: there only rows leave, and each is told of at once. */
  const followsNews = seed % 2 === 0;
  const isBehind = () => followsNews && (list.getState().answers ?? -1) < newsCount();

  const moveOn = () => anyRequest()?.moveOn();
  const fail = () => anyRequest()?.fail();
  const scrollOn = () => (list.getState().firstPage === 'failed' ? pull() : void list.loadNextPage());
  const scrollAbout = () => list.setScrolled(upTo(4) > 0);
  const pull = () => void list.load(load, 'refreshing');
  const filterAnew = () => {
    filter = upTo(12);
    load = pagesFrom(filter);
    void list.load(load);
  };
  const follow = () => isBehind() && void list.catchUp(load).catch(() => false);
  const changeServer = (rows: Row[]) => {
    onServer = rows;
    tellNews();
  };
  const addRow = () => changeServer([{ id: 100 + upTo(1e6) }, ...onServer]);
  const loseRow = () => changeServer(onServer.toSpliced(upTo(onServer.length), 1));
  /** What the provider does: it goes to the server, and the answer tells of it, or is lost. */
  const send = (change: () => void, done?: () => void) => {
    const told = () => {
      done?.();
      tellNews();
    };
    const sent = () => {
      change();
      onTheirWay.push({ moveOn: told, fail: tellNews });
    };
    onTheirWay.push({ moveOn: sent, fail: tellNews });
  };
  const removeRow = () => {
    const gone = anyId();
    const leave = () => (onServer = onServer.filter(({ id }) => id !== gone));
    const hide = () => list.removeRow(gone);
    if (followsNews) return send(leave, hide);
    leave();
    hide();
  };
  const readRow = () => {
    const read = anyId();
    const mark = (row: Row) => (row.id === read ? { ...row, isRead: true } : row);
    const save = () => (onServer = onServer.map(mark));
    if (followsNews) send(save);
    else save();
    list.changeRow(read, mark);
  };

  async function takeSteps(steps: (() => unknown)[], isOver: (taken: number) => boolean) {
    for (let taken = 0; !isOver(taken); taken++) {
      steps[upTo(steps.length)]?.();
      await settled();
    }
  }
  pull();
  const calm = [...Array(12).fill(moveOn), scrollOn, scrollOn, scrollOn, follow, follow];
  const wild = [fail, scrollAbout, pull, filterAnew, removeRow, readRow];
  const more = followsNews ? [tellNews, addRow, loseRow] : [removeRow, removeRow];
  await takeSteps([...calm, ...wild, ...more], (taken) => taken === 120);
  // The end is reached while the last news comes in, and nothing loads the list again after that.
  const isDone = () => {
    const { firstPage, nextPage } = list.getState();
    return onTheirWay.length === 0 && !isBehind() && firstPage === 'idle' && nextPage === 'ended';
  };
  await takeSteps(calm, (taken) => isDone() || taken === 3000);
  return { shown: list.getState(), onServer: passing(filter) };
}
