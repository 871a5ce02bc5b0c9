const {
  AndroidConfig,
  withAndroidManifest,
  withAndroidStyles,
  withMainActivity,
} = require('expo/config-plugins');

module.exports = (config) => withLightTheme(withOneScreen(withPassingSplash(config)));

/** `userInterfaceStyle` reaches Android only through one more native library. */
const withLightTheme = (config) =>
  withAndroidStyles(config, (styles) => {
    const theme = styles.modResults.resources.style.find((style) => style.$.name === 'AppTheme');
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar';
    // Some makers' phones would darken a light app by themselves.
    const name = 'android:forceDarkAllowed';
    theme.item = [...theme.item.filter((item) => item.$.name !== name), { $: { name }, _: 'false' }];
    return styles;
  });

/**
 * A connected keyboard or drawing tablet, and another text size or language, would build the screen anew. What is half
 * typed would be lost, and an open camera would answer nobody any more.
 */
const withOneScreen = (config) =>
  withAndroidManifest(config, (manifest) => {
    const { $ } = AndroidConfig.Manifest.getMainActivityOrThrow(manifest.modResults);
    $['android:configChanges'] += '|navigation|fontScale|density|locale|layoutDirection';
    return manifest;
  });

/** Android 12 and 13 would leave the splash over an app that was left meanwhile, or has started behind the lock screen. */
const withPassingSplash = (config) =>
  withMainActivity(config, (activity) => {
    activity.modResults.contents = activity.modResults.contents.replace(
      'SplashScreenManager.registerOnActivity(this)',
      `$&
    if (Build.VERSION.SDK_INT in 31..33) splashScreen.clearOnExitAnimationListener()`,
    );
    return activity;
  });
