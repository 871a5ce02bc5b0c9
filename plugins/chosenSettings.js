const { appendFileSync } = require('node:fs');
const { basename, resolve } = require('node:path');
const { withAppBuildGradle, withDangerousMod } = require('expo/config-plugins');

/**
 * A release is bundled later, from Xcode or another shell, and neither knows the settings that were chosen here. Both
 * projects hand the file's name on to metro.config.js, and Gradle bundles anew whenever the file has changed.
 */
module.exports = (config, chosen) => {
  const name = basename(chosen);
  const onAndroid = withAppBuildGradle(config, (gradle) => {
    // Where generating the new project has failed, the old one must not be built in its place.
    const lines = `assert new File(System.getenv("SETTINGS_FILE") ?: "${name}").name == "${name}" :
    "This project was generated with ${chosen}. Generate it anew with npx expo prebuild"
react {
    bundleConfig = file("$projectRoot/${chosen}")`;
    gradle.modResults.contents = gradle.modResults.contents.replace('react {', () => lines);
    return gradle;
  });
  return withDangerousMod(onAndroid, [
    'ios',
    (ios) => {
      const file = resolve(ios.modRequest.platformProjectRoot, '.xcode.env');
      appendFileSync(file, `\nexport BUNDLE_CONFIG=${chosen}\n`);
      return ios;
    },
  ]);
};
