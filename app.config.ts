import type {ExpoConfig} from 'expo/config';
import {version} from './package.json';

const config: ExpoConfig = {
  name: 'Vantu',
  slug: 'vantu',
  scheme: 'vantu',
  version,
  orientation: 'portrait',
  platforms: ['android', 'ios', 'web'],
  android: {package: 'org.vantu.app'},
  experiments: {reactCompiler: true},
  // The app reads these with `Constants.expoConfig.extra`; `.env.example` explains them.
  extra: {pushUrl: process.env.VANTU_PUSH_URL},
};

export default config;
