// The way into every command of this folder. Plain Node, because it must work before anything is installed.
const { spawnSync } = require('node:child_process');
const { existsSync } = require('node:fs');
const { join } = require('node:path');

process.chdir(join(__dirname, '..'));
// All of them are about the local app, also in a terminal in which a release was made. Of what is deleted, and not just
// emptied, Expo would look for a value in a `.env` file.
for (const name of ['APP_ID', 'SETTINGS_FILE', 'GOOGLE_SERVICES_JSON', 'GOOGLE_SERVICES_PLIST']) {
  process.env[name] = '';
}
if (!isInstalled()) install();

const [command, ...commandArguments] = process.argv.slice(2);
require('tsx/cjs');
require(`./${command}.ts`)
  .main(commandArguments)
  .catch((error) => {
    console.error(`\n${error.message}`);
    process.exit(1);
  });

/** npm keeps a record of what it installed last; that must agree with the lock file. */
function isInstalled() {
  const record = join(process.cwd(), 'node_modules/.package-lock.json');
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
  const { status } = spawnSync('npm ci --include=dev --no-audit --no-fund --loglevel=error', {
    stdio: 'inherit',
    shell: true,
  });
  if (status !== 0) process.exit(status ?? 1);
}
