import assert from 'node:assert/strict';
import { spawnSync } from 'node:child_process';
import { cpSync, mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { before, test } from 'node:test';

// A guard whose pattern no longer matches fails in silence, so each is tried on a line that breaks it.
const CASES: [file: string, code: string, complaint: string | null][] = [
  ['src/platform/*.ts', "import '@/services/log';", 'nothing above them'],
  ['src/theme/*.ts', "export * from '@/widgets/Text';", 'nothing above them'],
  ['src/services/*.ts', "import type { Text } from '@/widgets/Text';", 'A service imports'],
  ['src/services/*.ts', "void import('@/auth');", 'A service imports'],
  ['src/widgets/*.ts', "import '@/auth';", 'A widget imports'],
  ['src/widgets/*.ts', "import '@/services/log';", null],
  ['src/auth/*.ts', "import '@/app/routes';", 'Nothing imports the app'],
  ['src/auth/*.ts', "import '@/dashboard/routes';", 'front door'],
  ['src/dashboard/*.ts', "import '@/auth';", null],
  ['src/enquiry-detail/*.ts', "import '@/enquiries';", null],
  ['src/auth/*.ts', "import '@/dashboard';", 'only those before it'],
  ['src/classes/form/*.ts', "void import('@/live');", 'only those before it'],
  ['src/unplaced/*.ts', "import '@/messaging';", 'only those before it'],
  ['src/app/*.ts', "import { Bar } from '@/live';", 'at start-up'],
  ['src/app/*.ts', "void import('@/live');", null],
  ['src/live/routes.ts', "import {\n  Call,\n} from './Call';", 'at start-up'],
  ['src/auth/routes.ts', "import type { Reply } from './api';", null],
  ['src/auth/signUp/*.ts', 'close();', 'kebab-case'],
  ['marketplace/features/fee_requests/*.ts', 'close();', 'kebab-case'],
  ['src/auth/sign-up/Form*.ts', 'close();', null],
  ['src/auth/*.ts', "import '../dashboard/api';", 'own top folder'],
  ['src/auth/login/*.ts', "import '../../dashboard/api';", 'own top folder'],
  ['src/auth/login/*.ts', "import '../api';", null],
  ['src/app/*.ts', "import '@/auth/api';", 'front door'],
  ['src/app/*.ts', "import '@/auth/routes';", null],
  ['src/auth/*.test.ts', "import '../../marketplace/world/world';", 'only over the network'],
  ['marketplace/*.ts', "import { log } from '@/services/log';", 'takes only types'],
  ['marketplace/*.ts', "import type { Reply } from '@/auth/api';", null],
  ['src/auth/*.ts', "void fetch('/');", 'requestsOf'],
  ['src/auth/*.ts', "encodeURIComponent('a');", 'encode it once'],
  ['src/auth/*.ts', 'setTimeout(close);', 'Set timers'],
  ['src/auth/*.ts', 'setInterval(close);', 'Set timers'],
  ['src/auth/*.ts', 'Date.now();', 'for the time'],
  ['src/auth/*.ts', 'new Date();', 'for the time'],
  ['src/auth/*.ts', 'new Date(0);', null],
  ['src/auth/*.ts', 'export const { A } = process.env;', 'process.env'],
  ['src/auth/*.ts', "import '@build-settings';", 'services/settings'],
  ['src/auth/*.ts', "import '@/services/network/replies';", "folder's `api.ts`"],
  ['src/auth/*.ts', "import 'moment';", 'services/dates'],
  ['src/auth/*.ts', "import 'expo-secure-store';", "through '@/platform'"],
  ['src/auth/*.ts', "void import('react-native-webview');", "through '@/platform'"],
  ['src/auth/*.ts', "localStorage.setItem('a', 'b');", "through '@/platform'"],
  ['src/platform/*.ts', "import 'expo-secure-store'; localStorage.clear();", null],
  ['src/auth/*.ts', "import '@/platform/storage/keyValue';", 'StorageUtils'],
  ['src/auth/*.ts', "import { Platform } from 'react-native';", 'which phone'],
  ['src/auth/*.ts', "import { Modal } from 'react-native';", 'PopupCard'],
  ['src/auth/*.ts', "export const color = '#0072ff';", 'a name'],
  ['src/auth/*.tsx', 'export const Red = () => <hr color="rgb(255, 0, 0)" />;', 'a name'],
  ['src/auth/*.ts', "export const anchor = '#top';", null],
  ['src/theme/*.ts', "export const color = '#0072ff';", null],
  ['src/auth/*.ts', "import { Pressable } from 'react-native';", 'Touchable'],
  ['src/platform/*.ts', 'setTimeout(close, Date.now());', null],
  ['e2e/*.ts', "import '../playwright.config'; new Date();", null],
  ['src/auth/*.test.ts', 'setTimeout(close, Date.now());', null],
];

const fileOf = (pattern: string, index: number) => pattern.replace('*', `case${index}`);
let report: string[] = [];

before(() => {
  const root = join(__dirname, '..');
  const scratch = mkdtempSync(join(tmpdir(), 'lint-guards-'));
  // Many people keep their checkouts in a folder named src, which must not confuse the guards.
  const project = join(scratch, 'src/app');
  for (const name of ['biome.json', 'lint'])
    cpSync(join(root, name), join(project, name), { recursive: true });
  CASES.forEach(([pattern, code], index) => {
    const file = join(project, fileOf(pattern, index));
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, `${code}\n`);
  });

  const biome = join(root, 'node_modules/@biomejs/biome/bin/biome');
  const options = [
    '--vcs-enabled=false',
    '--diagnostic-level=error',
    '--max-diagnostics=none',
    '--colors=off',
  ];
  const { stderr } = spawnSync(process.execPath, [biome, 'lint', ...options], {
    cwd: project,
    encoding: 'utf8',
  });
  report = stderr.replaceAll('\\', '/').split(/^(?=\S)/m);
  rmSync(scratch, { recursive: true });
});

CASES.forEach(([pattern, code, complaint], index) => {
  test(`${complaint ? 'refuses' : 'allows'} ${code} in ${pattern}`, () => {
    const said = report.filter((entry) => entry.startsWith(fileOf(pattern, index))).join('');
    if (complaint) assert.ok(said.includes(complaint), said || 'No complaint');
    else assert.equal(said, '');
  });
});
