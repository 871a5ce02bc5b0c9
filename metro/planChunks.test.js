const { planChunks } = require('./planChunks');

const BIG = 100_000;

/** Files by name: their source, and how much code they come to. */
function planOf(files) {
  const modules = new Map(
    Object.entries(files).map(([path, [source, size = 1]]) => {
      const dependencies = [...source.matchAll(/(import\()?'([^']+)'/g)].map(([, later, name]) => [
        name,
        { absolutePath: name, data: { name, data: { asyncType: later ? 'async' : null } } },
      ]);
      const output = [{ data: { code: ' '.repeat(size) } }];
      return [path, { path, output, getSource: () => source, dependencies: new Map(dependencies) }];
    }),
  );
  const { first, chunks } = planChunks(modules, 'app.ts');
  const filesFor = (target) =>
    chunks.filter(({ users }) => users.includes(target)).map(({ paths }) => paths.sort());
  return { first: first.sort(), filesFor };
}

test('what features share stays out of the first download, and each gets all that it needs', () => {
  const { first, filesFor } = planOf({
    'app.ts': ["import 'log.ts'; import('a.ts'); import('b.ts'); import('c.ts')"],
    'a.ts': ["import 'list.ts'; import 'log.ts'"],
    'b.ts': ["import 'list.ts'; import 'pill.ts'"],
    'c.ts': ["import 'pill.ts'"],
    'list.ts': ['', BIG],
    'pill.ts': [''],
    'log.ts': [''],
  });
  expect(first).toEqual(['app.ts', 'log.ts']);
  expect(filesFor('a.ts')).toEqual([['a.ts'], ['list.ts']]);
  expect(filesFor('b.ts')).toEqual([['b.ts', 'pill.ts'], ['list.ts']]);
  expect(filesFor('c.ts')).toEqual([['c.ts', 'pill.ts']]);
});

test.each([
  ["import { Text } from 'index.ts'", ['text.ts']],
  ["import {\n  Round as R,\n  type Text,\n} from 'index.ts'", ['button.ts']],
  ["import * as kit from 'index.ts'", ['button.ts', 'text.ts']],
  ["import { Text } from 'index.ts';\nrequire('index.ts')", ['button.ts', 'text.ts']],
  ["import {\n  // why\n  Text } from 'index.ts'", ['button.ts', 'text.ts']],
])('of a front door, %j brings %j', (line, brought) => {
  const { first, filesFor } = planOf({
    'app.ts': ["import { own } from 'index.ts'; import('a.ts')"],
    'a.ts': [line],
    'index.ts': [
      "import { log } from 'log.ts';\nexport { Text } from 'text.ts';\nexport { Button as Round } from 'button.ts';",
    ],
    'log.ts': [''],
    'text.ts': [''],
    'button.ts': [''],
  });
  expect(first).toEqual(['app.ts', 'index.ts', 'log.ts']);
  expect(filesFor('a.ts')).toEqual([['a.ts', ...brought]]);
});
