import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, resolve } from 'node:path';

export function inProject(path: string) {
  return resolve(__dirname, '../..', path);
}

export function writeArt(path: string, content: string | Uint8Array) {
  mkdirSync(dirname(inProject(path)), { recursive: true });
  writeFileSync(inProject(path), content);
}
