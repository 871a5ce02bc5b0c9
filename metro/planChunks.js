/** Shared code smaller than this is copied into each chunk that needs it: a request would cost more. */
const WORTH_A_REQUEST = 8000;

const NAMED = /^(import|export)(?: type)? \{([^}]*)\} from '([^']+)'/gm;

/**
 * Deals a module graph out to files. `first` is what the entry needs. Each target of an `import()` gets
 * the `chunks` that hold the rest of what it needs, and nothing that only another target needs.
 */
function planChunks(modules, entry) {
  const targets = new Set(
    [...modules.values()]
      .flatMap((module) => dependenciesOf(module, modules))
      .filter(({ asyncType }) => asyncType && asyncType !== 'worker')
      .map(({ path }) => path),
  );
  const first = neededBy(entry, modules);

  const usersOf = new Map();
  for (const target of targets) {
    for (const path of neededBy(target, modules)) {
      if (!first.has(path)) usersOf.set(path, [...(usersOf.get(path) ?? []), target]);
    }
  }
  const groups = new Map();
  for (const [path, users] of usersOf) {
    const key = users.join('\n');
    if (!groups.has(key)) groups.set(key, { users, paths: [] });
    groups.get(key).paths.push(path);
  }

  const own = new Map([...targets].map((target) => [target, { users: [target], paths: [] }]));
  const shared = [];
  for (const group of groups.values()) {
    const size = group.paths.reduce((sum, path) => sum + modules.get(path).output[0].data.code.length, 0);
    if (group.users.length > 1 && size >= WORTH_A_REQUEST) shared.push(group);
    else for (const user of group.users) own.get(user).paths.push(...group.paths);
  }
  return { first: [...first], chunks: [...own.values(), ...shared].filter(({ paths }) => paths.length > 0) };
}

/**
 * Everything that `root` can require. An `index.ts` requires a file only when one of its names is read
 * (`inlineRequires`), so whoever takes one widget from the kit does not need the others.
 */
function neededBy(root, modules) {
  const needed = new Set();
  const whole = new Set();
  const visit = (path, wanted) => {
    if (whole.has(path)) return;
    const isPartly = wanted && path.endsWith('index.ts') && !path.includes('node_modules');
    if (!isPartly) whole.add(path);
    needed.add(path);
    for (const dependency of dependenciesOf(modules.get(path), modules)) {
      const { asyncType, taken, passedOn } = dependency;
      const isUnread = isPartly && passedOn && !passedOn.some((name) => wanted.includes(name));
      if (!asyncType && !isUnread) visit(dependency.path, taken);
    }
  };
  visit(root);
  return needed;
}

const known = new WeakMap();

function dependenciesOf(module, modules) {
  if (!known.has(module)) {
    const source = /\.tsx?$/.test(module.path) ? module.getSource().toString() : '';
    const dependencies = [...module.dependencies.values()]
      .filter(({ absolutePath }) => modules.has(absolutePath))
      .map(({ absolutePath, data }) => ({
        path: absolutePath,
        asyncType: data.data.asyncType,
        ...namesFrom(data.name, source),
      }));
    known.set(module, dependencies);
  }
  return known.get(module);
}

/**
 * The names that a source takes from a module and, if it only exports them again, the names it gives them.
 * Neither, if the module is named in any other way: then all of it counts as needed.
 */
function namesFrom(specifier, source) {
  const lines = [...source.matchAll(NAMED)].filter((line) => line[3] === specifier);
  if (lines.length === 0 || lines.length !== source.split(`'${specifier}'`).length - 1) return {};
  const names = lines.flatMap((line) => line[2].split(',')).map((name) => name.trim().split(' as '));
  if (!names.flat().every((name) => /^(type )?\w*$/.test(name))) return {};
  const values = names.filter(([name]) => /^\w+$/.test(name));
  return {
    taken: values.map(([name]) => name),
    passedOn: lines.every((line) => line[1] === 'export') ? values.map((name) => name.at(-1)) : undefined,
  };
}

module.exports = { planChunks };
