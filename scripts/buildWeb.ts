import { readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { kilobytes } from './bench/measurement';
import { buildWebIfStale, WEB_BUILD } from './lib/webBuild';

/** Builds, and prints how much script the browser must fetch before anything of the app runs. */
export async function main() {
  await buildWebIfStale();
  const page = readFileSync(join(WEB_BUILD, 'index.html'), 'utf8');
  const scripts = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, path]) => join(WEB_BUILD, `${path}`));
  const size = (ending: string) =>
    kilobytes(scripts.reduce((sum, script) => sum + statSync(script + ending).size, 0));
  console.log(`First download: ${size('')} of script, ${size('.gz')} compressed.`);
}
