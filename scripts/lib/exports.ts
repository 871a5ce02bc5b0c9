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
  process.env.SETTINGS_FILE ?? 'settings/local.json',
];

export const exportFolder = (platform: string) => join(ROOT, 'dist', platform);

/** Exports the app for a platform, unless the export that is there was made from the same sources. */
export async function exportIfStale(platform: string, flags: string[], finish?: (folder: string) => void) {
  const folder = exportFolder(platform);
  const fingerprint = fingerprintOfSources();
  const known = join(folder, FINGERPRINT_FILE);
  if (existsSync(known) && readFileSync(known, 'utf8') === fingerprint) return;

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
