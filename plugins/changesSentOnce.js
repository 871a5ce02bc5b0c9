const { withMainApplication } = require('expo/config-plugins');
const copyKotlin = require('./copyKotlin');

module.exports = (config) =>
  withMainApplication(config, (application) => {
    copyKotlin('ChangesSentOnce.kt', application.modResults);
    application.modResults.contents = application.modResults.contents.replace(
      'super.onCreate()',
      'sendChangesOnce()\n    $&',
    );
    return application;
  });
