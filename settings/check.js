const { fail } = require('node:assert');
const { existsSync, readFileSync, realpathSync } = require('node:fs');
const { dirname, resolve } = require('node:path');
const local = require('./local.json');

/** No meeting link needs them, so no secret need ship. */
const OPTIONAL = ['ZOOM_ISV_APP_KEY', 'ZOOM_ISV_APP_SECRET'];

/** Any other would be a release that is taken for none. */
const ENVS = ['production', 'test', 'development'];

/** A release may have these in common with the local app. All else in `local.json` is a sample. */
const COMMON = ['SOURCE', 'APP_TYPE', 'ORG_APP_TYPE', 'APP_VERSION'];

/** Phones load nothing over http. Pages that open in the browser are another matter. */
const LOADED = [
  'SERVER_BASE_URL',
  'TARVEX_SERVER_URL',
  'AWS_URL',
  'IMAGE_ASSET_URL',
  'PLACES_URL',
  'VIDEO_EMBED_URL',
];

/** Handed to the phone as they stand. It opens any web address, and perhaps no other. */
const OPENED = /^MEETING_|_STORE_URL$/;

/** What the app adds to these begins with a slash. */
const JOINED = [...LOADED, 'MEETING_URL', 'MEETING_ROOM_URL', 'ZD_URL'];

/** The app adds the whole path, or reads it: that of a link to the server tells what it opens. */
const HOSTS = ['SERVER_BASE_URL', 'PLACES_URL', 'VIDEO_EMBED_URL'];

/** The phone that each Firebase file is for, and how it names the app. */
const FIREBASE_FILES = {
  GOOGLE_SERVICES_JSON: { phone: 'android', named: (appId) => `"${appId}"` },
  GOOGLE_SERVICES_PLIST: { phone: 'ios', named: (appId) => `<string>${appId}</string>` },
};

/** Names each setting that would end the app on a phone, or keep it out of a store, and says what is wrong with it. */
function checkSettings(file) {
  // Metro finds no file that lies outside the project.
  if (!existsSync(file) || realpathSync(dirname(file)) !== __dirname) {
    fail(`SETTINGS_FILE must name a file in settings/, such as settings/release.json. It is ${file}`);
  }
  const settings = require(file);
  refuse(file, Object.keys(local), (key) => faultOf(key, String(settings[key] ?? ''), settings.ENV));
}

/** The same for what a release needs from the terminal in which its projects are generated. */
function checkTerminal() {
  // `expo prebuild --platform android` and `expo run:android` leave the iPhone out.
  const [, only] = /(?:run:|-p |--platform[ =])(android|ios)/.exec(process.argv.join(' ')) ?? [];
  const files = Object.keys(FIREBASE_FILES).filter((name) => !only || FIREBASE_FILES[name].phone === only);
  refuse('What this terminal exports', ['SETTINGS_FILE', 'APP_ID', ...files], faultOfVariable);
}

function refuse(what, names, findFault) {
  const faults = names.flatMap((name) => {
    const fault = findFault(name);
    return fault ? `\n  ${name} ${fault}` : [];
  });
  // Of a failed assertion Expo shows the words alone, and not where in the code it failed.
  if (faults.length > 0) {
    fail(`${what} cannot be used:${faults.join('')}\nSee "What a release must supply" in README.md`);
  }
}

function faultOf(key, value, env) {
  const isRelease = env !== 'development';
  if (!value) return OPTIONAL.includes(key) ? undefined : 'is missing';
  if (value !== value.trim()) return 'must not begin or end with a blank';
  if (key === 'ENV' && !ENVS.includes(value)) return `must be one of ${ENVS.join(', ')}`;
  // The stores compare it, and would take "1.2.0" and "1.3.0" for the same build.
  if (key === 'APP_VERSION' && !/^[1-9]\d*$/.test(value)) return 'must be a whole number, such as 106';
  if (isRelease && key === 'ZOOM_ISV_APP_SECRET') return 'must be left out, as anyone can read it';
  const isLocal = /localhost|127\.0\.0\.1/.test(value) || (value === local[key] && !COMMON.includes(key));
  if (isRelease && isLocal) return 'is still the local one';
  if (env === 'production' && value.startsWith('rzp_test')) return 'is a test key, for the ENV "test"';
  const scheme = isRelease ? 'https://' : 'http';
  if ((LOADED.includes(key) || OPENED.test(key)) && !value.startsWith(scheme))
    return `must begin with ${scheme}`;
  if (HOSTS.includes(key) && !/^https?:..[^/\s]+$/.test(value)) return 'must end with its host';
  if (JOINED.includes(key) && value.endsWith('/')) return 'must not end with "/"';
}

function faultOfVariable(name) {
  const { APP_ID, [name]: value } = process.env;
  if (!value) return 'is missing';
  if (!FIREBASE_FILES[name]) return;
  const file = resolve(__dirname, '..', value);
  if (!existsSync(file)) return `names a file that is not there: ${file}`;
  const isForApp = !APP_ID || readFileSync(file, 'utf8').includes(FIREBASE_FILES[name].named(APP_ID));
  return isForApp ? undefined : `is not the file of ${APP_ID}`;
}

module.exports = { checkSettings, checkTerminal };
