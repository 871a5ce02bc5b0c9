import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join, relative, resolve } from 'node:path';
import { ROOT, runExpo } from './tools';

const FINGERPRINT_FILE = '.fingerprint';
const SOURCES = [
  'src',
  'assets',
  'public',
  'index.ts',
  'app.config.js',
  'metro.config.js',
  'tsconfig.json',
  'package-lock.json',
  'patches',
  'settings/local.json',
];

export const exportFolder = (platform: string) => join(ROOT, 'dist', platform);

/** Exports the app for a platform, unless the export that is there was made from the same sources. */
export async function exportIfStale(platform: string, flags: string[], finish?: (folder: string) => void) {
  const folder = exportFolder(platform);
  const fingerprint = fingerprintOfSources();
  const known = join(folder, FINGERPRINT_FILE);
  if (existsSync(known) && readFileSync(known, 'utf8') === fingerprint) return;

  removeStoppedDrafts();
  console.log(`Building the app for ${platform}…`);
  const startedAt = performance.now();
  // Made beside the old build, so that a running server never serves half of one.
  const draft = `${folder}-${process.pid}`;
  try {
    await runExpo(['export', '--platform', platform, ...flags, '--output-dir', draft]);
    finish?.(draft);
    writeFileSync(join(draft, FINGERPRINT_FILE), fingerprint);
    rmSync(folder, { recursive: true, force: true });
    renameSync(draft, folder);
  } finally {
    rmSync(draft, { recursive: true, force: true });
  }
  console.log(`Built in ${Math.round((performance.now() - startedAt) / 1000)} s.`);
}

/** A build that was stopped could not tidy up after itself. */
function removeStoppedDrafts() {
  const dist = join(ROOT, 'dist');
  for (const name of existsSync(dist) ? readdirSync(dist) : []) {
    const [, builder] = name.split('-');
    if (builder && !isRunning(Number(builder))) rmSync(join(dist, name), { recursive: true });
  }
}

function isRunning(processId: number) {
  try {
    return process.kill(processId, 0);
  } catch {
    return false;
  }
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
