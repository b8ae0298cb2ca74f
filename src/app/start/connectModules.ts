import {startLogout} from '@/account/auth/logout';
import type {ConsoleHandle} from '@/backend/consoleHandle';
import {BugTracker} from '@/backend/errors/bugTracker';
import {isAppInTestingStage} from '@/backend/releaseStage';
import {sdk} from '@/backend/sdk/lifecycle';
import {startBackend} from '@/backend/start';
import {logOpenAppFirstEvent} from '@/config/analytics/logEvent';
import {resolvePushAskVariant} from '@/config/experiments/pushAsk';
import {FeatureFlagService} from '@/config/flags/featureFlagService';
import {configureContentServices} from '@/content/services';
import {fetchSiteWordpressGrammar, fetchSiteWordpressNotes} from '@/games/notes/fetchNotes';
import {updateAllLeaderBoards} from '@/motivation/leaderboard/leaderBoards';
import {navigationRef} from '@/navigation/navigationRef';
import {syncUserLanguageProgress} from '@/progress/sync/syncUserLanguageProgress';
import {syncUserProfile} from '@/progress/sync/syncUserProfile';
import {updateUnitProgress} from '@/progress/unitProgress';
import {
  addFavoriteWord,
  fetchFavoriteWords,
  updateFavoriteWord,
} from '@/review/favorites/favoriteWords';
import {updateUUID} from '@/store/learnerActions';
import {persister} from '@/store/persister';
import {configureStoreServices} from '@/store/services';
import {selectCurrentUserID, selectLanguageState, selectUserUUID} from '@/store/slices/auth';
import {store} from '@/store/store';
import {configureToastUndo} from '@/ui/feedback/toastUndo';

const consoleParts = {store, navigation: navigationRef};
export type AppConsoleHandle = ConsoleHandle & typeof consoleParts;

/**
 * The store and the backend stand below the features, so the app tells them what they set off. Call
 * it while the modules load: the store must know before it has read the device.
 */
export function connectModules(): void {
  // Modules run when they are first used. This one begins to read the device, beside all that follows.
  persister.isRehydrated();

  configureStoreServices({
    initializeFeatureFlags: configs => FeatureFlagService.initialize(configs, {merge: true}),
    resolvePushAskVariant,
    logOpenAppFirstEvent,
    updateUnitProgress,
    startLogout,
    profileService: () => sdk?.profile ?? null,
    reportError: BugTracker.notify,
  });

  configureContentServices({
    fetchSiteWordpressGrammar,
    fetchSiteWordpressNotes,
    syncUserProfile: targetLanguage => syncUserProfile(targetLanguage, null),
    updateFavoriteWord,
    updateAllLeaderBoards,
  });
  configureToastUndo(addFavoriteWord);

  startBackend({
    readState: store.getState,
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
