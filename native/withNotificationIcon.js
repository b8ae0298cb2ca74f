const {mkdirSync, writeFileSync} = require('node:fs');
const {join} = require('node:path');
const {withDangerousMod, withPlugins} = require('expo/config-plugins');

/** Reminders have their icon and colour from Expo's plugin; pushes look theirs up by these names. */
const forPushes = color => `<?xml version="1.0" encoding="utf-8"?>
<resources>
  <item type="drawable" name="ic_stat_onesignal_default">@drawable/notification_icon</item>
  <string name="onesignal_notification_accent_color" translatable="false">${color.replace('#', 'FF')}</string>
</resources>
`;

module.exports = function withNotificationIcon(config, {icon, color}) {
  const withFile = withDangerousMod(config, [
    'android',
    project => {
      const folder = join(project.modRequest.platformProjectRoot, 'app/src/main/res/values');
      mkdirSync(folder, {recursive: true});
      writeFileSync(join(folder, 'vantu_notifications.xml'), forPushes(color));
      return project;
    },
  ]);
  return withPlugins(withFile, [['expo-notifications', {icon, color}]]);
};
