import {chinaProbeUrls} from '@/account/auth/chinaCheck';
import {BugTracker} from '@/backend/errors/bugTracker';
import {initializeSdk, sdk} from '@/backend/sdk/lifecycle';
import {startBackend} from '@/backend/start';
import {logOpenAppFirstEvent} from '@/config/analytics/logEvent';
import {resolvePushAskVariant} from '@/config/experiments/pushAsk';
import {FeatureFlagService} from '@/config/flags/featureFlagService';
import {selectDownloadedCourses} from '@/content/selectors/uniqueCourse';
import {recountAfterLessons} from '@/progress/unitProgress';
import {updateUUID} from '@/store/learnerActions';
import {listeners} from '@/store/listeners';
import type {AppThunk} from '@/store/rootReducer';
import {
  selectCurrentUserData,
  selectCurrentUserID,
  selectLanguageState,
  selectTargetLanguage,
  selectUserUUID,
} from '@/store/slices/auth';
import {shapeDownloadedCourse} from '@/store/slices/course';
import {openAppFirstTime} from '@/store/slices/global';
import {getIsAppInChina, undoWordRemoval} from '@/store/slices/localSettings';
import {offlineContentActions} from '@/store/slices/offlineContent';
import {favoriteWordsOutdated} from '@/store/slices/saveToFavorite';
import {termsToPracticeOutdated} from '@/store/slices/termsToPractice';
import {store} from '@/store/store';
import {recordWhatWasLeft} from '../services/recordWhatWasLeft';
import {persister} from './persister';

export type {AppConsoleHandle} from './useDevTools';

/**
 * The backend and the content stand below the features, so the app tells them what they set off.
 * Call it while the modules load, before the first screen.
 */
export function connectModules(): void {
  // Modules run when they are first used: this begins to read the device, beside all that follows.
  // The screens listen, too, and need their flags when they hear of it.
  persister.subscribe(() => {
    FeatureFlagService.initialize(store.getState().configs.remoteConfigs, {merge: true});
    store.dispatch(resolvePushAskVariant());
    store.dispatch(startKnownLearnersClient());
  });

  recountAfterLessons();
  listeners.startListening({
    actionCreator: openAppFirstTime,
    effect(_, {dispatch}) {
      dispatch(logOpenAppFirstEvent());
    },
  });

  listeners.startListening({
    actionCreator: undoWordRemoval,
    async effect(_, {dispatch}) {
      const {saveRemovedWordAgain} = await loadFavoriteWords();
      dispatch(saveRemovedWordAgain());
    },
  });

  listeners.startListening({
    actionCreator: favoriteWordsOutdated,
    // News come in groups, most of all at a sign-up, and one reading serves them all.
    async effect(_, {dispatch, cancelActiveListeners, delay}) {
      cancelActiveListeners();
      await delay(500);
      const {fetchFavoriteWords} = await loadFavoriteWords();
      await dispatch(fetchFavoriteWords());
    },
  });
  listeners.startListening({
    actionCreator: termsToPracticeOutdated,
    async effect(_, {dispatch}) {
      const {fetchTermsToPracticeCount} = await loadTermsToPractice();
      await dispatch(fetchTermsToPracticeCount());
    },
  });

  // Saved words get their texts when their unit comes to the device.
  listeners.startListening({
    actionCreator: offlineContentActions.addDownloadedUnit,
    async effect({payload: unit}, {dispatch}) {
      const {updateFavoriteWord} = await loadFavoriteWords();
      dispatch(updateFavoriteWord(unit, false));
    },
  });
  listeners.startListening({
    actionCreator: shapeDownloadedCourse,
    async effect(_, {dispatch, getState}) {
      const {updateFavoriteWord} = await loadFavoriteWords();
      for (const unit of selectDownloadedCourses(getState()))
        dispatch(updateFavoriteWord(unit, true));
    },
  });

  startBackend({
    readState: store.getState,
    spareProbeUrls: chinaProbeUrls,
    async readAll() {
      const {syncUserProfile} = await loadProfileSync();
      await store.dispatch(syncUserProfile(selectTargetLanguage(store.getState()), null));
    },
    documentChanges: {
      readLearner() {
        const state = store.getState();
        return {
          uid: selectCurrentUserID(state),
          uuid: selectUserUUID(state),
          ...selectLanguageState(state),
        };
      },
      syncUserProfile: (...change) =>
        afterLoading(loadProfileSync, ({syncUserProfile}) => syncUserProfile(...change)),
      syncUserLanguageProgress: (...change) =>
        afterLoading(loadProgressSync, ({syncUserLanguageProgress}) =>
          syncUserLanguageProgress(...change),
        ),
      fetchFavoriteWords: () => store.dispatch(favoriteWordsOutdated()),
      updateUUID: uuid => store.dispatch(updateUUID(uuid)),
    },
  });
}

/**
 * Before the first screen, for the first tap may already save something. The sign-in service would
 * look the learner up first, which takes as long as the network likes.
 */
const startKnownLearnersClient = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  const {uid, isUserLoggedIn, isAnonymous} = selectCurrentUserData(state);
  if (!isUserLoggedIn || !uid || isAnonymous || getIsAppInChina(state)) return;
  initializeSdk(uid)
    .then(() => dispatch(recordWhatWasLeft()))
    .catch(BugTracker.notify);
};

// Only learners with an account need these.
const loadFavoriteWords = () => import('@/review/favorites/favoriteWords');
const loadTermsToPractice = () => import('@/review/terms-to-practice/weakVocabSync');
const loadProfileSync = () => import('@/progress/sync/syncUserProfile');
const loadProgressSync = () => import('@/progress/sync/syncUserLanguageProgress');

/** For news. The code may come when their learner has signed out, and somebody else in. */
function afterLoading<Module>(
  load: () => Promise<Module>,
  choose: (module: Module) => AppThunk<Promise<unknown>>,
): void {
  const client = sdk;
  load()
    .then(module => (sdk === client ? store.dispatch(choose(module)) : undefined))
    .catch(BugTracker.notify);
}
