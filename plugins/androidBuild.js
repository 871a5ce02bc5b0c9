const { readFileSync, writeFileSync } = require('node:fs');
const { resolve } = require('node:path');
const { withDangerousMod, withGradleProperties } = require('expo/config-plugins');

module.exports = (config) => withRoomForGradle(withOwnPlaceholder(config));

/** With the 512 MB that are usual for classes, a release's checks can run out of memory. */
const withRoomForGradle = (config) =>
  withGradleProperties(config, (gradle) => {
    const memory = gradle.modResults.find(({ key }) => key === 'org.gradle.jvmargs');
    memory.value = '-Xmx4096m -XX:MaxMetaspaceSize=1024m';
    return gradle;
  });

/** An Android build takes only a Firebase file that names its own package. */
const withOwnPlaceholder = (config) =>
  withDangerousMod(config, [
    'android',
    (android) => {
      const file = resolve(android.modRequest.platformProjectRoot, 'app/google-services.json');
      writeFileSync(file, readFileSync(file, 'utf8').replace('com.example.brivolo', config.android.package));
      return android;
    },
  ]);
