const {withAndroidManifest} = require('expo/config-plugins');

const FEATURES = ['android.hardware.camera', 'android.hardware.camera.autofocus'];

/**
 * The store takes an app that may use the camera for one that needs it, with autofocus on the device's back: many
 * laptops and some tablets would not get it.
 */
module.exports = function withOptionalCamera(config) {
  return withAndroidManifest(config, project => {
    const {manifest} = project.modResults;
    const others = (manifest['uses-feature'] ?? []).filter(
      ({$}) => !FEATURES.includes($['android:name']),
    );
    manifest['uses-feature'] = [
      ...others,
      ...FEATURES.map(name => ({$: {'android:name': name, 'android:required': 'false'}})),
    ];
    return project;
  });
};
