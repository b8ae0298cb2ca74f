import {Platform} from 'react-native';

/** What the app calls itself to the services and in its rules. The browser app is the Android app. */
export const PLATFORM: 'android' | 'ios' = Platform.OS === 'ios' ? 'ios' : 'android';
export const isIOS = PLATFORM === 'ios';

/** Android's API level, which decides what has to be asked for. The browser behaves like a new phone. */
export const ANDROID_API_LEVEL = Platform.OS === 'android' ? Number(Platform.Version) : 34;
