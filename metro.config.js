const { resolve } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { checkSettings } = require('./settings/check');

const config = getDefaultConfig(__dirname);

// expo-sqlite's browser build loads wa-sqlite.wasm as an asset.
config.resolver.assetExts.push('wasm');

// Xcode and Gradle say as `--config` which settings their project was generated with.
const option = process.argv.indexOf('--config');
const chosen = option < 0 ? process.env.SETTINGS_FILE : process.argv[option + 1];
// Settings are a file, not inlined variables: Metro would keep old values of those in its cache.
const settingsFile = resolve(__dirname, chosen || 'settings/local.json');
// This command bundles for a native release, and for nothing else.
if (process.argv.includes('export:embed')) {
  checkSettings(settingsFile);
  if (require(settingsFile).ENV === 'development') {
    throw new Error(
      `${settingsFile} has the ENV "development". Give \`npx expo prebuild\` a SETTINGS_FILE whose ENV is "production" or "test"`,
    );
  }
}
config.resolver.resolveRequest = (context, name, platform) => {
  if (name === '@build-settings') return { type: 'sourceFile', filePath: settingsFile };
  // The native pages of swiped tabs can end the app on an iPhone when the keyboard shows, so it gets the browser's.
  const isPager = name === './Pager' && platform === 'ios';
  return context.resolveRequest(context, name, isPager ? 'web' : platform);
};

// A module runs when it is first used, so start-up pays only for the first screen.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

module.exports = config;
