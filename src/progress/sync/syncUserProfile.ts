import {BugTracker} from '@/backend/errors/bugTracker';
import type {VantuDatabaseSDK} from '@/backend/sdk/client';
import {sdk} from '@/backend/sdk/lifecycle';
import {missNews} from '@/backend/sdk/missedNews';
import type {Place} from '@/backend/sdk/waitingWrites';
import type {UserDocument} from '@/backend/sdk/wire';
import {updateUserProperties} from '@/config/analytics/logEvent';
import {isToday} from '@/lib/dates';
import {isPushPermissionGranted} from '@/notifications/permission/pushPermission';
import {queryClient} from '@/store/queryClient';
import type {AppThunk} from '@/store/rootReducer';
import {selectCurrentUserID} from '@/store/slices/auth';
import {restoreAvatarOwnership} from '@/store/slices/challenge';
import {
  getIsUserRatedApp,
  updateIsStreakRedDotShown,
  updateOrluneModal,
} from '@/store/slices/localSettings';
import {profileActions} from '@/store/slices/profile';
import {
  getReminderState,
  reminderScheduleSynced,
  reminderScheduleUpdated,
  scheduledNotificationsToggled,
  selectScheduleNotificationsReminder,
} from '@/store/slices/reminder';
import {favoriteWordsOutdated, selectFavoriteWords} from '@/store/slices/saveToFavorite';
import {uiSelectors} from '@/store/slices/ui';
import {userPreferenceActions} from '@/store/slices/userPreference';
import {keepEarned, sendLostAchievements} from '../achievements';
import {findAvatarGrants} from '../avatarGrants';
import {writeToBackend} from '../backendWrite';
import {CHECKLIST_QUERY} from '../checklistTask';
import {updateTargetLanguageStats} from '../languageStats';
import {updateHasUserLearnedToday} from '../learnedToday';
import {putNewsOff, readAfterWrites, withoutWaitingFields} from './readAfterWrites';
import {syncUserLanguageProgress} from './syncUserLanguageProgress';
import {
  hasUserDocument,
  type LearnerDocument,
  profileStats,
  readUserDocument,
} from './userDocument';

/**
 * Brings the learner's document from the backend into the store, or takes the one that another
 * device has just changed.
 */
export const syncUserProfile =
  (targetLanguage: string, pushed: UserDocument | null): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const client = sdk;
    // Without a client there is no answer, and its defaults would wipe out what the device knows.
    if (!client || (pushed && putNewsOff(client))) return;
    if (!uiSelectors.selectIsInternetReachable(getState())) return;
    await dispatch(pushed ? takeNews(client, pushed) : readAll(client, targetLanguage));
  };

/** Sends nothing, for that would bring the next news. */
const takeNews =
  (client: VantuDatabaseSDK, news: UserDocument): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (Object.keys(selectFavoriteWords(getState())).length === 0) {
      dispatch(favoriteWordsOutdated());
    }
    if (!hasUserDocument(news)) return;
    const document = readUserDocument(withoutWaitingFields(client, news));
    dispatch(takeProfile(document));
    await dispatch(takeReminders(document));
  };

/** The document first; the progress in the target language, the saved words and a newcomer's tasks follow. */
const readAll =
  (client: VantuDatabaseSDK, targetLanguage: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const uid = selectCurrentUserID(getState());
    // Somebody else may have signed in meanwhile.
    const isOfAnother = () => sdk !== client || selectCurrentUserID(getState()) !== uid;
    const answer = await readAfterWrites(client, () => client.profile.getUserData());
    if (isOfAnother()) return;

    const document = readUserDocument(answer && withoutWaitingFields(client, answer));
    if (hasUserDocument(answer)) {
      dispatch(takeProfile(document));
      dispatch(sendWhatIsMissing(client, document));
      await dispatch(takeReminders(document));
      if (isOfAnother()) return;
    }

    const language = targetLanguage || document.profile?.targetLanguage;
    if (language) {
      dispatch(syncUserLanguageProgress(language, null)).catch(error => {
        missNews();
        BugTracker.notify(error);
      });
    }
    // Lessons that waited to be sent tick off a newcomer's tasks, too.
    const tasks = {queryKey: CHECKLIST_QUERY};
    void queryClient.invalidateQueries(tasks, {cancelRefetch: false});
    // The push channel tells of words starred elsewhere, but not of those from before it opened.
    dispatch(favoriteWordsOutdated());
    // The caller may ask again.
    if (!hasUserDocument(answer)) throw new Error('The backend sent no user document');
  };

const takeProfile =
  (document: LearnerDocument): AppThunk =>
  (dispatch, getState) => {
    const {profile} = document;
    for (const grant of findAvatarGrants(profile?.userInfo)) {
      dispatch(restoreAvatarOwnership(grant));
    }
    if (profile?.orlunePromoShownAt) dispatch(updateOrluneModal(false, 1));

    const burst = profile?.streaks?.activeBpBurst;
    dispatch(
      burst && Date.now() < burst.expiresAtUtc
        ? profileActions.setActiveBpBurst(burst)
        : profileActions.clearActiveBpBurst(),
    );

    const {achievements: earlier, auth, currentStreak} = getState();
    const stats = profileStats(document, profile?.dateLastPlayed ?? currentStreak.dateLastPlayed);
    const savers = profile?.streaks?.streakSaver?.earnedStreakSaver;
    updateUserProperties({streak_saver: savers ?? stats.streakSaver.earnedStreakSaver});
    if (isToday(stats.dateLastPlayed)) {
      dispatch(updateIsStreakRedDotShown(false));
      dispatch(updateHasUserLearnedToday(true));
    }
    dispatch(takeSettings(document.settings));
    const achievements = keepEarned(stats.achievements, earlier);
    const usedLanguagesIds = [...new Set([...auth.usedLanguagesIds, ...stats.usedLanguagesIds])];
    dispatch(updateTargetLanguageStats({...stats, achievements, usedLanguagesIds}));
  };

/** What this device knows of the learner, and the backend does not, unless it is on its way. */
const sendWhatIsMissing =
  ({offline}: VantuDatabaseSDK, {profile}: LearnerDocument): AppThunk =>
  (dispatch, getState) => {
    if (!profile) return;
    const isOnItsWay = (place: Place) => offline.protectedPlaces.includes(place);
    const isRatingKnown = !!profile.ratingModalShownAt || isOnItsWay('profile.ratingModalShownAt');
    if (!isRatingKnown && getIsUserRatedApp(getState())) {
      dispatch(writeToBackend(client => client.profile.updateRatingModalShownAt()));
    }
    if (!isOnItsWay('profile.achievements')) {
      dispatch(sendLostAchievements(profile.achievements));
    }
  };

const takeSettings =
  (settings: LearnerDocument['settings']): AppThunk =>
  dispatch => {
    const take = <Value>(value: Value | undefined, set: (value: Value) => {type: string}) => {
      if (value !== undefined) dispatch(set(value));
    };
    take(settings.isReminderOn, userPreferenceActions.setIsReminderOn);
    take(settings.isTranscriptEnabled, userPreferenceActions.setIsTranscriptOn);
    take(settings.isEffectEnabled, userPreferenceActions.setIsEffectEnabled);
    take(settings.isSoundAutoPlayOn, userPreferenceActions.setIsSoundAutoPlayOn);
    take(settings.voiceSpeed, userPreferenceActions.setVoiceSpeed);
    take(settings.isWeeklyProgressOn, userPreferenceActions.setWeeklyProgressOn);
    take(settings.marketingEmail?.enabled, userPreferenceActions.setIsMarketingEmailOn);
  };

/**
 * Reminders that were switched on elsewhere start here only where notifications may appear. What was
 * chosen on this device and is still to be sent is newer than the document.
 */
const takeReminders =
  ({settings, reminders}: LearnerDocument): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const uid = selectCurrentUserID(getState());
    const {isReminderOn} = settings;
    const canFollow = !isReminderOn || (await areNotificationsAllowed());
    if (selectCurrentUserID(getState()) !== uid) return;
    const {isScheduleUnsent, isScheduledNotificationsEnabled} = getReminderState(getState());
    if (isScheduleUnsent && isScheduledNotificationsEnabled) return;
    // A new learner's document says nothing yet: what was chosen before the sign-up holds.
    if (canFollow && isReminderOn !== undefined)
      dispatch(scheduledNotificationsToggled(isReminderOn));
    if (reminders && !isScheduleUnsent) {
      dispatch(reminderScheduleUpdated(withoutAbsent(reminders)));
      dispatch(reminderScheduleSynced(selectScheduleNotificationsReminder(getState())));
    }
  };

export async function areNotificationsAllowed(): Promise<boolean> {
  try {
    return await isPushPermissionGranted();
  } catch (error) {
    BugTracker.notify(error);
    return false;
  }
}

function withoutAbsent<Value extends object>(fields: Value): Partial<Value> {
  return Object.fromEntries(
    Object.entries(fields).filter(([, value]) => value !== undefined),
  ) as Partial<Value>;
}
