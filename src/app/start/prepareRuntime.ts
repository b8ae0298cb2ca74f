import dayjs from 'dayjs';
import english from 'dayjs/locale/en';
import {LogBox} from 'react-native';
import {enableFreeze, enableScreens} from 'react-native-screens';
import {errorReporter} from '@/backend/errors/errorReporter';
import {pressChoicesBySpace} from '@/platform/app/choiceKeys';
import {keepLaunchScreen} from '@/platform/app/launchScreen';

const MIGRATION_GUIDE = 'rnfirebase.io/migrating-to-v22';

/** Settings that hold for the whole process. */
export function prepareRuntime(): void {
  keepLaunchScreen();
  pressChoicesBySpace();

  const {polyfill} = fetch as {polyfill?: boolean};
  const fetchImpl = polyfill === true ? 'polyfill' : 'native';
  errorReporter.addMetadata('runtime', {fetchImpl});

  dayjs.locale({...english, weekStart: 1});

  // A screen that is not in view costs nothing until it is shown again.
  enableScreens();
  enableFreeze();

  LogBox.ignoreAllLogs();
  const warn = console.warn;
  console.warn = (...args: unknown[]) => {
    // The library repeats its advice at every call.
    if (typeof args[0] !== 'string' || !args[0].includes(MIGRATION_GUIDE)) warn(...args);
  };
}
