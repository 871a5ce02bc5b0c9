// The way into every command of this folder. Plain Node, because it must work before anything is installed, and in a
// style that an old Node reads too, so that it can say which one is needed.
const [needed, present] = [require('../package.json').engines.node, process.version].map(
  (text) => /\d+\.\d+/.exec(text)[0],
);
if (present.localeCompare(needed, 'en', { numeric: true }) < 0) {
  console.error(`\nThis app needs Node ${needed} or newer. Yours is ${present}.\n`);
  process.exit(1);
}

const { spawn } = require('node:child_process');
const { existsSync, rmSync } = require('node:fs');
const { join } = require('node:path');

process.chdir(join(__dirname, '..'));
// All of them are about the local app, also in a terminal in which a release was made. Of what is deleted, and not just
// emptied, Expo would look for a value in a `.env` file.
for (const name of ['APP_ID', 'SETTINGS_FILE', 'GOOGLE_SERVICES_JSON', 'GOOGLE_SERVICES_PLIST']) {
  process.env[name] = '';
}

/** What npm installed last. */
const record = join(process.cwd(), 'node_modules/.package-lock.json');
if (isInstalled()) run();
else install();

function run() {
  const [command, ...commandArguments] = process.argv.slice(2);
  require('tsx/cjs');
  require(`./${command}.ts`)
    .main(commandArguments)
    .catch((error) => {
      console.error(`\n${error.message}`);
      process.exit(1);
    });
}

/** The record must agree with the lock file. */
function isInstalled() {
  if (!existsSync(record)) return false;
  const installed = require(record).packages;
  return Object.entries(require('../package-lock.json').packages).every(
    ([path, { version, optional, devOptional }]) =>
      !path.startsWith('node_modules/') ||
      (installed[path] ? installed[path].version === version : optional || devOptional),
  );
}

function install() {
  console.log('Installing the dependencies…');
  const npm = spawn('npm', ['ci', '--include=dev', '--no-audit', '--no-fund', '--loglevel=error'], {
    stdio: 'inherit',
    // There npm is a script of the shell's.
    shell: process.platform === 'win32',
  });
  // After Ctrl-C it would go on for minutes by itself, and spoil the next install.
  const stop = () => npm.kill('SIGKILL');
  process.on('SIGINT', stop);
  npm.on('exit', (status) => {
    process.off('SIGINT', stop);
    if (status === 0) return run();
    // It is written before our patches are applied, and they may be what failed.
    rmSync(record, { force: true });
    process.exit(1);
  });
}
