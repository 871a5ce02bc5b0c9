import { spawnSync } from 'node:child_process';
import { rmSync, writeFileSync } from 'node:fs';
import settings from '@build-settings';

type Claim = { pathPrefix?: string; pathPattern?: string };

const { ZOOM_ISV_APP_SECRET, ...trial } = settings;
const release: Record<string, string> = {
  ...JSON.parse(
    JSON.stringify(trial)
      .replaceAll('http://127.0.0.1:8090', 'https://a.example')
      .replaceAll(/(brivolo|videos)(?=\.example)/g, 'tutors')
      .replaceAll(/sample/gi, 'True')
      .replaceAll('"local"', '"key"'),
  ),
  ENV: 'production',
  CONTACT_PAGE_URL: 'http://tutors.example/contact/',
};
const supplies = {
  APP_ID: 'com.example.brivolo',
  GOOGLE_SERVICES_JSON: 'stubs/firebase-placeholders/google-services.json',
  GOOGLE_SERVICES_PLIST: 'stubs/firebase-placeholders/GoogleService-Info.plist',
};

function runWith(given: object, variables: object, ...words: string[]) {
  const SETTINGS_FILE = `settings/test-${process.pid}.json`;
  writeFileSync(SETTINGS_FILE, JSON.stringify(given));
  const env = { NODE_ENV: 'test', SETTINGS_FILE, ...variables } as const;
  const { stdout, stderr } = spawnSync(process.execPath, words, { env, encoding: 'utf8' });
  rmSync(SETTINGS_FILE);
  return stdout + stderr;
}

const faultsIn = (said: string) => said.match(/(?<=^ {2})[A-Z_]+ (is|must|names) .*$/gm) ?? [];

test.each([
  ['export', {}, []],
  ['prebuild', supplies, []],
  ['prebuild', {}, Object.keys(supplies).map((name) => `${name} is missing`)],
  ['prebuild', { ...supplies, SETTINGS_FILE: '' }, ['SETTINGS_FILE is missing']],
  ['prebuild --platform android', { ...supplies, GOOGLE_SERVICES_PLIST: '' }, []],
  ['run:android', { ...supplies, APP_ID: '' }, ['APP_ID is missing']],
  [
    'prebuild',
    { ...supplies, APP_ID: 'com.my-tutors', GOOGLE_SERVICES_JSON: '/nowhere.json' },
    [
      'GOOGLE_SERVICES_JSON names a file that is not there: /nowhere.json',
      'GOOGLE_SERVICES_PLIST is not the file of com.my-tutors',
    ],
  ],
])('`expo %s` of a release with %j names what is wrong', (command, variables, faults) => {
  const said = runWith(release, variables, 'app.config.js', ...command.split(' '));
  expect([faultsIn(said), said === '']).toEqual([faults, faults.length === 0]);
});

test.each([
  ['app.config.js', 'start'],
  ['metro.config.js', 'export:embed'],
])('%s says of every unfit setting what is wrong with it', (config, command) => {
  const unfit = {
    ...release,
    APP_VERSION: '1.2.0',
    SERVER_BASE_URL: 'https://tutors.example/app',
    TARVEX_SERVER_URL: 'uploads.tutors.example',
    AWS_URL: settings.AWS_URL,
    BUCKET_NAME: settings.BUCKET_NAME,
    RAZOR_PAY_KEY: 'rzp_test_1a2b3c',
    PLACES_URL: 'https://places.example/search',
    PLAY_STORE_URL: 'market://details?id=com.example.brivolo',
    LEARNER_APP_STORE_URL: 'apps.example/learner',
    MEETING_URL: 'https://meetings.example/',
    MEETING_ROOM_URL: 'https://localhost/rooms',
    ZOOM_ISV_APP_SECRET,
    ZD_URL: '',
    FAQ_ASSURED_COINS: 'https://tutors.example/coins ',
    SUPPORT_EMAIL: settings.SUPPORT_EMAIL,
  };
  expect(faultsIn(runWith(unfit, supplies, config, command))).toEqual([
    'SERVER_BASE_URL must end with its host',
    'TARVEX_SERVER_URL must begin with https://',
    'AWS_URL is still the local one',
    'BUCKET_NAME is still the local one',
    'APP_VERSION must be a whole number, such as 106',
    'PLACES_URL must end with its host',
    'RAZOR_PAY_KEY is a test key, for the ENV "test"',
    'MEETING_URL must not end with "/"',
    'MEETING_ROOM_URL is still the local one',
    'ZOOM_ISV_APP_SECRET must be left out, as anyone can read it',
    'ZD_URL is missing',
    'PLAY_STORE_URL must begin with https://',
    'LEARNER_APP_STORE_URL must begin with https://',
    'SUPPORT_EMAIL is still the local one',
    'FAQ_ASSURED_COINS must not begin or end with a blank',
  ]);
  const trial = { ...release, ENV: 'test', RAZOR_PAY_KEY: unfit.RAZOR_PAY_KEY };
  expect(runWith(trial, supplies, config, command)).toBe('');
  expect(faultsIn(runWith({ ...trial, ENV: 'prod' }, supplies, config, command))).toEqual([
    'ENV must be one of production, test, development',
  ]);
  expect(runWith(release, { SETTINGS_FILE: 'release.json' }, config, command)).toContain(
    'SETTINGS_FILE must name a file in settings/',
  );
});

test('Android brings the links that have a screen', () => {
  const filters = runWith(release, {}, '-p', 'JSON.stringify(require("./app.config").android.intentFilters)');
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
  ['start', `/settings/test-${process.pid}.json`],
  ['export:embed', `/settings/test-${process.pid}.json`],
  [
    'export:embed --config settings/local.json',
    'settings/local.json has the ENV "development". Give `npx expo prebuild` a SETTINGS_FILE whose ENV is "production" or "test"',
  ],
])('in a shell with a release’s settings, `expo %s` answers %s', (command, answer) => {
  const resolved = "require('./metro.config').resolver.resolveRequest({}, '@build-settings').filePath";
  expect(runWith(release, {}, '-p', resolved, '--', ...command.split(' '))).toContain(answer);
});
