const {AndroidConfig, withAndroidManifest} = require('expo/config-plugins');

/** Takes out services that libraries bring along. */
module.exports = function withoutServices(config, names) {
  return withAndroidManifest(config, project => {
    AndroidConfig.Manifest.ensureToolsAvailable(project.modResults);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    const others = (application.service ?? []).filter(({$}) => !names.includes($['android:name']));
    application.service = [
      ...others,
      ...names.map(name => ({$: {'android:name': name, 'tools:node': 'remove'}})),
    ];
    return project;
  });
};
