export {crashlytics} from './localCrashlytics';
