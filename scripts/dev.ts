import { once } from 'node:events';
import { rmSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { setTimeout as sleep } from 'node:timers/promises';
import localSettings from '../settings/local.json';
import { settingsFor } from './lib/appServer';
import { announce, appPort, explainTakenPort, startMarketplace } from './lib/localRun';
import { startTool } from './lib/tools';

export async function main() {
  await checkPort();
  const marketplace = await startMarketplace();
  const settingsFile = `settings/dev-${appPort}.json`;
  writeFileSync(settingsFile, JSON.stringify({ ...localSettings, ...settingsFor(marketplace.url) }));
  process.on('exit', () => rmSync(settingsFile, { force: true }));

  startTool('expo', ['start', '--localhost', '--port', String(appPort)], {
    stdio: ['ignore', 'inherit', 'inherit'],
    // With CI set, Metro does not watch for changes.
    env: { CI: undefined, SETTINGS_FILE: settingsFile },
  }).on('exit', (status) => process.exit(status ?? 0));

  const appUrl = `http://127.0.0.1:${appPort}`;
  while (!(await fetch(`${appUrl}/status`).catch(() => undefined))?.ok) await sleep(250);
  announce(appUrl, marketplace);
}

/** Expo would ask whether it may take another port, and hear no answer. */
async function checkPort() {
  const trial = createServer().listen(appPort, '127.0.0.1');
  await once(trial, 'listening').catch(explainTakenPort('APP_PORT'));
  trial.close();
}
