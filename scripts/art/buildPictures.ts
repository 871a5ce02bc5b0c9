import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import UPNG from 'upng-js';
import { inProject, writeArt } from './files';
import { render } from './render';

const TARGET_FOLDERS = { brand: 'assets', images: 'assets/images', server: 'marketplace/pictures' };
const PALETTE_SIZE = 256;

/** Makes a PNG of every drawing in assets/source. */
export function buildPictures() {
  for (const [source, target] of Object.entries(TARGET_FOLDERS)) {
    const folder = inProject(`assets/source/${source}`);
    const files = readdirSync(folder, { recursive: true, encoding: 'utf8' });
    for (const file of files.filter((name) => name.endsWith('.svg'))) {
      const { rgba, width, height } = render(readFileSync(join(folder, file), 'utf8'));
      const png = UPNG.encode([rgba.buffer], width, height, PALETTE_SIZE);
      writeArt(join(target, file.replace(/svg$/, 'png')), new Uint8Array(png));
    }
  }
}
