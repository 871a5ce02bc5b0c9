const { resolve } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// expo-sqlite's browser build loads wa-sqlite.wasm as an asset.
config.resolver.assetExts.push('wasm');

// Settings are a file, not inlined variables: Metro would keep old values of those in its cache.
const settingsFile = resolve(__dirname, chosenSettings());
config.resolver.resolveRequest = (context, name, platform) =>
  name === '@build-settings'
    ? { type: 'sourceFile', filePath: settingsFile }
    : context.resolveRequest(context, name, platform);

// A module runs when it is first used, so start-up pays only for the first screen.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

module.exports = config;

/** The release of a native project is told what the project was generated with, and nothing else may choose. */
function chosenSettings() {
  if (!process.argv.includes('export:embed')) return process.env.SETTINGS_FILE ?? 'settings/local.json';
  const option = process.argv.indexOf('--config');
  if (option < 0) throw new Error('`npx expo prebuild` was given no SETTINGS_FILE, which a release needs');
  return process.argv[option + 1];
}
