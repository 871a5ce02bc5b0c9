import { execFile } from 'node:child_process';
import { cpSync, existsSync, mkdtempSync, rmSync, statSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { exportFolder, exportIfStale, filesUnder } from './exports';
import { faultsOfNativeProjects } from './nativeProjects';
import { ROOT, runExpo } from './tools';

interface BundleSize {
  /** Bytes of compiled code. */
  code: number;
  /** Bytes of pictures and fonts. */
  assets: number;
}

export const PHONES = ['android', 'ios'] as const;
export type PhoneSystem = (typeof PHONES)[number];

const HERMES: Record<string, string> = {
  linux: 'linux64-bin/hermesc',
  darwin: 'osx-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
};
const NATIVE_SOURCES = ['app.config.js', 'package.json', 'assets', 'plugins', 'settings', 'stubs'];
const NATIVE_PROJECTS = ['android/app/src/main/AndroidManifest.xml', 'ios/Podfile'];

/** Plain JavaScript with its names kept, so that the virtual phone can run it and tell where it failed. */
export const buildPhoneIfStale = (phone: PhoneSystem) =>
  exportIfStale(phone, ['--no-bytecode', '--no-minify']);

export function bundleFile(phone: PhoneSystem): string {
  const [file] = filesUnder(join(exportFolder(phone), '_expo/static/js'));
  if (!file) throw new Error(`There is no ${phone} bundle: npm run test:phones makes it`);
  return file;
}

/** Compiles the bundle for the phones' engine, as a release does, and measures it. */
export async function compilePhoneBundle(phone: PhoneSystem): Promise<BundleSize> {
  await buildPhoneIfStale(phone);
  return inScratchFolder(join(tmpdir(), 'brivolo-bytecode-'), async (folder) => {
    const compiler = join(ROOT, 'node_modules/hermes-compiler/hermesc', HERMES[process.platform] ?? '');
    const flags = ['-emit-binary', '-O', '-w', '-out', join(folder, 'index.hbc')];
    await promisify(execFile)(compiler, [...flags, bundleFile(phone)]);
    return { code: sizeOf(folder), assets: sizeOf(join(exportFolder(phone), 'assets')) };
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
    const faults = faultsOfNativeProjects(folder);
    if (faults.length > 0) throw new Error(faults.join('\n'));
  });
}

async function inScratchFolder<Result>(prefix: string, work: (folder: string) => Promise<Result>) {
  const folder = mkdtempSync(prefix);
  try {
    return await work(folder);
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
}

const sizeOf = (folder: string) => filesUnder(folder).reduce((sum, file) => sum + statSync(file).size, 0);
