const { withAppBuildGradle, withMainApplication } = require('expo/config-plugins');
const copyKotlin = require('./copyKotlin');

/**
 * A PDF that is closed while it is still drawn would end the app. Any version throws an error, which SafePdfs.kt lets
 * pass; the one that the PDF library asks for, for the sake of Android 7, can also crash.
 */
module.exports = (config) => {
  const withNewerVersion = withAppBuildGradle(config, (gradle) => {
    gradle.modResults.contents += `
dependencies {
    constraints { implementation("io.legere:pdfiumandroid:1.0.34") }
}
`;
    return gradle;
  });
  return withMainApplication(withNewerVersion, (application) => {
    copyKotlin('SafePdfs.kt', application.modResults);
    application.modResults.contents = application.modResults.contents.replace(
      'super.onCreate()',
      '$&\n    surviveClosedPdfs()',
    );
    return application;
  });
};
