import Constants from 'expo-constants';

export type ReleaseStage = 'debug' | 'staging' | 'production';

/** What a build can set; `app.config.ts` takes it from the environment, `.env.example` explains it. */
export type Settings = {
  /** Browsers do not get the phones' part of the configuration, where it stands too. */
  applicationId?: string;
  releaseStage?: ReleaseStage;
  /** Where a phone finds the local cloud; the browser app knows by itself. */
  cloudUrl?: string;
  /** Absent: the local cloud plays the content server for China. */
  chinaServerUrl?: string;
  /** Lets the app ask that server where a file is. */
  chinaServerToken?: string;
  websiteUrl?: string;
  /** Gets the learners' reports. */
  supportEmail?: string;
  services: {testProjectNumber?: string; productionProjectNumber?: string; region?: string};
  /** Absent: the local cloud stands in for Firebase. */
  firebase?: {
    apiKey: string;
    appId: string;
    authDomain?: string;
    databaseURL?: string;
    projectId: string;
    storageBucket?: string;
  };
  errorReporterKey?: string;
  amplitudeApiKey?: string;
  appsFlyerAppId?: string;
  appsFlyerDevKey?: string;
  oneSignalAppId?: string;
  googleIosClientId?: string;
  googleWebClientId?: string;
  facebookAppId?: string;
};

export const settings: Settings = {services: {}, ...Constants.expoConfig?.extra};
