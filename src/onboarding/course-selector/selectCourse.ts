import {setRestrictedContents} from '@/account/restrictedContents';
import {BugTracker} from '@/backend/errors/bugTracker';
import {leaveOnboardingBreadcrumb} from '@/backend/errors/onboardingBreadcrumbs';
import {startSpan} from '@/backend/performanceSpans';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName, ScreenNames} from '@/config/analytics/vocabulary';
import {removeCourseFiles} from '@/content/offline/removeCourseFiles';
import {VANTU_SCREENS} from '@/navigation/vantuScreens';
import {showToast} from '@/platform/system/toast';
import {updateTargetLanguage} from '@/progress/languages';
import {leaveCourse, returnToCourse} from '@/progress/otherCourses';
import {waitForProgress} from '@/progress/sync/waitForProgress';
import {fetchFavoriteWords} from '@/review/favorites/favoriteWords';
import {dropCourseContent} from '@/store/resetCourseData';
import type {AppThunk} from '@/store/rootReducer';
import {selectNativeLanguageData} from '@/store/selectors/languages';
import {selectCurrentUserData, selectHasNoAccount, selectTargetLanguage} from '@/store/slices/auth';
import {clearCourseWordpressData} from '@/store/slices/course';
import {selectGlobalLabels} from '@/store/slices/global';
import {resetLeaderBoard} from '@/store/slices/leaderBoard';
import {getIsAppInChina} from '@/store/slices/localSettings';
import {offlineContentSelectors} from '@/store/slices/offlineContent';
import {clearFavoriteWords} from '@/store/slices/saveToFavorite';
import {uiActions} from '@/store/slices/ui';
import {getLabel} from '@/ui/texts/getLabel';
import {finishOldCourse} from './finishOldCourse';
import {doSaveLastTargetLanguageUnits} from './lastLanguageUnits';

export type ChosenCourse = {langCode: string; lang?: string};

/** Switches to a course: the old one's content goes, what the learner has in the new one comes. */
export const selectCourse =
  ({langCode, lang = ''}: ChosenCourse, sourceScreen = ''): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const before = getState();
    const previousLanguage = selectTargetLanguage(before);
    const previousUnits = offlineContentSelectors.selectLocalUnitsData(before);
    const native = selectNativeLanguageData(before);
    const {uid, isAnonymous, isUserLoggedIn} = selectCurrentUserData(before);
    const isLearner = isUserLoggedIn && !!uid;
    const hasNoAccount = selectHasNoAccount(before);

    const who = {isAnonymous, isUserLoggedIn, source_screen: sourceScreen};
    leaveOnboardingBreadcrumb('Onboarding: LanguagePicker target language selected', {
      ...who,
      targetLanguage: lang,
      targetLanguageKey: langCode,
    });
    leaveOnboardingBreadcrumb(
      'Onboarding: target language changed',
      {
        ...who,
        previousTargetLanguageCode: previousLanguage,
        previousNativeLanguageCode: native?.langCode ?? '',
        previousNativeLanguageName: native?.lang ?? '',
        newTargetLanguageCode: langCode,
        newTargetLanguageName: lang,
      },
      'state',
    );
    const endSpan = startSpan(`Navigation-${VANTU_SCREENS.CourseSelector}.CourseSelection`);

    if (isUserLoggedIn) await dispatch(finishOldCourse());
    if (hasNoAccount) dispatch(leaveCourse());
    dispatch(dropCourseContent());
    dispatch(clearFavoriteWords());
    // Before the language changes, for that fetches those of the new course.
    if (isLearner) dispatch(resetLeaderBoard());
    const isChanged = dispatch(changeTargetLanguage(langCode));
    // In the same turn, so that no end of the app can come between.
    if (hasNoAccount) dispatch(returnToCourse());
    await isChanged;
    if (isLearner) {
      if (langCode !== previousLanguage && native?.lang) dispatch(clearCourseWordpressData());
      dispatch(uiActions.setChangingLanguageCourse(true));
      void dispatch(setRestrictedContents(uid));
      void dispatch(fetchFavoriteWords());
    }
    if (getIsAppInChina(getState())) {
      dispatch(doSaveLastTargetLanguageUnits(previousLanguage, langCode, previousUnits));
    }

    const languages = {
      native_language: native?.lang,
      native_language_iso: native?.langCode,
      target_language: lang,
      target_language_iso: langCode,
    };
    const source = isAnonymous ? ScreenNames.ONBOARDING_SCREEN : ScreenNames.UNIT_SCREEN;
    dispatch(logEvent(AnalyticsEventName.SELECT_LANGUAGE, {...languages, source}, languages));
    endSpan();
  };

/** The course changes in any case; progress that is late follows. */
const changeTargetLanguage =
  (language: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(updateTargetLanguage(language)).catch(BugTracker.notify);
    // Only now, for a download of the old course that ends after this brings nothing any more.
    await removeCourseFiles();
    if (await dispatch(waitForProgress())) return;
    showToast(getLabel(selectGlobalLabels(getState()), 'txt_time_out_progress'), 'long');
  };
