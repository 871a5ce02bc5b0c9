import { readFileSync, writeFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';
import { exportFolder, exportIfStale, filesUnder } from './exports';

export const WEB_BUILD = exportFolder('web');

const COMPRESSIBLE = /\.(js|css|json|svg|wasm|ttf|otf)$/;

export function buildWebIfStale() {
  return exportIfStale('web', [], (folder) => {
    for (const file of filesUnder(folder).filter((path) => COMPRESSIBLE.test(path))) {
      writeFileSync(`${file}.gz`, gzipSync(readFileSync(file)));
    }
  });
}
