import { cpSync, existsSync, mkdirSync, mkdtempSync, rmSync, statSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { ROOT, runExpo } from './tools';
import { filesUnder } from './webBuild';

export interface BundleSize {
  /** Bytes of compiled code. */
  code: number;
  /** Bytes of pictures and fonts. */
  assets: number;
}

export const PHONES = ['android', 'ios'] as const;

const NATIVE_SOURCES = ['app.config.js', 'package.json', 'assets', 'settings', 'stubs'];
const NATIVE_PROJECTS = ['android/app/src/main/AndroidManifest.xml', 'ios/Podfile'];

/** Builds the bundle, measures it and throws it away. */
export function exportPhoneBundle(phone: (typeof PHONES)[number]): Promise<BundleSize> {
  return inScratchFolder(join(ROOT, 'dist', `${phone}-`), async (folder) => {
    await runExpo(['export', '--platform', phone, '--output-dir', folder]);
    return { code: sizeOf(join(folder, '_expo/static/js')), assets: sizeOf(join(folder, 'assets')) };
  });
}

/** Works on a copy: generating rewrites package.json, and would replace a developer's own native projects. */
export function tryGeneratingNativeProjects(): Promise<void> {
  return inScratchFolder(join(tmpdir(), 'brivolo-native-'), async (folder) => {
    for (const name of NATIVE_SOURCES) cpSync(join(ROOT, name), join(folder, name), { recursive: true });
    symlinkSync(join(ROOT, 'node_modules'), join(folder, 'node_modules'), 'junction');
    await runExpo(['prebuild', folder, '--no-install', '--platform', 'all']);
    const missing = NATIVE_PROJECTS.filter((file) => !existsSync(join(folder, file)));
    if (missing.length > 0) throw new Error(`Not generated: ${missing.join(', ')}`);
  });
}

async function inScratchFolder<Result>(prefix: string, work: (folder: string) => Promise<Result>) {
  mkdirSync(dirname(prefix), { recursive: true });
  const folder = mkdtempSync(prefix);
  try {
    return await work(folder);
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
}

const sizeOf = (folder: string) => filesUnder(folder).reduce((sum, file) => sum + statSync(file).size, 0);
