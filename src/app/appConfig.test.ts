import { spawnSync } from 'node:child_process';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import settings from '@build-settings';

type Claim = { pathPrefix?: string; pathPattern?: string };

function runForRelease(...words: string[]) {
  const folder = mkdtempSync(join(tmpdir(), 'release-'));
  const SETTINGS_FILE = join(folder, 'settings.json');
  const release = { ...settings, ENV: 'production', SERVER_BASE_URL: 'https://brivolo.example' };
  writeFileSync(SETTINGS_FILE, JSON.stringify(release));
  const env = { NODE_ENV: 'test', SETTINGS_FILE } as const;
  const ran = spawnSync(process.execPath, words, { env, encoding: 'utf8' });
  rmSync(folder, { recursive: true });
  return ran;
}

test.each([
  ['prebuild', true],
  ['run:android', true],
  ['run:ios', true],
  ['export', false],
])("without a release's Firebase files, `expo %s` is stopped: %s", (command, isStopped) => {
  const { stderr } = runForRelease('app.config.js', command);
  expect(stderr.includes('A release needs GOOGLE_SERVICES_JSON')).toBe(isStopped);
});

test('Android brings the links that have a screen', () => {
  const { stdout } = runForRelease('-p', 'JSON.stringify(require("./app.config").android.intentFilters)');
  const claims: Claim[] = JSON.parse(stdout)[0].data;
  const isClaimed = (path: string) =>
    claims.some(({ pathPrefix = '/', pathPattern = '.*' }) => {
      // Android never goes back to look for a later end of `.*`.
      const pattern = new RegExp(`^${pathPattern.replace(/\.\*(.)/g, '[^$1]*$1')}$`);
      return path.startsWith(pathPrefix) && pattern.test(path);
    });
  const paths = [
    '/course2/liveClass',
    '/showReducedCoins',
    '/lists/showReducedCoins/1',
    '/register/password',
  ];
  expect(paths.map(isClaimed)).toEqual([true, true, true, false]);
});

test.each([
  ['start', '/settings.json'],
  ['export:embed', '/settings.json'],
  ['export:embed --config settings/local.json', 'settings/local.json has the ENV "development"'],
])('in a shell with a release’s settings, `expo %s` answers %s', (command, answer) => {
  const resolved = "require('./metro.config').resolver.resolveRequest({}, '@build-settings').filePath";
  const { stdout, stderr } = runForRelease('-p', resolved, '--', ...command.split(' '));
  expect(stdout + stderr).toContain(answer);
});
