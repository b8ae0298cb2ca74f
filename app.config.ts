import type {ExpoConfig} from 'expo/config';
import fonts from './fonts.json';
import phoneTexts from './native/texts.json';
import {version} from './package.json';
import type {Settings} from './src/platform/settings';

const {env} = process;

// An empty line in .env counts as no value.
const value = (name: string) => env[name] || undefined;

/** The last part names the edition; see `getAppLanguage`. */
const applicationId = 'org.vantu.universal';

const firebaseKey = value('VANTU_FIREBASE_API_KEY');

// The app reads these with `settings`; `.env.example` explains them.
const extra: Settings = {
  applicationId,
  releaseStage: value('VANTU_RELEASE_STAGE') as Settings['releaseStage'],
  cloudUrl: value('VANTU_CLOUD_URL'),
  chinaServerUrl: value('VANTU_CHINA_SERVER_URL'),
  chinaServerToken: value('VANTU_CHINA_SERVER_TOKEN'),
  websiteUrl: value('VANTU_WEBSITE_URL'),
  supportEmail: value('VANTU_SUPPORT_EMAIL'),
  services: {
    testProjectNumber: value('VANTU_TEST_PROJECT_NUMBER'),
    productionProjectNumber: value('VANTU_PRODUCTION_PROJECT_NUMBER'),
    region: value('VANTU_REGION'),
  },
  firebase: firebaseKey
    ? {
        apiKey: firebaseKey,
        appId: env.VANTU_FIREBASE_APP_ID ?? '',
        authDomain: value('VANTU_FIREBASE_AUTH_DOMAIN'),
        databaseURL: value('VANTU_FIREBASE_DATABASE_URL'),
        projectId: env.VANTU_FIREBASE_PROJECT_ID ?? '',
        storageBucket: value('VANTU_FIREBASE_STORAGE_BUCKET'),
      }
    : undefined,
  errorReporterKey: value('VANTU_ERROR_REPORTER_KEY'),
  amplitudeApiKey: value('VANTU_AMPLITUDE_API_KEY'),
  appsFlyerAppId: value('VANTU_APPSFLYER_APP_ID'),
  appsFlyerDevKey: value('VANTU_APPSFLYER_DEV_KEY'),
  oneSignalAppId: value('VANTU_ONESIGNAL_APP_ID'),
  googleIosClientId: value('VANTU_GOOGLE_IOS_CLIENT_ID'),
  googleWebClientId: value('VANTU_GOOGLE_WEB_CLIENT_ID'),
  facebookAppId: value('VANTU_FACEBOOK_APP_ID'),
};

// Whatever a published app lacks, it would look for on a developer's machine.
if (extra.releaseStage === 'production') {
  const missing = [
    'VANTU_CHINA_SERVER_URL',
    'VANTU_CHINA_SERVER_TOKEN',
    'VANTU_WEBSITE_URL',
    'VANTU_SUPPORT_EMAIL',
    'VANTU_PRODUCTION_PROJECT_NUMBER',
    'VANTU_REGION',
    'VANTU_FIREBASE_API_KEY',
    'VANTU_FIREBASE_APP_ID',
    'VANTU_FIREBASE_AUTH_DOMAIN',
    'VANTU_FIREBASE_DATABASE_URL',
    'VANTU_FIREBASE_PROJECT_ID',
    'VANTU_FIREBASE_STORAGE_BUCKET',
    'VANTU_ERROR_REPORTER_KEY',
    'VANTU_AMPLITUDE_API_KEY',
    'VANTU_APPSFLYER_APP_ID',
    'VANTU_APPSFLYER_DEV_KEY',
    'VANTU_ONESIGNAL_APP_ID',
    'VANTU_GOOGLE_IOS_CLIENT_ID',
    'VANTU_GOOGLE_WEB_CLIENT_ID',
    'VANTU_FACEBOOK_APP_ID',
    'VANTU_FACEBOOK_CLIENT_TOKEN',
  ].filter(name => !value(name));
  if (missing.length > 0) {
    throw new Error(`A production build also needs these settings: ${missing.join(', ')}`);
  }
}

// The providers' kits read their keys from the phone's own project files.
const signInKits: ExpoConfig['plugins'] = [];
if (extra.facebookAppId) {
  signInKits.push([
    'react-native-fbsdk-next',
    {
      appID: extra.facebookAppId,
      clientToken: env.VANTU_FACEBOOK_CLIENT_TOKEN,
      displayName: 'Vantu',
      scheme: `fb${extra.facebookAppId}`,
      isAutoInitEnabled: false,
      autoLogAppEventsEnabled: false,
      advertiserIDCollectionEnabled: false,
    },
  ]);
}
if (extra.googleIosClientId) {
  const iosUrlScheme = extra.googleIosClientId.split('.').reverse().join('.');
  signInKits.push(['@react-native-google-signin/google-signin', {iosUrlScheme}]);
}

// Android looks a face up by its name, iOS by the name within the file.
const fontFiles = Object.entries(fonts).map(([fontFamily, file]) => ({
  fontFamily,
  path: `./node_modules/@expo-google-fonts/${file}`,
  weight: Number(file.match(/\d+/)?.[0]),
}));

// Each upload to a store needs a higher one.
const buildNumber = value('VANTU_BUILD_NUMBER') ?? '1';

/** Both systems' kits, so that a build of tomorrow is the one of today. */
const FACEBOOK_VERSION = '18.0.3';

const {ios, android} = phoneTexts.en;

const config: ExpoConfig = {
  name: 'Vantu',
  slug: 'vantu',
  scheme: 'vantu',
  version,
  orientation: 'portrait',
  // The app has no dark colours: windows and alerts of the system stay light, too.
  userInterfaceStyle: 'light',
  backgroundColor: '#FFFFFF',
  platforms: ['android', 'ios', 'web'],
  icon: './src/images/app/icon.png',
  ios: {
    buildNumber,
    bundleIdentifier: applicationId,
    googleServicesFile: value('VANTU_FIREBASE_IOS_FILE'),
    config: {usesNonExemptEncryption: false},
    infoPlist: {
      // Without it, iOS ends the app where speaking exercises ask for this permission.
      NSSpeechRecognitionUsageDescription: ios.NSSpeechRecognitionUsageDescription,
      // The same where somebody presses "Save Image" to keep a picture instead of sharing it.
      NSPhotoLibraryAddUsageDescription: ios.NSPhotoLibraryAddUsageDescription,
      // By this number the app finds its updates.
      ...(extra.appsFlyerAppId && {AppStoreID: extra.appsFlyerAppId}),
    },
  },
  android: {
    versionCode: Number(buildNumber),
    package: applicationId,
    googleServicesFile: value('VANTU_FIREBASE_ANDROID_FILE'),
    // Reminders come at the minute that the learner has chosen.
    permissions: ['android.permission.SCHEDULE_EXACT_ALARM'],
    // Libraries and Expo's template ask for these; the app uses none of them.
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.USE_BIOMETRIC',
      'android.permission.USE_FINGERPRINT',
      'android.permission.BLUETOOTH_ADMIN',
    ],
    adaptiveIcon: {
      foregroundImage: './src/images/app/foreground.png',
      backgroundColor: '#FFB546',
    },
  },
  web: {favicon: './src/images/app/favicon.png'},
  // English as well: an iPhone takes the owner's next language where the first one has no folder.
  locales: phoneTexts,
  plugins: [
    ['./native/withTranslatedTexts', android],
    [
      'expo-splash-screen',
      {image: './src/images/app/launch.png', imageWidth: 170, backgroundColor: '#FFFFFF'},
    ],
    [
      'expo-audio',
      {enableBackgroundPlayback: false, microphonePermission: ios.NSMicrophoneUsageDescription},
    ],
    ['react-native-permissions', {iosPermissions: ['SpeechRecognition']}],
    [
      'expo-image-picker',
      {
        photosPermission: ios.NSPhotoLibraryUsageDescription,
        cameraPermission: ios.NSCameraUsageDescription,
        microphonePermission: ios.NSMicrophoneUsageDescription,
      },
    ],
    [
      './native/withNotificationIcon',
      {icon: './src/images/app/notification.png', color: '#FF9900'},
    ],
    // `withBackupRules` has them.
    ['expo-secure-store', {configureAndroidBackup: false, faceIDPermission: false}],
    ['expo-tracking-transparency', {userTrackingPermission: ios.NSUserTrackingUsageDescription}],
    'react-native-appsflyer',
    './native/withAppTheme',
    './native/withBackupRules',
    './native/withFreshLinks',
    './native/withOptionalCamera',
    './native/withOrderedRestart',
    [
      './native/withoutServices',
      [
        // The live room's library could record the screen. The store asks every app that can what for.
        'com.oney.WebRTCModule.MediaProjectionService',
        // Expo would show each push a second time, with its title alone. Only reminders are its own.
        'expo.modules.notifications.service.ExpoFirebaseMessagingService',
      ],
    ],
    './native/withoutLocation',
    [
      './native/withGradleProperties',
      {
        facebookSdkVersion: FACEBOOK_VERSION,
        // A release has every library checked, for which the usual half a gigabyte is not enough.
        'org.gradle.jvmargs': '-Xmx4096m -XX:MaxMetaspaceSize=1024m',
      },
    ],
    ['./native/withFirebase', {hasKeys: Boolean(firebaseKey)}],
    [
      'expo-build-properties',
      {
        ios: {
          useFrameworks: 'static',
          // What Xcode 27 builds would otherwise end as soon as it starts.
          enableSceneSupport: true,
          // These include React Native's headers, which a framework may not. Expo finds the others itself.
          forceStaticLinking: [
            'react-native-appsflyer',
            'RNFBApp',
            'RNFBAnalytics',
            'RNFBCrashlytics',
            'RNFBRemoteConfig',
          ],
          // The kit's other parts want exactly this one's version.
          extraPods: [{name: 'FBSDKCoreKit', version: FACEBOOK_VERSION}],
        },
      },
    ],
    ...signInKits,
    [
      'expo-font',
      {
        ios: {fonts: [...new Set(fontFiles.map(({path}) => path))]},
        android: {
          fonts: fontFiles.map(({fontFamily, path, weight}) => ({
            fontFamily,
            fontDefinitions: [{path, weight}],
          })),
        },
      },
    ],
    [
      'react-native-android-widget',
      {
        widgets: [
          {
            name: 'Streak',
            label: '@string/widget_streak',
            description: android.widget_streak_description,
            minWidth: '180dp',
            minHeight: '60dp',
            targetCellWidth: 3,
            targetCellHeight: 1,
            resizeMode: 'horizontal|vertical',
            // Half an hour, the shortest that Android allows.
            updatePeriodMillis: 1_800_000,
          },
        ],
      },
    ],
  ],
  experiments: {reactCompiler: true},
  extra,
};

export default config;
