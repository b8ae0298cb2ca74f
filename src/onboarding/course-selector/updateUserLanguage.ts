import {setRestrictedContents} from '@/account/restrictedContents';
import {BugTracker} from '@/backend/errors/bugTracker';
import {leaveOnboardingBreadcrumb} from '@/backend/errors/onboardingBreadcrumbs';
import {startSpan} from '@/backend/performanceSpans';
import {logEvent, updateUserProperties} from '@/config/analytics/logEvent';
import {AnalyticsEventName, ScreenNames} from '@/config/analytics/vocabulary';
import {VANTU_SCREENS} from '@/navigation/vantuScreens';
import {writeToBackend} from '@/progress/backendWrite';
import {updateNativeLanguage} from '@/progress/languages';
import {syncUserLanguageProgress} from '@/progress/sync/syncUserLanguageProgress';
import {fetchFavoriteWords} from '@/review/favorites/favoriteWords';
import type {AppThunk} from '@/store/rootReducer';
import {
  selectNativeLanguageData,
  selectTargetLanguageData,
  selectUniqueCourseEligibility,
} from '@/store/selectors/languages';
import {
  selectCurrentUserData,
  selectHasNoAccount,
  selectNativeLanguageCode,
} from '@/store/slices/auth';
import {resetUniqueCourse} from '@/store/slices/course';
import type {LanguageCourse} from '@/store/slices/global';
import {
  clearFavoriteWords,
  favoriteWordsFetched,
  selectFavoriteWords,
  withoutTexts,
} from '@/store/slices/saveToFavorite';
import {finishOldCourse} from './finishOldCourse';

/** Everything is explained in this language from now on. */
export const updateUserLanguage =
  (
    {langCode = '', lang, name = lang}: LanguageCourse,
    sourceScreen = '',
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const before = getState();
    const previous = selectNativeLanguageData(before);
    const target = selectTargetLanguageData(before);
    const {uid, isAnonymous, isUserLoggedIn} = selectCurrentUserData(before);

    leaveOnboardingBreadcrumb(
      'Onboarding: native language changed',
      {
        isAnonymous,
        isUserLoggedIn,
        newNativeLanguageCode: langCode,
        newNativeLanguageName: name ?? '',
        previousNativeLanguageCode: selectNativeLanguageCode(before),
        previousNativeLanguageName: previous?.lang ?? previous?.name ?? '',
        source_screen: sourceScreen,
        targetLanguageCode: target.langCode ?? '',
        targetLanguageName: target.lang ?? '',
      },
      'state',
    );
    updateUserProperties({native_language: name, native_language_iso: langCode});
    leaveOnboardingBreadcrumb('Onboarding: LanguageSelector native language selected', {
      nativeLanguage: lang,
      nativeLanguageKey: langCode,
      source_screen: sourceScreen,
      targetLanguage: target.langCode,
    });
    const endSpan = startSpan(`${VANTU_SCREENS.LanguageSelector}_LanguageSelection`);

    const isLearner = isUserLoggedIn && !!uid;
    const finished = isUserLoggedIn && dispatch(finishOldCourse());
    // Without an open result the choice shows at once.
    if (finished) await finished;
    dispatch(updateNativeLanguage(langCode));
    dispatch(resetUniqueCourse());
    dispatch(clearFavoriteWords());
    if (selectHasNoAccount(before)) {
      const savedWords = Object.keys(selectFavoriteWords(before));
      dispatch(favoriteWordsFetched(withoutTexts(savedWords)));
    }
    if (isLearner) {
      // The learner's next device goes by it, and this one after somebody else's turn.
      dispatch(writeToBackend(({profile}) => profile.updateNativeLanguageDB(langCode)));
      void dispatch(setRestrictedContents(uid));
      void dispatch(fetchFavoriteWords());
      // Its progress is kept for each pair of languages.
      if (target.langCode && selectUniqueCourseEligibility(getState())) {
        dispatch(syncUserLanguageProgress(target.langCode, null)).catch(BugTracker.notify);
      }
    }

    const learnerSource =
      sourceScreen === ScreenNames.SETTINGS_SCREEN ? sourceScreen : ScreenNames.UNIT_SCREEN;
    dispatch(
      logEvent(AnalyticsEventName.SELECT_LANGUAGE, {
        native_language: lang,
        native_language_iso: langCode,
        source: isAnonymous ? ScreenNames.ONBOARDING_SCREEN : learnerSource,
        target_language: target.lang,
        target_language_iso: target.langCode,
      }),
    );
    endSpan();
  };
