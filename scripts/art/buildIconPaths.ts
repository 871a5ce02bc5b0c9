import { readFileSync } from 'node:fs';
import { writeArt } from './files';
import { standardIcons } from './standardIcons';

/** Copies the outlines of the icons that we use, and no others, into the app. */
export function buildIconPaths() {
  const paths = Object.entries(standardIcons).map(([name, source]) => [name, outlineOf(source)]);
  writeArt('src/theme/iconPaths.json', `${JSON.stringify(Object.fromEntries(paths), null, 2)}\n`);
}

function outlineOf(source: string) {
  const file = source.endsWith('-filled') ? `filled/${source.replace(/-filled$/, '')}` : `outline/${source}`;
  const svg = readFileSync(require.resolve(`@tabler/icons/${file}.svg`), 'utf8');
  // Each file begins with an invisible frame, whose tag does not begin with `d`.
  const paths = [...svg.matchAll(/<path d="([^"]+)"/g)].map(([, path = '']) => path);
  // Joined, a path that begins with a relative move would start where the one before it ended.
  return paths
    .map((path) => path.replace(/^m/, 'M0 0m'))
    .join('')
    .replaceAll(' -', '-');
}
