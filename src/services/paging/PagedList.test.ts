import { settled } from '@test/fakeServer';
import { type Page, PagedList } from './PagedList';

type Row = { id: number; isRead?: boolean };

function listOfPagesOfTwo() {
  const list = new PagedList<Row>({ pageSize: 2, idOf: (row) => row.id });
  const asked: { offset: number; give(page: Page<Row, undefined>): void; fail(error: Error): void }[] = [];
  const load = ({ offset }: { offset: number }) =>
    new Promise<Page<Row, undefined>>((give, fail) => asked.push({ offset, give, fail }));
  return {
    list,
    first: () => void list.loadFirstPage(load),
    more: () => void list.loadNextPage(),
    inPlace: () => void list.loadInPlace(load),
    offsets: () => asked.map(({ offset }) => offset),
    ids: () => list.getState().rows.map(({ id }) => id),
    async answer(request: number, ids: number[] | 'failure') {
      if (ids === 'failure') asked[request]?.fail(new Error('No connection'));
      else asked[request]?.give({ rows: ids.map((id) => ({ id })) });
      await settled();
    },
  };
}

test('one page at a time, a failed one is asked for again, a short one ends the list', async () => {
  const { first, more, answer, offsets, ids } = listOfPagesOfTwo();
  first();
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

test('pages of an older load are dropped, whenever they come', async () => {
  const { first, more, answer, offsets, ids } = listOfPagesOfTwo();
  first();
  await answer(0, [1, 2]);
  more();
  first();
  first();
  await answer(3, [7, 8]);
  await answer(2, [5, 6]);
  await answer(1, [3, 4]);
  more();
  expect(ids()).toEqual([7, 8]);
  expect(offsets().at(-1)).toBe(2);
});

test('a failed refresh keeps the rows; a failed first load is not an empty list', async () => {
  const { list, first, answer, ids } = listOfPagesOfTwo();
  first();
  await answer(0, 'failure');
  expect(list.getState()).toMatchObject({ hasLoaded: false, firstPage: 'failed' });
  first();
  await answer(1, [1, 2]);
  first();
  expect(ids()).toEqual([1, 2]);
  await answer(2, 'failure');
  expect(ids()).toEqual([1, 2]);
});

test('no row is doubled or skipped while the list moves on the server', async () => {
  const { list, first, more, answer, offsets, ids } = listOfPagesOfTwo();
  first();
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
  const { list, first, more, answer, offsets, ids } = listOfPagesOfTwo();
  first();
  await answer(0, [1, 2]);
  more();
  list.removeRow(1);
  await answer(1, [4, 5]);
  await answer(2, [3, 4]);
  expect(offsets()).toEqual([0, 2, 1]);
  expect(ids()).toEqual([2, 3, 4]);
});

test('after a failed reload no row is skipped, though some have left the server unseen', async () => {
  const { list, first, more, inPlace, answer, offsets, ids } = listOfPagesOfTwo();
  first();
  await answer(0, [1, 2]);
  inPlace();
  await answer(1, 'failure');
  more();
  await answer(2, 'failure');
  expect(list.getState()).toMatchObject({ firstPage: 'failed', nextPage: 'failed' });
  more();
  await answer(3, [2, 3]);
  await answer(4, [4]);
  expect(offsets()).toEqual([0, 0, 0, 0, 2]);
  expect(ids()).toEqual([2, 3, 4]);
});

test('a late reload undoes neither a change nor a removal that has overtaken it', async () => {
  const { list, first, inPlace, answer, ids } = listOfPagesOfTwo();
  first();
  await answer(0, [1, 2]);
  inPlace();
  list.changeRow(2, (row) => ({ ...row, isRead: true }));
  await answer(1, [1, 2]);
  expect(list.getState().rows).toEqual([{ id: 1 }, { id: 2, isRead: true }]);

  inPlace();
  list.removeRow(1);
  await answer(2, [1, 2]);
  expect(ids()).toEqual([2]);
  await answer(3, [2, 3]);
  expect(ids()).toEqual([2, 3]);
});

test('a reload in place swaps the pages on screen at once, and keeps the rows that did not change', async () => {
  const { list, first, more, inPlace, answer, offsets, ids } = listOfPagesOfTwo();
  first();
  await answer(0, [1, 2]);
  more();
  await answer(1, [3, 4]);
  list.seePlace(1, 2);
  const before = list.getState();
  inPlace();
  await answer(2, [9, 1]);
  expect(ids()).toEqual([1, 2, 3, 4]);
  await answer(3, [2, 3]);
  more();
  expect(ids()).toEqual([9, 1, 2, 3]);
  expect(offsets()).toEqual([0, 2, 0, 2, 4]);
  expect(list.getState().rows[1]).toBe(before.rows[0]);
  expect(list.getState().edition).toBe(before.edition);
});

test.each<[string, (ids: number[]) => number[]]>([
  ['nothing has moved', (ids) => ids],
  ['rows have come in at the top', (ids) => [901, 902, 903, ...ids]],
  ['rows have left above', (ids) => ids.slice(3)],
])('far down a reload keeps the place, and the rest follows when it is seen: %s', async (_, move) => {
  let ids = Array.from({ length: 500 }, (_, id) => id);
  let version = 1;
  const list = new PagedList<Row & { version: number }>({ pageSize: 20, idOf: (row) => row.id });
  const load = jest.fn(async ({ offset }: { offset: number }) => ({
    rows: ids.slice(offset, offset + 20).map((id) => ({ id, version })),
  }));
  const loadToTheEnd = async () => {
    while (list.getState().nextPage !== 'ended') await list.loadNextPage();
  };
  await list.loadFirstPage(load);
  await loadToTheEnd();
  list.seePlace(398, 404);

  [ids, version] = [move(ids), 2];
  load.mockClear();
  await list.loadInPlace(load);
  expect(load).toHaveBeenCalledTimes(2);
  expect(list.getState().edition).toBe(0);
  expect(list.getState().rows.slice(398, 405)).toEqual(
    [398, 399, 400, 401, 402, 403, 404].map((id) => ({ id, version: 2 })),
  );

  for (let first = 396; first >= 200; first -= 6) {
    list.seePlace(first, first + 6);
    await settled();
    expect(list.getState().rows[first]?.version).toBe(2);
  }
  list.seePlace(100, 106);
  list.seePlace(0, 6);
  await settled();
  expect(list.getState().rows[0]?.version).toBe(2);
  await loadToTheEnd();
  expect(list.getState().rows.map(({ id }) => id)).toEqual(ids);
});
