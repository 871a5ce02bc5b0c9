import { spawn } from 'node:child_process';
import { filesUnder } from './lib/exports';
import { buildPhoneIfStale, PHONES } from './lib/phoneBuild';
import { succeeds } from './lib/tools';

/** Words choose what runs: a system, files of `phones/cases/`, or routes, which are then swept alone. */
export async function main(words: string[]) {
  const named = PHONES.filter((phone) => words.includes(phone));
  const systems = named.length > 0 ? named : PHONES;
  const others = words.filter((word) => !named.some((phone) => phone === word));
  const routes = others.filter((word) => !word.endsWith('.ts'));
  const files = others.filter((word) => word.endsWith('.ts'));
  if (routes.length > 0) files.push('phones/cases/everyRoute.test.ts');
  if (files.length === 0)
    files.push(...filesUnder('phones/cases').filter((file) => file.endsWith('.test.ts')));

  for (const system of systems) await buildPhoneIfStale(system);
  const flags = [
    '--import=tsx',
    '--test',
    '--test-reporter=spec',
    '--test-force-exit',
    '--test-concurrency=2',
  ];
  const runs = systems.map((system) => {
    const env = { ...process.env, PHONE_SYSTEM: system, PHONE_ROUTES: routes.join(' ') };
    return succeeds(spawn(process.execPath, [...flags, ...files], { stdio: 'inherit', env }));
  });
  if ((await Promise.all(runs)).includes(false)) process.exitCode = 1;
}
