import { spawnSync } from 'node:child_process';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import settings from '@build-settings';

type Claim = { pathPrefix?: string; pathPattern?: string };

const { ZOOM_ISV_APP_SECRET, ...trial } = settings;
const release: Record<string, string> = {
  ...JSON.parse(
    JSON.stringify(trial)
      .replaceAll('"http://127.0.0.1:8090', '"https://a.example')
      .replaceAll('"local"', '"key"'),
  ),
  ENV: 'production',
  CONTACT_PAGE_URL: 'http://brivolo.example/contact',
};

function runWith(given: object, ...words: string[]) {
  const folder = mkdtempSync(join(tmpdir(), 'release-'));
  const SETTINGS_FILE = join(folder, 'settings.json');
  writeFileSync(SETTINGS_FILE, JSON.stringify(given));
  const env = { NODE_ENV: 'test', SETTINGS_FILE } as const;
  const { stdout, stderr } = spawnSync(process.execPath, words, { env, encoding: 'utf8' });
  rmSync(folder, { recursive: true });
  return stdout + stderr;
}

test.each([
  ['prebuild', 'A release needs APP_ID'],
  ['run:android', 'A release needs APP_ID'],
  ['run:ios', 'A release needs APP_ID'],
  ['export', ''],
])('without what a release must supply, `expo %s` answers "%s"', (command, answer) => {
  const said = runWith(release, 'app.config.js', command);
  expect([said.includes(answer), said === '']).toEqual([true, answer === '']);
});

test.each([
  ['app.config.js', 'prebuild'],
  ['metro.config.js', 'export:embed'],
])('%s says of every unfit setting what is wrong with it', (config, command) => {
  const unfit = {
    ...release,
    APP_VERSION: '1.2.0',
    SERVER_BASE_URL: 'https://brivolo.example/app',
    TARVEX_SERVER_URL: 'uploads.brivolo.example',
    AWS_URL: settings.AWS_URL,
    RAZOR_PAY_KEY: settings.RAZOR_PAY_KEY,
    ZOOM_ISV_APP_SECRET,
    ZD_URL: '',
  };
  const said = runWith(unfit, config, command);
  expect(said.match(/(?<=^ {2})[A-Z_]+ .*$/gm)).toEqual([
    'SERVER_BASE_URL must end with its host',
    'TARVEX_SERVER_URL must begin with https://',
    'AWS_URL is still the local one',
    'APP_VERSION must be a whole number, such as 106',
    'RAZOR_PAY_KEY is still the local one',
    'ZOOM_ISV_APP_SECRET must be left out, as anyone can read it',
    'ZD_URL is missing',
  ]);
});

test('Android brings the links that have a screen', () => {
  const filters = runWith(release, '-p', 'JSON.stringify(require("./app.config").android.intentFilters)');
  const claims: Claim[] = JSON.parse(filters)[0].data;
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
  expect(runWith(release, '-p', resolved, '--', ...command.split(' '))).toContain(answer);
});
