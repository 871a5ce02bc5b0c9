const expoImport = require('expo/internal/async-require-module');

/**
 * What `import()` becomes in the browser. Expo's own knows one file for each, and does not wait for it
 * once the module itself is there, though what the module needs may still be on its way.
 */
async function importChunks(id, addresses, name) {
  const files = addresses?.[id];
  if (!Array.isArray(files)) return expoImport(id, addresses, name);
  const load = globalThis[`${globalThis.__METRO_GLOBAL_PREFIX__ ?? ''}__loadBundleAsync`];
  await Promise.all(files.map((file) => load(file)));
  return expoImport(id, null, name);
}

module.exports = Object.assign(importChunks, expoImport);
