import { spawnSync } from 'node:child_process';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import settings from '@build-settings';

test.each([
  ['prebuild', true],
  ['run:android', true],
  ['run:ios', true],
  ['export', false],
])("without a release's Firebase files, `expo %s` is stopped: %s", (command, isStopped) => {
  const folder = mkdtempSync(join(tmpdir(), 'release-'));
  const SETTINGS_FILE = join(folder, 'settings.json');
  writeFileSync(SETTINGS_FILE, JSON.stringify({ ...settings, ENV: 'production' }));
  const { stderr } = spawnSync(process.execPath, ['app.config.js', command], {
    env: { NODE_ENV: 'test', SETTINGS_FILE },
  });
  rmSync(folder, { recursive: true });

  expect(String(stderr).includes('A release needs GOOGLE_SERVICES_JSON')).toBe(isStopped);
});
