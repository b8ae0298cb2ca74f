const {
  withAndroidManifest,
  withInfoPlist,
  withPlugins,
  withPodfile,
} = require('expo/config-plugins');

const KITS = ['@react-native-firebase/app', '@react-native-firebase/crashlytics'];
const SYSTEMS = {
  android: {file: 'VANTU_FIREBASE_ANDROID_FILE', withMod: withAndroidManifest},
  ios: {file: 'VANTU_FIREBASE_IOS_FILE', withMod: withInfoPlist},
};

/**
 * Sets up Firebase's kits for each system that has its project file. By themselves they want both
 * files, and keys without a file would only fail on the learners' phones.
 */
module.exports = function withFirebase(config, {hasKeys}) {
  const before = {android: {...config.mods?.android}, ios: {...config.mods?.ios}};
  let result = withPlugins(config, KITS);
  for (const [system, {file, withMod}] of Object.entries(SYSTEMS)) {
    if (config[system]?.googleServicesFile) continue;
    result.mods[system] = before[system];
    if (hasKeys) {
      // Only this system's build ends; the browser app needs no such file.
      result = withMod(result, () => {
        throw new Error(`VANTU_FIREBASE_API_KEY is set, but not ${file}: see .env.example`);
      });
    }
  }
  return withoutSwiftPackages(result);
};

/** The kits are linked as static frameworks, which their Swift packages don't allow. */
function withoutSwiftPackages(config) {
  return withPodfile(config, project => {
    const flag = '$RNFirebaseDisableSPM = true\n';
    const {contents} = project.modResults;
    if (!contents.includes(flag)) project.modResults.contents = flag + contents;
    return project;
  });
}
