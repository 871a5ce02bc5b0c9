const { withMainActivity } = require('expo/config-plugins');
const copyKotlin = require('./copyKotlin');

module.exports = (config) =>
  withMainActivity(config, (activity) => {
    copyKotlin('FreshIntentsActivity.kt', activity.modResults);
    activity.modResults.contents = activity.modResults.contents
      .replace(': ReactActivity()', ': FreshIntentsActivity()')
      .replace('super.onCreate(null)', 'super.onCreate(savedInstanceState)');
    return activity;
  });
