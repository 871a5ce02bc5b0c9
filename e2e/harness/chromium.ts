import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { brotliDecompressSync } from 'node:zlib';
import type { LaunchOptions } from '@playwright/test';
import { devDependencies } from '../../package.json';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome'];
const PACKED = join(__dirname, '../../node_modules/@sparticuz/chromium/bin');
const UNPACKED = join(
  __dirname,
  `../../node_modules/.cache/chromium-${devDependencies['@sparticuz/chromium']}`,
);

/** The browser named by CHROMIUM, else one on the PATH, else the one in a package (Linux) or Chrome. */
export function findChromium(): LaunchOptions {
  const folders: string[] = (process.env.PATH ?? '').split(delimiter);
  const installed = folders.flatMap((folder) => NAMES.map((name) => join(folder, name)));
  const executablePath = process.env.CHROMIUM || installed.find(existsSync);
  if (executablePath) return { executablePath };
  return process.platform === 'linux' && process.arch === 'x64' ? packagedChromium() : { channel: 'chrome' };
}

function packagedChromium(): LaunchOptions {
  if (!existsSync(UNPACKED)) unpack();
  const executablePath = join(UNPACKED, 'chromium');

  // A bare system lacks some libraries and has no font; the package carries both.
  const env: Record<string, string | undefined> = { ...process.env };
  if (spawnSync(executablePath, ['--version']).status !== 0) env.LD_LIBRARY_PATH = join(UNPACKED, 'lib');
  if (!existsSync('/etc/fonts/fonts.conf')) env.FONTCONFIG_PATH = UNPACKED;
  return { executablePath, env };
}

function unpack() {
  const draft = `${UNPACKED}.${process.pid}`;
  const read = (name: string) => brotliDecompressSync(readFileSync(join(PACKED, name)));
  mkdirSync(draft, { recursive: true });
  writeFileSync(join(draft, 'chromium'), read('chromium.br'), { mode: 0o755 });
  for (const archive of ['al2023.tar.br', 'fonts.tar.br']) {
    execFileSync('tar', ['-x', '--no-same-owner', '-f', '-', '-C', draft], { input: read(archive) });
  }
  writeFileSync(
    join(draft, 'fonts.conf'),
    '<fontconfig><dir prefix="relative">fonts</dir><cachedir prefix="xdg">fontconfig</cachedir></fontconfig>',
  );
  // Another run may have unpacked it meanwhile.
  if (existsSync(UNPACKED)) rmSync(draft, { recursive: true });
  else renameSync(draft, UNPACKED);
}
