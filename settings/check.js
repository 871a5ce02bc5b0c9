const local = require('./local.json');

/** No meeting link needs them, so no secret need ship. */
const OPTIONAL = ['ZOOM_ISV_APP_KEY', 'ZOOM_ISV_APP_SECRET'];

/** Phones load nothing over http. Pages that open in the browser are another matter. */
const LOADED = [
  'SERVER_BASE_URL',
  'TARVEX_SERVER_URL',
  'AWS_URL',
  'IMAGE_ASSET_URL',
  'PLACES_URL',
  'VIDEO_EMBED_URL',
];

/** Each setting that would end the app on a phone, or keep it out of a store, with what is wrong. */
function checkSettings(file) {
  const settings = require(file);
  const faults = Object.keys(local).flatMap((key) => {
    const fault = faultOf(key, String(settings[key] ?? ''), settings.ENV !== 'development');
    return fault ? `\n  ${key} ${fault}` : [];
  });
  if (faults.length > 0) throw new Error(`${file} cannot be used:${faults.join('')}`);
}

function faultOf(key, value, isRelease) {
  if (!value) return OPTIONAL.includes(key) ? undefined : 'is missing';
  // The stores compare it, and would take "1.2.0" and "1.3.0" for the same build.
  if (key === 'APP_VERSION' && !/^[1-9]\d*$/.test(value)) return 'must be a whole number, such as 106';
  if (isRelease && key === 'ZOOM_ISV_APP_SECRET') return 'must be left out, as anyone can read it';
  if (isRelease && /^local$|^http:\/\/127\./.test(value)) return 'is still the local one';
  const scheme = isRelease ? 'https://' : 'http';
  if (LOADED.includes(key) && !value.startsWith(scheme)) return `must begin with ${scheme}`;
  // A link's whole path tells what it opens.
  if (key === 'SERVER_BASE_URL' && !/^https?:..[^/]+$/.test(value)) return 'must end with its host';
}

module.exports = { checkSettings };
