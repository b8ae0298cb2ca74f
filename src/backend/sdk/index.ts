/**
 * What the client's library offers. The app itself imports by file, so that its first page gets only
 * what it uses.
 */
export {
  createKeyValueStoreAdapter,
  createMemoryStorageAdapter,
  createPromiseStorageAdapter,
} from '@/platform/storage/storageAdapter';
export {VantuDatabaseSDK} from './client';
export {
  AuthenticationError,
  createErrorFromResponse,
  handleHttpError,
  isVantuDatabaseError,
  NetworkError,
  ServiceError,
  ValidationError,
  VantuDatabaseError,
} from './errors';
export {
  createAlwaysOfflineDetector,
  createAlwaysOnlineDetector,
  createConnectivityDetector,
  createWebNetworkDetector,
} from './network';
export {FavoritesService} from './services/favorites';
export {ProfileService} from './services/profile';
export {ProgressService} from './services/progress';
export {SettingsService} from './services/settings';
export {StreakService} from './services/streak';
export {WebsocketService} from './websocket';
export {ErrorCodes} from './wire';
