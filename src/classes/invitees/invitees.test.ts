import { idsOf, runsOf, without } from './invitees';

test.each([
  ['A.B and axb', 'a.b', ['', 'A.B', ' and axb']],
  ['<b>Ann</b> (ann)', 'ann', ['<b>', 'Ann', '</b> (', 'ann', ')']],
  ['Ann', '', ['Ann']],
])('"%s" searched for "%s"', (name, searched, runs) => expect(runsOf(name, searched)).toEqual(runs));

test("members take their group's place, unless it was taken out while they loaded", () => {
  const group = { type: 'batch', batchId: 1 } as const;
  const [first, last] = [{ attendeeId: 1, batchId: 1 }, { attendeeId: 2 }];
  const members = [{ attendeeId: 8 }, { attendeeId: 9 }];
  expect(idsOf(without([first, group, last], group, members))).toEqual({
    attendeeIds: [1, 8, 9, 2],
    batchIds: [],
  });
  expect(without([first, last], group, members)).toEqual([first, last]);
});
