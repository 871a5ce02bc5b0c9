import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join, relative, resolve } from 'node:path';
import { gzipSync } from 'node:zlib';
import { ROOT, runExpo } from './tools';

export const WEB_BUILD = join(ROOT, 'dist/web');

const FINGERPRINT_FILE = '.fingerprint';
const COMPRESSIBLE = /\.(js|css|json|svg|wasm|ttf|otf)$/;
const SOURCES = [
  'src',
  'assets',
  'public',
  'index.ts',
  'app.config.js',
  'metro',
  'metro.config.js',
  'tsconfig.json',
  'package-lock.json',
  process.env.SETTINGS_FILE ?? 'settings/local.json',
];

/** Exports the browser build, unless the one that is there was made from the same sources. */
export async function buildWebIfStale() {
  const fingerprint = fingerprintOfSources();
  const known = join(WEB_BUILD, FINGERPRINT_FILE);
  if (existsSync(known) && readFileSync(known, 'utf8') === fingerprint) return;

  console.log('Building the app for the browser…');
  const startedAt = performance.now();
  // Made beside the old build, so that a running server never serves half of one.
  const draft = `${WEB_BUILD}-${process.pid}`;
  try {
    await runExpo(['export', '--platform', 'web', '--output-dir', draft]);
    for (const file of filesUnder(draft).filter((path) => COMPRESSIBLE.test(path))) {
      writeFileSync(`${file}.gz`, gzipSync(readFileSync(file)));
    }
    writeFileSync(join(draft, FINGERPRINT_FILE), fingerprint);
    rmSync(WEB_BUILD, { recursive: true, force: true });
    renameSync(draft, WEB_BUILD);
  } finally {
    rmSync(draft, { recursive: true, force: true });
  }
  console.log(`Built in ${Math.round((performance.now() - startedAt) / 1000)} s.`);
}

export function filesUnder(path: string): string[] {
  if (!existsSync(path)) return [];
  if (!statSync(path).isDirectory()) return [path];
  return readdirSync(path)
    .sort()
    .flatMap((name) => filesUnder(join(path, name)));
}

function fingerprintOfSources() {
  const hash = createHash('sha256');
  for (const file of SOURCES.flatMap((source) => filesUnder(resolve(ROOT, source)))) {
    if (!/\.test\.tsx?$/.test(file)) hash.update(relative(ROOT, file)).update(readFileSync(file));
  }
  return hash.digest('hex');
}
