const {existsSync} = require('node:fs');
const {join} = require('node:path');

// CocoaPods asks for this file by itself, too, without the settings that the app's scripts have read.
const settings = join(__dirname, '.env');
if (existsSync(settings)) process.loadEnvFile(settings);

// Crashlytics brings a step that ends each build of an iPhone app without Firebase's project file.
module.exports = process.env.VANTU_FIREBASE_IOS_FILE
  ? {}
  : {dependencies: {'@react-native-firebase/crashlytics': {platforms: {ios: null}}}};
