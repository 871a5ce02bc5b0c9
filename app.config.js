const { relative, resolve } = require('node:path');
const { version } = require('./package.json');
const { checkSettings, checkTerminal } = require('./settings/check');

const settingsFile = resolve(__dirname, process.env.SETTINGS_FILE || 'settings/local.json');
checkSettings(settingsFile);
const settings = require(settingsFile);
const makesNativeProject = process.argv.some((word) => /^(prebuild$|run$|run:)/.test(word));
// A forgotten SETTINGS_FILE means the local settings.
const isForStore = settings.ENV !== 'development' || (process.env.APP_ID && !process.env.SETTINGS_FILE);
if (makesNativeProject && isForStore) checkTerminal();

// What stands in for the terminal's lets the native projects be generated, but is of no use in a release.
const appId = process.env.APP_ID || 'com.example.brivolo';
const buildNumber = Number.parseInt(settings.APP_VERSION, 10);
const placeholders = './stubs/firebase-placeholders';
const notificationIcon = './assets/android-icon-monochrome.png';
const microphoneReason = 'Brivolo uses the microphone to record your intro video.';
const anyFile = ['*/*'];

// The marketplace's links reach the app only if the app claims them, and the server lists the app in its
// /.well-known/assetlinks.json and apple-app-site-association. Neither phone does that for plain http.
const server = new URL(settings.SERVER_BASE_URL);
const linkHosts = server.protocol === 'https:' ? [server.hostname] : [];
// Android's `.*` ends for good at the letter that follows it, hence a rare one. Nothing here can claim a query.
const linkPaths = [{ pathPrefix: '/course2/liveClass' }, { pathPattern: '/.*ReducedCoins.*' }];

/** @type {import('expo/config').ExpoConfig} */
module.exports = {
  name: 'Brivolo',
  slug: 'brivolo',
  version,
  // One text: the iPhone's share extension crashes on a list.
  scheme: 'brivoloshare',
  userInterfaceStyle: 'light',
  orientation: 'portrait',
  icon: './assets/icon.png',
  web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png' },
  android: {
    package: appId,
    // Android matches a scheme letter for letter, and browsers hand it over in lower case.
    scheme: 'BrivoloShare',
    versionCode: buildNumber,
    allowBackup: false,
    googleServicesFile: process.env.GOOGLE_SERVICES_JSON || `${placeholders}/google-services.json`,
    adaptiveIcon: {
      backgroundColor: '#ffffff',
      foregroundImage: './assets/android-icon-foreground.png',
      monochromeImage: notificationIcon,
    },
    intentFilters: linkHosts.map((host) => ({
      action: 'VIEW',
      autoVerify: true,
      category: ['BROWSABLE', 'DEFAULT'],
      data: linkPaths.map((path) => ({ scheme: 'https', host, ...path })),
    })),
    permissions: ['android.permission.USE_FULL_SCREEN_INTENT', 'android.permission.POST_NOTIFICATIONS'],
    blockedPermissions: [
      'android.permission.ACCESS_ADSERVICES_AD_ID',
      'android.permission.ACCESS_ADSERVICES_ATTRIBUTION',
      'android.permission.ACCESS_NOTIFICATION_POLICY',
      'android.permission.READ_MEDIA_IMAGES',
      'android.permission.READ_MEDIA_VIDEO',
      'android.permission.SCHEDULE_EXACT_ALARM',
      'android.permission.SYSTEM_ALERT_WINDOW',
      'com.google.android.gms.permission.AD_ID',
    ],
  },
  ios: {
    bundleIdentifier: appId,
    buildNumber: String(buildNumber),
    googleServicesFile: process.env.GOOGLE_SERVICES_PLIST || `${placeholders}/GoogleService-Info.plist`,
    // Even an empty list asks for an Apple certificate, which a simulator needs for nothing else.
    associatedDomains: linkHosts.length > 0 ? linkHosts.map((host) => `applinks:${host}`) : undefined,
    // No plugin adds this one, and without it no push arrives. Xcode's export for a store changes the value.
    entitlements: { 'aps-environment': 'development' },
    // It has none of its own beside that of https.
    config: { usesNonExemptEncryption: false },
    infoPlist: {
      UIBackgroundModes: ['remote-notification'],
      // The last three are the payment apps that the gateway's sheet offers.
      LSApplicationQueriesSchemes: [
        'whatsapp',
        'comgooglemaps',
        'tel',
        'mailto',
        'tez',
        'phonepe',
        'paytmmp',
      ],
      NSPhotoLibraryAddUsageDescription: 'Brivolo saves the pictures that you choose to keep.',
      // Never shown: the app does not ask, but libraries hold the code that could.
      NSLocationWhenInUseUsageDescription: 'Brivolo does not use your location.',
    },
    // For what is shared into the app: its settings and files lie in the App Group. Libraries bring their own.
    privacyManifests: {
      NSPrivacyAccessedAPITypes: [
        {
          NSPrivacyAccessedAPIType: 'NSPrivacyAccessedAPICategoryUserDefaults',
          NSPrivacyAccessedAPITypeReasons: ['1C8F.1'],
        },
        {
          NSPrivacyAccessedAPIType: 'NSPrivacyAccessedAPICategoryFileTimestamp',
          NSPrivacyAccessedAPITypeReasons: ['C617.1'],
        },
      ],
    },
  },
  plugins: [
    './plugins/androidBuild',
    './plugins/androidScreen',
    './plugins/changesSentOnce',
    ['./plugins/chosenSettings', relative(__dirname, settingsFile).replaceAll('\\', '/')],
    './plugins/freshIntents',
    './plugins/noRepliesOnDisk',
    './plugins/pushes',
    './plugins/safePdfs',
    './plugins/shareExtension',
    [
      'expo-build-properties',
      {
        ios: {
          // iOS 27 ends an app without it at launch.
          enableSceneSupport: true,
          useFrameworks: 'static',
          forceStaticLinking: ['RNFBApp', 'RNFBMessaging', 'RNFBAnalytics', 'RNFBCrashlytics'],
        },
        android: {
          minSdkVersion: 26,
          // Android tells an app only about those other apps that it has asked for here.
          manifestQueries: {
            intent: ['https', 'mailto', 'tel', 'whatsapp'].map((scheme) => ({
              action: 'VIEW',
              data: { scheme },
            })),
          },
        },
      },
    ],
    // Static frameworks need the pods in place of Swift packages.
    ['@react-native-firebase/app', { ios: { disableSPM: true } }],
    ['@react-native-firebase/analytics', { ios: { withoutAdIdSupport: true } }],
    '@react-native-firebase/crashlytics',
    ['@react-native-firebase/messaging', { android: { notificationIcon } }],
    [
      'react-native-notify-kit',
      { android: { icons: [{ name: 'notification_icon', path: notificationIcon, type: 'small' }] } },
    ],
    ['react-native-maps', { androidGoogleMapsApiKey: settings.GOOGLE_DIRECTIONS_API_KEY }],
    [
      'expo-sharing',
      {
        ios: {
          enabled: true,
          activationRule: {
            supportsText: true,
            supportsWebUrlWithMaxCount: 1,
            supportsImageWithMaxCount: 10,
            supportsMovieWithMaxCount: 10,
            supportsFileWithMaxCount: 10,
          },
        },
        android: { enabled: true, singleShareMimeTypes: anyFile, multipleShareMimeTypes: anyFile },
      },
    ],
    [
      'expo-splash-screen',
      { image: './assets/splash-icon.png', imageWidth: 160, backgroundColor: '#ffffff' },
    ],
    [
      'expo-image-picker',
      {
        photosPermission: 'Brivolo uses the photos and videos you choose for your profile and your chats.',
        cameraPermission: 'Brivolo uses the camera for your profile photo, your intro video and your chats.',
        microphonePermission: microphoneReason,
      },
    ],
    [
      'expo-calendar',
      {
        calendarPermission: 'Brivolo copies your classes into a calendar of their own.',
        remindersPermission: false,
      },
    ],
    // With `false` this plugin would take out the reason that the camera's videos need.
    [
      'expo-audio',
      { microphonePermission: microphoneReason, recordAudioAndroid: false, enableBackgroundPlayback: false },
    ],
    ['expo-asset', { assets: ['./assets/sounds/brivolonotification.mp3'] }],
    'expo-font',
    'expo-screen-orientation',
    ['expo-secure-store', { faceIDPermission: false }],
    'expo-sqlite',
    'expo-video',
    'expo-web-browser',
    'react-native-blob-util',
    '@react-native-community/datetimepicker',
    '@preeternal/react-native-cookie-manager',
  ],
};
