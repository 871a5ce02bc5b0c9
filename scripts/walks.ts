import { startTool, succeeds } from './lib/tools';
import { buildWebIfStale } from './lib/webBuild';

export async function main(playwrightArguments: string[]) {
  await buildWebIfStale();
  if (!(await succeeds(startTool('playwright', ['test', ...playwrightArguments])))) process.exitCode = 1;
}
