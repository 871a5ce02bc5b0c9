const { copyFileSync, readFileSync, writeFileSync } = require('node:fs');
const { resolve } = require('node:path');
const { IOSConfig, withXcodeProject } = require('expo/config-plugins');

const shareExtension = 'expo-sharing-extension';

module.exports = (config) => withName(withPrivacyManifest(config));

/** What a share sheet calls the app's extension. */
const withName = (config) =>
  withXcodeProject(config, (ios) => {
    const file = resolve(ios.modRequest.platformProjectRoot, shareExtension, 'Info.plist');
    const displayName = /(?<=CFBundleDisplayName<\/key>\s*<string>)[^<]*/;
    writeFileSync(file, readFileSync(file, 'utf8').replace(displayName, ios.name));
    return ios;
  });

/** The share extension reads what the app reads of a share, and must give Apple the reasons in a file of its own. */
const withPrivacyManifest = (config) =>
  withXcodeProject(config, (ios) => {
    const { modResults: project, modRequest } = ios;
    const filepath = 'PrivacyInfo.xcprivacy';
    const inTarget = (target) => resolve(modRequest.platformProjectRoot, target, filepath);
    copyFileSync(inTarget(modRequest.projectName), inTarget(shareExtension));
    IOSConfig.XcodeUtils.addFileToGroupAndLink({
      filepath,
      groupName: shareExtension,
      project,
      addFileToProject({ file }) {
        project.addToPbxFileReferenceSection(file);
        project.addToPbxBuildFileSection(file);
        // The share library gives every phase of its target this name.
        const resources = project.buildPhaseObject('PBXResourcesBuildPhase', 'Embed Foundation Extensions');
        resources.files.push({ value: file.uuid, comment: `${file.basename} in Resources` });
      },
    });
    return ios;
  });
