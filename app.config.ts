import type {ExpoConfig} from 'expo/config';
import fonts from './fonts.json';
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

// On phones, remote values, analytics and crash reports find their project by a file of its own.
const firebaseAndroidFile = value('VANTU_FIREBASE_ANDROID_FILE');
const firebaseIosFile = value('VANTU_FIREBASE_IOS_FILE');
const firebaseKits =
  firebaseAndroidFile || firebaseIosFile
    ? ['@react-native-firebase/app', '@react-native-firebase/crashlytics']
    : [];

// Android looks a face up by its name, iOS by the name within the file.
const fontFiles = Object.entries(fonts).map(([fontFamily, file]) => ({
  fontFamily,
  path: `./node_modules/@expo-google-fonts/${file}`,
  weight: Number(file.match(/\d+/)?.[0]),
}));

const config: ExpoConfig = {
  name: 'Vantu',
  slug: 'vantu',
  scheme: 'vantu',
  version,
  orientation: 'portrait',
  platforms: ['android', 'ios', 'web'],
  icon: './src/images/app/icon.png',
  ios: {bundleIdentifier: applicationId, googleServicesFile: firebaseIosFile},
  android: {
    package: applicationId,
    googleServicesFile: firebaseAndroidFile,
    // Reminders come at the minute that the learner has chosen.
    permissions: ['android.permission.SCHEDULE_EXACT_ALARM'],
    adaptiveIcon: {
      foregroundImage: './src/images/app/foreground.png',
      backgroundColor: '#FFB546',
    },
  },
  web: {favicon: './src/images/app/favicon.png'},
  plugins: [
    [
      'expo-splash-screen',
      {image: './src/images/app/launch.png', imageWidth: 200, backgroundColor: '#FFFFFF'},
    ],
    ['expo-audio', {enableBackgroundPlayback: false}],
    'expo-image-picker',
    'expo-notifications',
    // The attribution library brings rules for backups, too, and Android builds with one set only.
    ['expo-secure-store', {configureAndroidBackup: false}],
    'expo-tracking-transparency',
    'react-native-appsflyer',
    ...firebaseKits,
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
            description: 'Your learning streak',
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
