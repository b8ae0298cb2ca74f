const {AndroidConfig, withAndroidManifest} = require('expo/config-plugins');

/** The live room's library brings a service that records the screen. The store asks every app that has one what for. */
module.exports = function withoutScreenSharing(config) {
  return withAndroidManifest(config, project => {
    AndroidConfig.Manifest.ensureToolsAvailable(project.modResults);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    application.service = [
      ...(application.service ?? []),
      {$: {'android:name': 'com.oney.WebRTCModule.MediaProjectionService', 'tools:node': 'remove'}},
    ];
    return project;
  });
};
