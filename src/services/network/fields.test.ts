import {
  amount,
  dictionary,
  either,
  jsonText,
  list,
  number,
  orNull,
  page,
  record,
  required,
  strictRecord,
  text,
} from './fields';

test.each([
  ['1500', 1500],
  ['1,23,456.50', 123456.5],
  ['-1,000', -1000],
  [0, 0],
  // Neither a missing price nor a decimal comma may turn into a figure.
  ['', undefined],
  [null, undefined],
  [[], undefined],
  ['12,50', undefined],
])('the amount %p is %p', (given, read) => {
  expect(amount(given)).toBe(read);
});

test('a list that comes as null is an empty one, and a missing one stays a failure', () => {
  const reply = record({
    rows: required(page(text)),
    tags: required(list(text)),
    days: required(dictionary(list(text))),
    id: either(text, list(text)),
    place: orNull(list(text)),
  });
  const nulls = { rows: null, tags: null, days: null, id: null, place: null };
  const noRows = Object.assign([], { sentCount: 0 });
  expect(reply(nulls)).toEqual({ rows: noRows, tags: [], days: {}, id: undefined, place: null });
  for (const name of ['rows', 'tags', 'days']) expect(reply({ ...nulls, [name]: undefined })).toBeUndefined();
});

test('one bad row or field costs only itself, at any depth', () => {
  const student = record({ id: required(number), name: text, fees: jsonText(dictionary(list(amount))) });
  const groups = [
    [{ id: '7', name: { first: 'Asha' }, fees: '{"May":["1,200",null,0],"June":3}', note: 'kept' }, null],
    [{ name: 'No id' }, { id: 'x' }, { id: 0, fees: '{' }],
    'no group',
  ];
  expect(list(list(student))(groups)).toEqual([
    [{ id: 7, fees: { May: [1200, 0] }, note: 'kept' }],
    [{ id: 0 }],
  ]);
});

test('records that are compared as a whole differ only in what is named', () => {
  const read = strictRecord({ unread: number, closed: number });
  const first = read({ servedAt: 1, unread: 3, closed: 4 });
  expect(JSON.stringify(read({ closed: 4, unread: 3, servedAt: 2 }))).toBe(JSON.stringify(first));
});
