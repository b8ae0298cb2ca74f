import {createSelector, createSlice, type PayloadAction} from '@reduxjs/toolkit';
import type {ErrorReportPhrase} from '@/lib/errorReportIds';
import {UI_REDUCER_ACTION} from '../actionTypes';
import {clearUserData, clearUserProfile} from '../learnerActions';
import type {RootState} from '../rootReducer';
import {fieldSetter} from './fieldSetter';

/** A link into the app: `screen`, `sub_screen`, `status` ... and the parameters of both screens under their prefixes. */
export type DeepLinkPayload = {
  screen?: string;
  sub_screen?: string;
  status?: string;
  campaign?: string;
  media_source?: string;
  link?: string;
  host?: string;
  [parameter: string]: unknown;
};

type UiError = {code: string; message: string};
export type MarketingEmailToast = {address: string; needsConfirmation: boolean};

export type UiState = {
  appState: string;
  /** Null until the first complete report, so "not true" does not yet mean offline. */
  isInternetReachable: boolean | null;

  isAppsFlyerInitialized: boolean;
  isOneSignalInitialized: boolean;

  downloading: boolean;
  downloadComplete: boolean;
  courseDownloading: boolean;
  downloadCourseComplete: boolean;
  globalContentDownloading: boolean;
  globalContentDownloaded: boolean;
  globalDownloadFailures: number;
  isShowInsufficientStorageModal: boolean;

  /** A zero-based index ("06" for unit 7); "00" also stands for none yet. */
  currentUnit: string;
  currentLesson: string;
  isUniqueCourse: boolean;
  isAfterLesson: boolean;
  isResultFlowActive: boolean;
  isAITutorActive: boolean;
  isChangingLanguageCourse: boolean;
  isFetchingUserData: boolean;
  /** The uid of the learner whose document the backend has shown since the start. */
  knownLearnerID: string;
  isShowOfflineLearningModal: boolean;

  isNavigateNextLesson: boolean;
  isNavigateReview: boolean;

  isDeepLinkClicked: boolean;
  pendingDeepLink: DeepLinkPayload | null;
  isWelcomeHeldForDeepLink: boolean;
  /** A curriculum id, "7". */
  deepLinkUnitId: string | null;

  isFetchingRemoteConfig: boolean;
  hasRemoteConfigAnswered: boolean;

  isStreakModalShown: boolean;
  isStreakShareModalShown: boolean;
  isStreakSaverModalShown: boolean;
  isSpinnerVisible: boolean;
  spinningModal: boolean;
  currentError: UiError;
  errorReportPhrases: ErrorReportPhrase[];

  syncedProgressKey: string | null;
  reminderSnackbarTime: string | null;
  marketingEmailToast: MarketingEmailToast | null;
};

export const UI_INITIAL_STATE: UiState = {
  appState: 'active',
  isInternetReachable: null,
  isAppsFlyerInitialized: false,
  isOneSignalInitialized: false,
  downloading: false,
  downloadComplete: false,
  courseDownloading: false,
  downloadCourseComplete: false,
  globalContentDownloading: false,
  globalContentDownloaded: false,
  globalDownloadFailures: 0,
  isShowInsufficientStorageModal: false,
  currentUnit: '00',
  currentLesson: '00',
  isUniqueCourse: false,
  isAfterLesson: false,
  isResultFlowActive: false,
  isAITutorActive: false,
  isChangingLanguageCourse: false,
  isFetchingUserData: false,
  knownLearnerID: '',
  isShowOfflineLearningModal: false,
  isNavigateNextLesson: false,
  isNavigateReview: false,
  isDeepLinkClicked: false,
  pendingDeepLink: null,
  isWelcomeHeldForDeepLink: false,
  deepLinkUnitId: null,
  isFetchingRemoteConfig: false,
  hasRemoteConfigAnswered: false,
  isStreakModalShown: false,
  isStreakShareModalShown: false,
  isStreakSaverModalShown: false,
  isSpinnerVisible: false,
  spinningModal: false,
  currentError: {code: '', message: ''},
  errorReportPhrases: [],
  syncedProgressKey: null,
  reminderSnackbarTime: null,
  marketingEmailToast: null,
};

const set = fieldSetter<UiState>();

const slice = createSlice({
  name: 'ui',
  initialState: UI_INITIAL_STATE,
  reducers: {
    openSpinner(state) {
      state.isSpinnerVisible = true;
    },
    closeSpinner(state) {
      state.isSpinnerVisible = false;
    },

    downloadStart(state) {
      state.downloading = true;
      state.downloadComplete = false;
    },
    downloadComplete(state) {
      state.downloading = false;
      state.downloadComplete = true;
    },
    downloadFailed(state) {
      state.downloading = false;
    },
    courseDownloadStart(state) {
      state.courseDownloading = true;
      state.downloadCourseComplete = false;
    },
    courseDownloadComplete(state) {
      state.courseDownloading = false;
      state.downloadCourseComplete = true;
    },
    courseDownloadFailed(state) {
      state.courseDownloading = false;
    },
    globalDownloadsStart(state) {
      state.globalContentDownloading = true;
      state.globalContentDownloaded = false;
    },
    globalDownloadsSuccess(state) {
      state.globalContentDownloading = false;
      state.globalContentDownloaded = true;
    },
    globalDownloadsFailure(state) {
      state.globalContentDownloading = false;
      state.globalContentDownloaded = false;
      state.globalDownloadFailures += 1;
    },

    setTriggerError: set('currentError'),
    updateErrorReportPhrases: set('errorReportPhrases'),
    updateAppState: set('appState'),
    setIsInternetReachable(state, {payload}: PayloadAction<boolean>) {
      state.isInternetReachable = payload;
    },
    setIsAppsFlyerInitialized: set('isAppsFlyerInitialized'),
    setIsOneSignalInitialized: set('isOneSignalInitialized'),
    updateCurrentSelectedUnit: set('currentUnit'),
    updateCurrentSelectedLesson: set('currentLesson'),
    setIsUniqueCourseSelected: set('isUniqueCourse'),
    setIsAfterLesson: set('isAfterLesson'),
    setIsResultFlowActive: set('isResultFlowActive'),
    setIsAITutorActive: set('isAITutorActive'),
    setChangingLanguageCourse: set('isChangingLanguageCourse'),
    setFetchingUserData: set('isFetchingUserData'),
    setKnownLearnerID: set('knownLearnerID'),
    setIsShowOfflineLearningModal: set('isShowOfflineLearningModal'),
    setIsShowInsufficientStorageModal: set('isShowInsufficientStorageModal'),
    setIsNavigateNextLesson: set('isNavigateNextLesson'),
    setIsNavigateReview: set('isNavigateReview'),
    setIsDeepLinkClicked: set('isDeepLinkClicked'),
    setPendingDeepLink: set('pendingDeepLink'),
    setIsWelcomeHeldForDeepLink: set('isWelcomeHeldForDeepLink'),
    setDeepLinkUnitId: set('deepLinkUnitId'),
    setIsFetchingRemoteConfig: set('isFetchingRemoteConfig'),
    setHasRemoteConfigAnswered: set('hasRemoteConfigAnswered'),
    updateShowStreakModal: set('isStreakModalShown'),
    updateShowStreakShareModal: set('isStreakShareModalShown'),
    updateShowStreakSaverModal: set('isStreakSaverModalShown'),
    setSyncedProgressKey: set('syncedProgressKey'),
    setReminderSnackbarTime: set('reminderSnackbarTime'),
    setMarketingEmailToast: set('marketingEmailToast'),
  },
  extraReducers: on => {
    const forgetLearner = (state: UiState) => {
      state.syncedProgressKey = null;
      // The next one may still have to choose a course.
      state.isChangingLanguageCourse = false;
    };
    on.addCase(clearUserData, forgetLearner);
    on.addCase(clearUserProfile, forgetLearner);
    on.addCase(
      UI_REDUCER_ACTION.SET_IS_FETCHING_REMOTE_CONFIG,
      (
        state,
        action: PayloadAction<boolean, typeof UI_REDUCER_ACTION.SET_IS_FETCHING_REMOTE_CONFIG>,
      ) => {
        state.isFetchingRemoteConfig = action.payload;
      },
    );
  },
});

export const uiReducer = slice.reducer;
export const uiActions = slice.actions;
/** There is one error for all screens; whoever shows it clears it. */
export const clearError = () => uiActions.setTriggerError(UI_INITIAL_STATE.currentError);

export const uiSelectors = {
  selectAppState: (state: RootState) => state.ui.appState,
  selectIsInternetReachable: (state: RootState) => state.ui.isInternetReachable,
  selectIsAppsFlyerInitialized: (state: RootState) => state.ui.isAppsFlyerInitialized,
  selectIsOneSignalInitialized: (state: RootState) => state.ui.isOneSignalInitialized,
  selectUnitDownloadState: createSelector(
    [(state: RootState) => state.ui.downloading, (state: RootState) => state.ui.downloadComplete],
    (downloading, complete): [boolean, boolean] => [downloading, complete],
  ),
  selectCourseDownloadState: createSelector(
    [
      (state: RootState) => state.ui.courseDownloading,
      (state: RootState) => state.ui.downloadCourseComplete,
    ],
    (downloading, complete): [boolean, boolean] => [downloading, complete],
  ),
  selectIsShowInsufficientStorageModal: (state: RootState) =>
    state.ui.isShowInsufficientStorageModal,
  selectCurrentSelectedUnit: (state: RootState) => state.ui.currentUnit,
  selectCurrentSelectedLesson: (state: RootState) => state.ui.currentLesson,
  selectIsUniqueCourse: (state: RootState) => state.ui.isUniqueCourse,
  selectIsAfterLesson: (state: RootState) => state.ui.isAfterLesson,
  selectIsResultFlowActive: (state: RootState) => state.ui.isResultFlowActive,
  selectIsAITutorActive: (state: RootState) => state.ui.isAITutorActive,
  selectIsChangingLanguageCourse: (state: RootState) => state.ui.isChangingLanguageCourse,
  selectIsFetchingUserData: (state: RootState) => state.ui.isFetchingUserData,
  selectIsShowOfflineLearningModal: (state: RootState) => state.ui.isShowOfflineLearningModal,
  selectIsNavigateNextLesson: (state: RootState) => state.ui.isNavigateNextLesson,
  selectIsNavigateReview: (state: RootState) => state.ui.isNavigateReview,
  selectIsDeepLinkClicked: (state: RootState) => state.ui.isDeepLinkClicked,
  selectPendingDeepLink: (state: RootState) => state.ui.pendingDeepLink,
  selectIsWelcomeHeldForDeepLink: (state: RootState) => state.ui.isWelcomeHeldForDeepLink,
  selectDeepLinkUnitId: (state: RootState) => state.ui.deepLinkUnitId,
  selectIsFetchingRemoteConfig: (state: RootState) => state.ui.isFetchingRemoteConfig,
  selectHasRemoteConfigAnswered: (state: RootState) => state.ui.hasRemoteConfigAnswered,
  selectIsStreakModalShown: (state: RootState) => state.ui.isStreakModalShown,
  selectIsStreakShareShown: (state: RootState) => state.ui.isStreakShareModalShown,
  selectIsStreakSaverShown: (state: RootState) => state.ui.isStreakSaverModalShown,
  selectSpinnerVisible: (state: RootState) => state.ui.isSpinnerVisible,
  selectIsSpinningModal: (state: RootState) => state.ui.spinningModal,
  /** The whole record, not only its text. */
  selectErrorMessage: (state: RootState) => state.ui.currentError,
  selectErrorReportPhrases: (state: RootState) => state.ui.errorReportPhrases,
  selectSyncedProgressKey: (state: RootState) => state.ui.syncedProgressKey,
  selectReminderSnackbarTime: (state: RootState) => state.ui.reminderSnackbarTime,
  selectMarketingEmailToast: (state: RootState) => state.ui.marketingEmailToast,
};

export const selectGlobalDownloadState = createSelector(
  [
    (state: RootState) => state.ui.globalContentDownloaded,
    (state: RootState) => state.ui.globalContentDownloading,
    (state: RootState) => state.ui.globalDownloadFailures,
  ],
  (globalContentDownloaded, globalContentDownloading, globalDownloadFailures) => ({
    globalContentDownloaded,
    globalContentDownloading,
    globalDownloadFailures,
  }),
);
