const {mkdirSync, writeFileSync} = require('node:fs');
const {join} = require('node:path');
const {AndroidConfig, withAndroidManifest, withDangerousMod} = require('expo/config-plugins');

/**
 * What belongs to this one installation: the sign-in with the writes that wait for a network, the
 * key of the secure storage, the attribution's id, and what was refused for good. A restored phone
 * would send old writes again, and never ask for the microphone.
 */
const EXCLUDED = `<exclude domain="file" path="mmkv/" />
    <exclude domain="sharedpref" path="SecureStore.xml" />
    <exclude domain="sharedpref" path="appsflyer-data" />
    <exclude domain="sharedpref" path="expo.modules.permissions.asked.xml" />`;

const RULES = {
  // Up to Android 11
  vantu_backup: `<full-backup-content>
    ${EXCLUDED}
</full-backup-content>`,
  vantu_data_extraction: `<data-extraction-rules>
  <cloud-backup>
    ${EXCLUDED}
  </cloud-backup>
  <device-transfer>
    ${EXCLUDED}
  </device-transfer>
</data-extraction-rules>`,
};

module.exports = function withBackupRules(config) {
  const withFiles = withDangerousMod(config, [
    'android',
    project => {
      const folder = join(project.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      mkdirSync(folder, {recursive: true});
      for (const [name, rules] of Object.entries(RULES)) {
        writeFileSync(
          join(folder, `${name}.xml`),
          `<?xml version="1.0" encoding="utf-8"?>\n${rules}\n`,
        );
      }
      return project;
    },
  ]);
  return withAndroidManifest(withFiles, project => {
    AndroidConfig.Manifest.ensureToolsAvailable(project.modResults);
    const {$: attributes} = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    Object.assign(attributes, {
      'android:fullBackupContent': '@xml/vantu_backup',
      'android:dataExtractionRules': '@xml/vantu_data_extraction',
      // The attribution library brings rules of its own.
      'tools:replace': [
        ...new Set([
          ...(attributes['tools:replace']?.split(',') ?? []),
          'android:fullBackupContent',
          'android:dataExtractionRules',
        ]),
      ].join(','),
    });
    return project;
  });
};
