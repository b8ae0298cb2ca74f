import {chinaProbeUrls} from '@/account/auth/chinaCheck';
import type {ConsoleHandle} from '@/backend/consoleHandle';
import {BugTracker} from '@/backend/errors/bugTracker';
import {isAppInTestingStage} from '@/backend/releaseStage';
import {startBackend} from '@/backend/start';
import {resolvePushAskVariant} from '@/config/experiments/pushAsk';
import {FeatureFlagService} from '@/config/flags/featureFlagService';
import {selectDownloadedCourses} from '@/content/selectors/uniqueCourse';
import {navigationRef} from '@/navigation/navigationRef';
import {syncUserLanguageProgress} from '@/progress/sync/syncUserLanguageProgress';
import {syncUserProfile} from '@/progress/sync/syncUserProfile';
import {fetchFavoriteWords, updateFavoriteWord} from '@/review/favorites/favoriteWords';
import {updateUUID} from '@/store/learnerActions';
import {listeners} from '@/store/listeners';
import {persister} from '@/store/persister';
import {selectCurrentUserID, selectLanguageState, selectUserUUID} from '@/store/slices/auth';
import {shapeDownloadedCourse} from '@/store/slices/course';
import {offlineContentActions} from '@/store/slices/offlineContent';
import {store} from '@/store/store';

const consoleParts = {store, navigation: navigationRef};
export type AppConsoleHandle = ConsoleHandle & typeof consoleParts;

/**
 * The backend and the content stand below the features, so the app tells them what they set off.
 * Call it while the modules load, before the first screen.
 */
export function connectModules(): void {
  // Modules run when they are first used: this begins to read the device, beside all that follows.
  // The screens listen, too, and need their flags when they hear of it.
  persister.subscribe(() => {
    FeatureFlagService.initialize(store.getState().configs.remoteConfigs ?? {}, {merge: true});
    store.dispatch(resolvePushAskVariant());
  });

  // Saved words get their texts when their unit comes to the device.
  listeners.startListening({
    actionCreator: offlineContentActions.addDownloadedUnit,
    effect: ({payload: unit}, {dispatch}) => void dispatch(updateFavoriteWord(unit, false)),
  });
  listeners.startListening({
    actionCreator: shapeDownloadedCourse,
    effect(_, {dispatch, getState}) {
      for (const unit of selectDownloadedCourses(getState()))
        dispatch(updateFavoriteWord(unit, true));
    },
  });

  startBackend({
    readState: store.getState,
    spareProbeUrls: chinaProbeUrls,
    documentChanges: {
      readLearner() {
        const state = store.getState();
        return {
          uid: selectCurrentUserID(state),
          uuid: selectUserUUID(state),
          ...selectLanguageState(state),
        };
      },
      syncUserProfile: (targetLanguage, document) =>
        report(store.dispatch(syncUserProfile(targetLanguage, document))),
      syncUserLanguageProgress: (targetLanguage, document) =>
        report(store.dispatch(syncUserLanguageProgress(targetLanguage, document))),
      fetchFavoriteWords: () => report(store.dispatch(fetchFavoriteWords())),
      updateUUID: uuid => store.dispatch(updateUUID(uuid)),
    },
  });

  // Beside the backend: `vantu.store.getState()`, `vantu.navigation.navigate('home')`.
  if (isAppInTestingStage()) Object.assign(vantu, consoleParts);
}

function report(work: Promise<unknown>): void {
  work.catch(BugTracker.notify);
}
