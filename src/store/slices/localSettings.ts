import {type Action, createAction, createReducer, type PayloadAction} from '@reduxjs/toolkit';
import {LOCAL_SETTINGS_ACTION as ACTION} from '../actionTypes';
import {isAppUniversal} from '../edition';
import type {RootState} from '../rootReducer';
import type {FavoriteAssets, FavoriteSoundFiles} from './saveToFavorite';

type AppsFlyerData = {
  appsFlyerID: string | null;
  installData: unknown;
  /** ISO 8601. */
  timestamp: string;
  error?: string;
};

export type InAppReviewModal = {
  appReopened: boolean;
  /** Epoch milliseconds before which the system is not asked for a review; null: no such date. */
  date: number | null;
  /** False while a prompt is armed. */
  isNativeModalClosed: boolean;
  numberOfShownTime: number;
};

export type RemovedWord = {wordId: string; assets: FavoriteAssets; soundFiles: FavoriteSoundFiles};

/** Facts about this installation. Several flags start true and mean "still due". */
export type LocalSettingsState = {
  appVersion: string;
  clickID: string;
  appsFlyerData: AppsFlyerData | null;
  /** Null until the first check. Screens read `getIsAppInChina`. */
  isAppInChina: boolean | null;
  isShowChinaTouModal: boolean;
  isReopenApp: boolean;
  isTargetLanguageExists: boolean;

  isStartFirstLesson: boolean;
  isFirstLessonStarted: boolean;
  isFirstLessonCompleted: boolean;
  /** The vocabulary lesson that the learner last pressed on the unit screen, "01" to "04". */
  latestPressedLesson: string;

  inAppReviewModal: InAppReviewModal;
  isUserRatedApp: boolean;
  isFiveStarReviewsModalShown: boolean;
  isReminderShown: boolean;
  isReminderNotification: boolean;
  isNotificationPermissionAsked: boolean;

  /** 0 to 99, drawn once for this installation. */
  pushAskBucket: number | null;
  pushAskVariant: string | null;
  pushAskPickerGroup: string | null;
  pushAskDismissCount: number;
  /** A date key. */
  pushAskLastShownDate: string | null;
  isPushAskOsBlocked: boolean;
  isPushAskSettingsVariantShown: boolean;
  isPushAskSettingsPending: boolean;
  pushAskPending: {streakDay: number} | null;

  isShowQuitModal: boolean;
  isShowReviewExamsBadge: boolean;
  isReviewExamCompleted: boolean;
  isShowTutorNewBadge: boolean;
  isStreakRedDotShown: boolean;
  isShowStreakSaverEarnedModal: boolean;
  isShowWelcomeModal: boolean;
  orluneModal: {isShouldShow: boolean; numberOfShownTime: number};

  isShowToast: boolean;
  toastMessage: string;

  isSaveWordFirstTime: boolean;
  latestRemovedSavedWordId: Partial<RemovedWord>;

  /** Epoch milliseconds; 0: the learner has no checklist. */
  onboardingChecklistCreatedAt: number;
  isOnboardingRewardClaimed: boolean;
  isOnboardingChecklistOpened: boolean;
};

export const LOCAL_SETTINGS_INITIAL_STATE: LocalSettingsState = {
  appVersion: '',
  clickID: '',
  appsFlyerData: null,
  isAppInChina: null,
  isShowChinaTouModal: true,
  isReopenApp: false,
  isTargetLanguageExists: false,
  isStartFirstLesson: false,
  isFirstLessonStarted: false,
  isFirstLessonCompleted: false,
  latestPressedLesson: '01',
  inAppReviewModal: {
    appReopened: false,
    date: null,
    isNativeModalClosed: true,
    numberOfShownTime: 0,
  },
  isUserRatedApp: false,
  isFiveStarReviewsModalShown: true,
  isReminderShown: true,
  isReminderNotification: false,
  isNotificationPermissionAsked: false,
  pushAskBucket: null,
  pushAskVariant: null,
  pushAskPickerGroup: null,
  pushAskDismissCount: 0,
  pushAskLastShownDate: null,
  isPushAskOsBlocked: false,
  isPushAskSettingsVariantShown: false,
  isPushAskSettingsPending: false,
  pushAskPending: null,
  isShowQuitModal: false,
  isShowReviewExamsBadge: true,
  isReviewExamCompleted: false,
  isShowTutorNewBadge: true,
  isStreakRedDotShown: true,
  isShowStreakSaverEarnedModal: true,
  isShowWelcomeModal: true,
  orluneModal: {isShouldShow: true, numberOfShownTime: 0},
  isShowToast: false,
  toastMessage: '',
  isSaveWordFirstTime: true,
  latestRemovedSavedWordId: {},
  onboardingChecklistCreatedAt: 0,
  isOnboardingRewardClaimed: false,
  isOnboardingChecklistOpened: false,
};

const fieldOfAction = new Map<string, keyof LocalSettingsState>();

/** An action whose payload becomes the value of one field. */
function createSetter<Field extends keyof LocalSettingsState>(type: string, field: Field) {
  fieldOfAction.set(type, field);
  return createAction<LocalSettingsState[Field]>(type);
}

export const updateAppVersion = createSetter(ACTION.UPDATE_APP_VERSION, 'appVersion');
export const clickIdUpdated = createSetter(ACTION.UPDATE_CLICK_ID, 'clickID');
export const updateAppsFlyerData = createSetter(ACTION.UPDATE_APPSFLYER_DATA, 'appsFlyerData');
export const appInChinaUpdated = createSetter(ACTION.IS_APP_IN_CHINA, 'isAppInChina');
export const updateIsShowChinaTouModal = createSetter(
  ACTION.IS_SHOW_CHINA_TOU_AND_PP_MODAL,
  'isShowChinaTouModal',
);
export const updateIsReopenApp = createSetter(ACTION.IS_REOPEN_APP, 'isReopenApp');
export const updateIsTargetLanguageExists = createSetter(
  ACTION.IS_TARGET_LANGUAGE_EXISTS,
  'isTargetLanguageExists',
);
export const updateIsStartFirstLesson = createSetter(
  ACTION.IS_START_FIRST_LESSON,
  'isStartFirstLesson',
);
export const updateIsFirstLessonStarted = createSetter(
  ACTION.IS_FIRST_LESSON_STARTED,
  'isFirstLessonStarted',
);
export const updateIsFirstLessonCompleted = createSetter(
  ACTION.IS_FIRST_LESSON_COMPLETED,
  'isFirstLessonCompleted',
);
export const updateLatestPressedLesson = createSetter(
  ACTION.UPDATE_LATEST_PRESSED_LESSON,
  'latestPressedLesson',
);
export const updateIsUserRatedApp = createSetter(ACTION.IS_USER_RATED_APP, 'isUserRatedApp');
export const updateIsFiveStarReviewsShown = createSetter(
  ACTION.IS_FIVE_STAR_REVIEWS_MODAL_SHOWN,
  'isFiveStarReviewsModalShown',
);
export const updateIsReminderShown = createSetter(ACTION.SHOW_REMINDER_MODAL, 'isReminderShown');
export const updateIsReminderNotification = createSetter(
  ACTION.SET_IS_REMINDER_NOTIFICATION,
  'isReminderNotification',
);
export const updateIsNotificationPermissionAsked = createSetter(
  ACTION.IS_NOTIFICATION_PERMISSION_ASKED,
  'isNotificationPermissionAsked',
);
export const updatePushAskBucket = createSetter(ACTION.UPDATE_PUSH_ASK_BUCKET, 'pushAskBucket');
export const updatePushAskVariant = createSetter(ACTION.UPDATE_PUSH_ASK_VARIANT, 'pushAskVariant');
export const updatePushAskPickerGroup = createSetter(
  ACTION.UPDATE_PUSH_ASK_PICKER_GROUP,
  'pushAskPickerGroup',
);
export const updatePushAskLastShownDate = createSetter(
  ACTION.UPDATE_PUSH_ASK_LAST_SHOWN_DATE,
  'pushAskLastShownDate',
);
export const updateIsPushAskOsBlocked = createSetter(
  ACTION.UPDATE_IS_PUSH_ASK_OS_BLOCKED,
  'isPushAskOsBlocked',
);
export const updateIsPushAskSettingsVariantShown = createSetter(
  ACTION.UPDATE_IS_PUSH_ASK_SETTINGS_VARIANT_SHOWN,
  'isPushAskSettingsVariantShown',
);
export const updateIsPushAskSettingsPending = createSetter(
  ACTION.UPDATE_IS_PUSH_ASK_SETTINGS_PENDING,
  'isPushAskSettingsPending',
);
export const updatePushAskPending = createSetter(ACTION.UPDATE_PUSH_ASK_PENDING, 'pushAskPending');
export const updateIsShowQuitModal = createSetter(ACTION.IS_SHOW_QUIT_MODAL, 'isShowQuitModal');
export const updateIsShowReviewExamsBadge = createSetter(
  ACTION.IS_SHOW_REVIEW_EXAMS_BADGE,
  'isShowReviewExamsBadge',
);
export const updateIsReviewExamCompleted = createSetter(
  ACTION.IS_REVIEW_EXAM_COMPLETED,
  'isReviewExamCompleted',
);
export const updateIsShowTutorNewBadge = createSetter(
  ACTION.IS_SHOW_TUTOR_NEW_BADGE,
  'isShowTutorNewBadge',
);
export const updateIsStreakRedDotShown = createSetter(
  ACTION.UPDATE_IS_STREAK_RED_DOT_SHOWN,
  'isStreakRedDotShown',
);
export const updateIsShowStreakSaverEarnedModal = createSetter(
  ACTION.UPDATE_IS_SHOW_STREAK_SAVER_EARNED_MODAL,
  'isShowStreakSaverEarnedModal',
);
export const updateIsShowWelcomeModal = createSetter(
  ACTION.IS_SHOW_WELCOME_MODAL,
  'isShowWelcomeModal',
);
export const updateIsShowToast = createSetter(ACTION.IS_SHOW_TOAST, 'isShowToast');
export const updateToastMessage = createSetter(ACTION.SET_TOAST_MESSAGE, 'toastMessage');
export const updateIsSaveWordFirstTime = createSetter(
  ACTION.IS_SAVE_WORD_FIRST_TIME,
  'isSaveWordFirstTime',
);
export const setOnboardingChecklistCreatedAt = createSetter(
  ACTION.SET_ONBOARDING_CHECKLIST_CREATED_AT,
  'onboardingChecklistCreatedAt',
);
/** An action creator in spite of its name; read the flag with `selectIsOnboardingRewardClaimed`. */
export const isOnboardingRewardClaimed = createSetter(
  ACTION.IS_ONBOARDING_REWARD_CLAIMED,
  'isOnboardingRewardClaimed',
);
export const updateIsOnboardingChecklistOpened = createSetter(
  ACTION.IS_ONBOARDING_CHECKLIST_OPENED,
  'isOnboardingChecklistOpened',
);

const orluneModalUpdated = createSetter(ACTION.ORLUNE_MODAL, 'orluneModal');
export const updateOrluneModal = (isShouldShow: boolean, numberOfShownTime: number) =>
  orluneModalUpdated({isShouldShow, numberOfShownTime});

const removedWordUpdated = createSetter(
  ACTION.LATEST_REMOVED_SAVED_WORD_ID,
  'latestRemovedSavedWordId',
);
export const updateLatestRemovedSavedWordId = (
  wordId: string,
  assets: FavoriteAssets,
  soundFiles: FavoriteSoundFiles,
) => removedWordUpdated({assets, soundFiles, wordId});

/** Whoever keeps the saved words takes the last removal back. */
export const undoWordRemoval = createAction('undo_word_removal');

/** Only the given fields change. */
export const updateInAppReviewModal = createAction<Partial<InAppReviewModal>>(
  ACTION.UPDATE_IN_APP_REVIEW_MODAL,
);
export const incrementPushAskDismissCount = createAction(ACTION.INCREMENT_PUSH_ASK_DISMISS_COUNT);
export const resetLocalSettings = createAction(ACTION.RESET_LOCAL_SETTINGS);

/** What belongs to the device and not to the learner who logs out. */
function resetForNextLearner(state: LocalSettingsState): LocalSettingsState {
  return {
    ...LOCAL_SETTINGS_INITIAL_STATE,
    isAppInChina: false,
    isPushAskOsBlocked: state.isPushAskOsBlocked,
    isPushAskSettingsVariantShown: state.isPushAskSettingsVariantShown,
    isShowStreakSaverEarnedModal: state.isShowStreakSaverEarnedModal,
    pushAskBucket: state.pushAskBucket,
    pushAskDismissCount: state.pushAskDismissCount,
    pushAskLastShownDate: state.pushAskLastShownDate,
    pushAskPickerGroup: state.pushAskPickerGroup,
    pushAskVariant: state.pushAskVariant,
  };
}

export const localSettingsReducer = createReducer(LOCAL_SETTINGS_INITIAL_STATE, on => {
  on.addCase(updateInAppReviewModal, (state, {payload}) => {
    Object.assign(state.inAppReviewModal, payload);
  });
  on.addCase(incrementPushAskDismissCount, state => {
    state.pushAskDismissCount += 1;
  });
  on.addCase(resetLocalSettings, resetForNextLearner);
  // A toast that is cut short takes its message with it, or the next one would say it again.
  on.addCase(updateIsShowToast, (state, {payload: isShown}) => {
    if (!isShown) state.toastMessage = '';
  });
  on.addMatcher(
    (action: Action): action is PayloadAction<unknown> => fieldOfAction.has(action.type),
    (state, action) => {
      Object.assign(state, {[fieldOfAction.get(action.type) as string]: action.payload});
    },
  );
});

export const getLocalState = (state: RootState) => state.localSettings;
export const getAppVersion = (state: RootState) => state.localSettings.appVersion;
/** China mode: only the universal editions have one. */
export const getIsAppInChina = (state: RootState) =>
  state.localSettings.isAppInChina === true && isAppUniversal();
export const getIsShowChinaTouModal = (state: RootState) => state.localSettings.isShowChinaTouModal;
export const selectIsReopenApp = (state: RootState) => state.localSettings.isReopenApp;
export const selectIsTargetLanguageExists = (state: RootState) =>
  state.localSettings.isTargetLanguageExists;
export const getIsStartFirstLesson = (state: RootState) => state.localSettings.isStartFirstLesson;
export const getIsFirstLessonStarted = (state: RootState) =>
  state.localSettings.isFirstLessonStarted;
export const getIsFirstLessonCompleted = (state: RootState) =>
  state.localSettings.isFirstLessonCompleted;
export const selectLatestPressedLesson = (state: RootState) =>
  state.localSettings.latestPressedLesson;
export const selectInAppReviewModal = (state: RootState) => state.localSettings.inAppReviewModal;
export const getIsUserRatedApp = (state: RootState) => state.localSettings.isUserRatedApp;
export const selectIsFiveStarReviewsModalShown = (state: RootState) =>
  state.localSettings.isFiveStarReviewsModalShown;
export const getIsReminderShown = (state: RootState) => state.localSettings.isReminderShown;
export const getIsReminderNotification = (state: RootState) =>
  state.localSettings.isReminderNotification;
export const selectIsNotificationPermissionAsked = (state: RootState) =>
  state.localSettings.isNotificationPermissionAsked;
export const selectIsShowQuitModal = (state: RootState) => state.localSettings.isShowQuitModal;
export const selectIsShowReviewExamsBadge = (state: RootState) =>
  state.localSettings.isShowReviewExamsBadge;
export const selectIsReviewExamCompleted = (state: RootState) =>
  state.localSettings.isReviewExamCompleted;
export const selectIsShowTutorNewBadge = (state: RootState) =>
  state.localSettings.isShowTutorNewBadge;
export const selectIsStreakRedDotShown = (state: RootState) =>
  state.localSettings.isStreakRedDotShown;
export const selectIsShowStreakSaverEarnedModal = (state: RootState) =>
  state.localSettings.isShowStreakSaverEarnedModal;
export const selectIsShowWelcomeModal = (state: RootState) =>
  state.localSettings.isShowWelcomeModal;
export const selectOrluneModal = (state: RootState) => state.localSettings.orluneModal;
export const selectIsShowToast = (state: RootState) => state.localSettings.isShowToast;
export const selectToastMessage = (state: RootState) => state.localSettings.toastMessage;
export const selectIsSaveWordFirstTime = (state: RootState) =>
  state.localSettings.isSaveWordFirstTime;
export const selectLatestRemovedWordId = (state: RootState) =>
  state.localSettings.latestRemovedSavedWordId;
export const selectOnboardingChecklistCreatedAt = (state: RootState) =>
  state.localSettings.onboardingChecklistCreatedAt;
export const selectIsOnboardingRewardClaimed = (state: RootState) =>
  state.localSettings.isOnboardingRewardClaimed;
export const selectIsOnboardingChecklistOpened = (state: RootState) =>
  state.localSettings.isOnboardingChecklistOpened;
