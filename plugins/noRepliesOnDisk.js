const { withAppDelegate } = require('expo/config-plugins');

/** An iPhone would write each reply to a file that outlives a sign-out, and the request's session token beside it. */
module.exports = (config) =>
  withAppDelegate(config, (appDelegate) => {
    appDelegate.modResults.contents = appDelegate.modResults.contents.replace(
      'let delegate = ReactNativeDelegate()',
      // The first line of a launch, since a client keeps the cache that it was made with.
      'URLCache.shared = URLCache(memoryCapacity: 16 << 20, diskCapacity: 0)\n    $&',
    );
    return appDelegate;
  });
