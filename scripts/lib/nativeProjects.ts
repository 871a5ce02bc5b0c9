import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gunzipSync } from 'node:zlib';
import { serverPaths } from '@/services/network/endpointPaths';
import { filesUnder } from './exports';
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
  // Apple wants the words of any app that holds the code, also if it never asks.
  neverAsked: ['NSLocationWhenInUseUsageDescription'],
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

/** Firebase Analytics brings these from Maven, and the app shows no advertisement. */
const ADVERTISING = [
  'com.google.android.gms.permission.AD_ID',
  'ACCESS_ADSERVICES_AD_ID',
  'ACCESS_ADSERVICES_ATTRIBUTION',
];

/** What Apple wants a reason for, as it stands in a compiled framework: dates of files, free space, settings, … */
const NEEDS_REASON =
  /\0_(?:NSFile(?:Creation|Modification|System)\w+|NSURL(?:Creation|ContentModification|Volume\w+Capacity)\w*Key|OBJC_CLASS_\$_NSUserDefaults|[fl]?stat(?:at|v?fs)?|f?getattrlist\w*|mach_absolute_time)\0|\0(?:systemUptime|activeInputModes)\0/;

const MANIFEST = 'src/main/AndroidManifest.xml';
const SOUND = 'brivolonotification.mp3';

/** Reads the generated projects for what would show only on a phone, or in a store's review. */
export function faultsOfNativeProjects(folder: string): string[] {
  const read = (file: string) => readFileSync(join(folder, file), 'utf8');
  const manifest = read(`android/app/${MANIFEST}`);
  const plist = read('ios/Brivolo/Info.plist');
  const code = 'android/app/src/main/java/com/example/brivolo';
  const activity = read(`${code}/MainActivity.kt`);
  const application = read(`${code}/MainApplication.kt`);
  const changesByGet = read('plugins/ChangesSentOnce.kt').match(/(?<=")\/\w+\/\w+(?=")/g) ?? ['none'];
  const appDelegate = read('ios/Brivolo/AppDelegate.swift');
  const extension = read('ios/expo-sharing-extension/Info.plist');
  const entitlements = read('ios/Brivolo/Brivolo.entitlements');
  const xcodeProject = read('ios/Brivolo.xcodeproj/project.pbxproj');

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
      extension,
    ),
    "The share extension must have the app's name": /DisplayName<\/key>\s*<string>Brivolo</.test(extension),
    'A release must be bundled with the settings that its project was generated with':
      /^assert .+"SETTINGS_FILE".+\s.+\sreact {\s+bundleConfig = file\("\$projectRoot\/settings\/.+\.json"\)$/m.test(
        read('android/app/build.gradle'),
      ) && /^export BUNDLE_CONFIG=settings\/.+\.json$/m.test(read('ios/.xcode.env')),
    'Android must answer to both spellings of the scheme': ['brivoloshare', 'BrivoloShare'].every((scheme) =>
      manifest.includes(`android:scheme="${scheme}"`),
    ),
    "Android must show a push on the app's channel":
      /default_notification_channel_id" android:value="brivolo_channel" tools:replace/.test(manifest),
    'No other Android app may start an activity of a library, since one of them presses notifications':
      libraryManifests()
        .flatMap((text) => text.match(/<activity[^>]*exported="true"[^>]*/g) ?? [])
        .map((tag) => /android:name="[^"]*"/.exec(tag)?.[0])
        .every((name) => manifest.includes(`${name} android:exported="false" tools:replace=`)),
    "Android must have the channel's sound": existsSync(join(folder, 'android/app/src/main/res/raw', SOUND)),
    'Android must keep its screen when a keyboard is connected, and in another text size or language':
      /configChanges="[^"]*\|navigation\|fontScale\|density\|locale\|layoutDirection"/.test(manifest),
    'Android must take the splash away by itself':
      /registerOnActivity\(this\)\s+if .*clearOnExitAnimationListener\(\)/.test(activity),
    'Android must survive a PDF that is closed while it is drawn':
      /^ +constraints { implementation\("io\.legere:pdfiumandroid:/m.test(read('android/app/build.gradle')) &&
      application.includes('surviveClosedPdfs()'),
    'Android must know what has opened the app now, and not what once did':
      /: FreshIntentsActivity\(\).*super\.onCreate\(savedInstanceState\)/s.test(activity),
    'Android must have all the Kotlin of plugins/': readdirSync(join(folder, 'plugins'))
      .filter((file) => file.endsWith('.kt'))
      .every((file) => existsSync(join(folder, code, file))),
    'Android must send no change twice': application.includes('sendChangesOnce()'),
    'The changes by GET in plugins/ChangesSentOnce.kt must have paths that the server knows':
      changesByGet.every((path) => Object.values<string>(serverPaths).includes(path)),
    'An iPhone must have the sound among its resources': xcodeProject.includes(`${SOUND} in Resources`),
    'The app and its share extension must each have a privacy manifest':
      xcodeProject.match(/PBXResourcesBuildPhase;[^}]* PrivacyInfo\.xcprivacy /g)?.length === 2 &&
      ['"Brivolo/PrivacyInfo.xcprivacy"', '"PrivacyInfo.xcprivacy"'].every((path) =>
        xcodeProject.includes(`path = ${path}`),
      ),
    'Android must know no advertising id': ADVERTISING.every((name) => blocked.includes(name)),
    'An iPhone must be woken by a push': plist.includes('<string>remote-notification</string>'),
    'An iPhone must start the code of an ended app for a push, once the push service is set up':
      /FirebaseApp\.configure\(\).*didReceiveRemoteNotification.*\.initializeReactHost\(/s.test(appDelegate),
    'An iPhone must keep no reply on its disk, nor the session beside it':
      /didFinishLaunchingWithOptions[^{]*{\s*URLCache\.shared = URLCache\(.*diskCapacity: 0\)/.test(
        appDelegate,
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
    'A release must not run out of memory':
      read('android/gradle.properties').includes('MaxMetaspaceSize=1024m'),
    "Apple must not ask about the app's encryption at each upload":
      /ITSAppUsesNonExemptEncryption<\/key>\s*<false\/>/.test(plist),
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
    ...frameworksWithoutReason(JSON.parse(read('package.json')).expo.autolinking.ios.buildFromSource).map(
      (library) =>
        `${library} needs a privacy manifest, and its prebuilt framework has none: build it from source`,
    ),
  ];
}

function permissionsIn(manifest: string, kind: 'asked' | 'blocked') {
  return (manifest.replace(/<!--.*?-->/gs, '').match(/<uses-permission[^>]*>/g) ?? [])
    .filter((tag) => tag.includes('tools:node="remove"') === (kind === 'blocked'))
    .map((tag) => /android:name="(?:android\.permission\.)?([^"]*)"/.exec(tag)?.[1] ?? tag);
}

/** Gradle merges these into the app's own. What it fetches from Maven cannot be seen here. */
function libraryManifests() {
  return libraries()
    .map((library) => join(ROOT, library, 'android', MANIFEST))
    .filter(existsSync)
    .map((file) => readFileSync(file, 'utf8'));
}

/** Of a library that is built from source, the app's own manifest tells the reasons. */
function frameworksWithoutReason(builtFromSource: string[]) {
  return libraries()
    .filter((library) => !builtFromSource.includes(library.replace('node_modules/', '')))
    .filter((library) => {
      const files = filesUnder(join(ROOT, library, 'prebuilds'));
      const content = files.filter((file) => file.includes('release')).map(contentOf);
      return (
        content.some((text) => NEEDS_REASON.test(text)) &&
        !content.some((text) => text.includes('NSPrivacyAccessedAPITypes'))
      );
    });
}

function contentOf(file: string) {
  const bytes = readFileSync(file);
  return (file.endsWith('.gz') ? gunzipSync(bytes) : bytes).toString('latin1');
}

const libraries = () =>
  Object.keys(JSON.parse(readFileSync(join(ROOT, 'package-lock.json'), 'utf8')).packages);
