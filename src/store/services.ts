import type {RemoteConfigs} from './defaults/remoteConfigDefaults';
import type {AppThunk} from './rootReducer';
import type {UnitCrowns} from './slices/profileProgress';

/** What the store sets off in modules that themselves need the store. `src/app` provides it at start. */
type StoreServices = {
  initializeFeatureFlags(remoteConfigs: RemoteConfigs): void;
  resolvePushAskVariant(): AppThunk<unknown>;
  logOpenAppFirstEvent(): AppThunk<unknown>;
  updateUnitProgress(unitCrowns: UnitCrowns): AppThunk<unknown>;
  startLogout(): AppThunk<Promise<unknown>>;
  /** Null while nobody is signed in. */
  profileService(): {
    updateClickID(clickID: string): Promise<unknown>;
    updateRatingModalShownAt(): Promise<unknown>;
  } | null;
  reportError(error: unknown): void;
};

let provided: Partial<StoreServices> = {};

/** Call it before the store has read the device, that is, while the app's modules load. */
export function configureStoreServices(services: Partial<StoreServices>): void {
  provided = {...provided, ...services};
}

export const storeServices = (): Partial<StoreServices> => provided;
