const {AndroidConfig, withAndroidStyles} = require('expo/config-plugins');

const SWITCHED_OFF = [
  // React Native makes a text as wide as its letters advance. From Android 15 on, a line breaks by how far they reach:
  // where that is further, as often in Thai, the last word would stand on a line that nobody sees.
  {name: 'android:useBoundsForWidth', targetApi: '35'},
  // Xiaomi's phones and others recolour light apps while their system is dark, even those that asked to stay light.
  {name: 'android:forceDarkAllowed', targetApi: '29'},
];

/** What Android would otherwise do to the app's texts and colours. */
module.exports = function withAppTheme(config) {
  return withAndroidStyles(config, project => {
    for (const item of SWITCHED_OFF) {
      project.modResults = AndroidConfig.Styles.assignStylesValue(project.modResults, {
        add: true,
        parent: AndroidConfig.Styles.getAppThemeGroup(),
        value: 'false',
        ...item,
      });
    }
    return project;
  });
};
