import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { ROOT } from './tools';

/** All that the app may ask of a phone. A library that brings more is told not to, in app.config.js. */
const ALLOWED = {
  network: ['INTERNET', 'ACCESS_NETWORK_STATE'],
  pushAndRinging: [
    'POST_NOTIFICATIONS',
    'USE_FULL_SCREEN_INTENT',
    'VIBRATE',
    'WAKE_LOCK',
    'FOREGROUND_SERVICE',
  ],
  // These come with the notification and download libraries, and a provider is not asked for them.
  libraries: ['RECEIVE_BOOT_COMPLETED', 'ACCESS_WIFI_STATE', 'DOWNLOAD_WITHOUT_NOTIFICATION'],
  playing: ['MODIFY_AUDIO_SETTINGS'],
  camera: ['CAMERA', 'RECORD_AUDIO', 'NSCameraUsageDescription', 'NSMicrophoneUsageDescription'],
  files: [
    'READ_EXTERNAL_STORAGE',
    'WRITE_EXTERNAL_STORAGE',
    'NSPhotoLibraryUsageDescription',
    'NSPhotoLibraryAddUsageDescription',
  ],
  calendar: [
    'READ_CALENDAR',
    'WRITE_CALENDAR',
    'NSCalendarsUsageDescription',
    'NSCalendarsFullAccessUsageDescription',
  ],
};

const MANIFEST = 'src/main/AndroidManifest.xml';
const SOUND = 'brivolonotification.mp3';

/** Reads the generated projects for what would show only on a phone, or in a store's review. */
export function faultsOfNativeProjects(folder: string): string[] {
  const read = (file: string) => readFileSync(join(folder, file), 'utf8');
  const manifest = read(`android/app/${MANIFEST}`);
  const plist = read('ios/Brivolo/Info.plist');
  const javaFolder = 'android/app/src/main/java';
  const activity = readdirSync(join(folder, javaFolder), { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('MainActivity.kt'))
    .map((file) => read(`${javaFolder}/${file}`))
    .join('');
  const entitlements = read('ios/Brivolo/Brivolo.entitlements');

  const blocked = permissionsIn(manifest, 'blocked');
  const asked = new Set([
    ...[manifest, ...libraryManifests()]
      .flatMap((text) => permissionsIn(text, 'asked'))
      .filter((name) => !blocked.includes(name)),
    ...(plist.match(/NS\w+UsageDescription/g) ?? []),
  ]);
  const allowed = Object.values(ALLOWED).flat();

  const musts = {
    'The share extension needs `scheme` to be one text': /MainTargetUrlScheme<\/key>\s*<string>/.test(
      read('ios/expo-sharing-extension/Info.plist'),
    ),
    'Android must answer to both spellings of the scheme': ['brivoloshare', 'BrivoloShare'].every((scheme) =>
      manifest.includes(`android:scheme="${scheme}"`),
    ),
    "Android must show a push on the app's channel":
      /default_notification_channel_id" android:value="brivolo_channel" tools:replace/.test(manifest),
    "Android must have the channel's sound": existsSync(join(folder, 'android/app/src/main/res/raw', SOUND)),
    'Android must start afresh from Recents': /if \(savedInstanceState != null.*super\.onCreate/s.test(
      activity,
    ),
    'Android must keep the link that opens a stopped app': /onNewIntent.* setIntent\(intent\)/s.test(
      activity,
    ),
    'An iPhone must have the sound among its resources': read(
      'ios/Brivolo.xcodeproj/project.pbxproj',
    ).includes(`${SOUND} in Resources`),
    'An iPhone must be woken by a push': plist.includes('<string>remote-notification</string>'),
    'An iPhone must start the code of an ended app for a push, once the push service is set up':
      /FirebaseApp\.configure\(\).*didReceiveRemoteNotification.*\.initializeReactHost\(/s.test(
        read('ios/Brivolo/AppDelegate.swift'),
      ),
    "A push must reach an iPhone's development build": /aps-environment<\/key>\s*<string>development/.test(
      entitlements,
    ),
    'iOS 27 starts only an app that has scenes': plist.includes('<string>EXExpoAppSceneDelegate</string>'),
    'A simulator must need no certificate, so no link hosts must mean no entitlement':
      !/associated-domains<\/key>\s*<array\/>/.test(entitlements),
    'The payment sheet must find the payment apps of an iPhone': ['tez', 'phonepe', 'paytmmp'].every(
      (scheme) => plist.includes(`<string>${scheme}</string>`),
    ),
    'An iPhone must keep the light appearance': /UIUserInterfaceStyle<\/key>\s*<string>Light/.test(plist),
    'Android must keep the light appearance': !read('android/app/src/main/res/values/styles.xml').includes(
      'DayNight',
    ),
  };
  return [
    ...[...asked]
      .filter((name) => !allowed.includes(name))
      .map((name) => `${name} is asked for, and not allowed in scripts/lib/nativeProjects.ts`),
    ...allowed.filter((name) => !asked.has(name)).map((name) => `${name} is needed, and not asked for`),
    ...Object.entries(musts).flatMap(([must, holds]) => (holds ? [] : must)),
  ];
}

function permissionsIn(manifest: string, kind: 'asked' | 'blocked') {
  return (manifest.replace(/<!--.*?-->/gs, '').match(/<uses-permission[^>]*>/g) ?? [])
    .filter((tag) => tag.includes('tools:node="remove"') === (kind === 'blocked'))
    .map((tag) => /android:name="(?:android\.permission\.)?([^"]*)"/.exec(tag)?.[1] ?? tag);
}

/** Gradle merges these into the app's own. What it fetches from Maven cannot be seen here. */
function libraryManifests() {
  return Object.keys(JSON.parse(readFileSync(join(ROOT, 'package-lock.json'), 'utf8')).packages)
    .map((library) => join(ROOT, library, 'android', MANIFEST))
    .filter(existsSync)
    .map((file) => readFileSync(file, 'utf8'));
}
