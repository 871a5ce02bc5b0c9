const { fail } = require('node:assert');
const { existsSync, readFileSync, realpathSync } = require('node:fs');
const { dirname, resolve } = require('node:path');
const local = require('./local.json');

/** No meeting link needs them, so no secret need ship. */
const OPTIONAL = ['ZOOM_ISV_APP_KEY', 'ZOOM_ISV_APP_SECRET'];

/** A release may have these in common with the local app. All else in `local.json` is a sample. */
const COMMON = ['BUCKET_NAME', 'SOURCE', 'APP_TYPE', 'ORG_APP_TYPE', 'APP_VERSION'];

/** Phones load nothing over http. Pages that open in the browser are another matter. */
const LOADED = [
  'SERVER_BASE_URL',
  'TARVEX_SERVER_URL',
  'AWS_URL',
  'IMAGE_ASSET_URL',
  'PLACES_URL',
  'VIDEO_EMBED_URL',
];

/** What the app adds to these begins with a slash. */
const JOINED = [...LOADED, 'MEETING_URL', 'MEETING_ROOM_URL', 'ZD_URL'];

/** How each Firebase file names the app that it is for. */
const FIREBASE_FILES = {
  GOOGLE_SERVICES_JSON: (appId) => `"${appId}"`,
  GOOGLE_SERVICES_PLIST: (appId) => `<string>${appId}</string>`,
};

/** Names each setting that would end the app on a phone, or keep it out of a store, and says what is wrong with it. */
function checkSettings(file) {
  // Metro finds no file that lies outside the project.
  if (!existsSync(file) || realpathSync(dirname(file)) !== __dirname) {
    fail(`SETTINGS_FILE must name a file in settings/, such as settings/release.json. It is ${file}`);
  }
  const settings = require(file);
  const isRelease = settings.ENV !== 'development';
  refuse(file, Object.keys(local), (key) => faultOf(key, String(settings[key] ?? ''), isRelease));
}

/** The same for what a release needs from the terminal in which its projects are generated. */
function checkTerminal() {
  refuse('What this terminal exports', ['APP_ID', ...Object.keys(FIREBASE_FILES)], faultOfVariable);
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

function faultOf(key, value, isRelease) {
  if (!value) return OPTIONAL.includes(key) ? undefined : 'is missing';
  // The stores compare it, and would take "1.2.0" and "1.3.0" for the same build.
  if (key === 'APP_VERSION' && !/^[1-9]\d*$/.test(value)) return 'must be a whole number, such as 106';
  if (isRelease && key === 'ZOOM_ISV_APP_SECRET') return 'must be left out, as anyone can read it';
  if (isRelease && value === local[key] && !COMMON.includes(key)) return 'is still the local one';
  const scheme = isRelease ? 'https://' : 'http';
  if (LOADED.includes(key) && !value.startsWith(scheme)) return `must begin with ${scheme}`;
  // A link's whole path tells what it opens.
  if (key === 'SERVER_BASE_URL' && !/^https?:..[^/\s]+$/.test(value)) return 'must end with its host';
  if (JOINED.includes(key) && value.endsWith('/')) return 'must not end with "/"';
}

function faultOfVariable(name) {
  const { APP_ID, [name]: value } = process.env;
  if (!value) return 'is missing';
  if (name === 'APP_ID') {
    // Android takes no hyphen, and Apple no underscore.
    const isFit = /^[a-z][a-z\d]*(\.[a-z][a-z\d]*)+$/i.test(value);
    return isFit
      ? undefined
      : 'must be words of letters and digits with dots between, such as com.company.tutors';
  }
  const file = resolve(__dirname, '..', value);
  if (!existsSync(file)) return `names a file that is not there: ${file}`;
  const isForApp = !APP_ID || readFileSync(file, 'utf8').includes(FIREBASE_FILES[name](APP_ID));
  return isForApp ? undefined : `is not the file of ${APP_ID}`;
}

module.exports = { checkSettings, checkTerminal };
