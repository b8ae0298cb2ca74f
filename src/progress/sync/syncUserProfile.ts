import {BugTracker} from '@/backend/errors/bugTracker';
import type {VantuDatabaseSDK} from '@/backend/sdk/client';
import {sdk} from '@/backend/sdk/lifecycle';
import {missNews} from '@/backend/sdk/missedNews';
import type {UserDocument} from '@/backend/sdk/wire';
import {repeatReadings} from '@/backend/sdk/writesOnTheWay';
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
import {favoriteWordsOutdated} from '@/store/slices/saveToFavorite';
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
 * device has just changed. After a fetch the progress in the target language follows.
 */
export const syncUserProfile =
  (targetLanguage: string, pushed: UserDocument | null): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const before = getState();
    const uid = selectCurrentUserID(before);
    if (pushed) repeatReadings();
    // Without a client there is no answer, and its defaults would wipe out what the device knows.
    if (!uiSelectors.selectIsInternetReachable(before) || !(pushed || sdk)) return;

    if (pushed && sdk && putNewsOff(sdk)) return;
    const answer = pushed ?? (await (sdk && fetchUserDocument(sdk)));
    // Somebody else may have signed in meanwhile.
    const isOfAnother = () => selectCurrentUserID(getState()) !== uid;
    if (isOfAnother()) return;

    const document = readUserDocument(sdk && answer ? withoutWaitingFields(sdk, answer) : answer);
    if (hasUserDocument(answer)) {
      dispatch(takeProfile(document, before.currentStreak.dateLastPlayed));
      // Not for news: that would bring the next news.
      if (!pushed) dispatch(sendWhatIsMissing(document));
      await dispatch(takeReminders(document, isOfAnother));
      if (isOfAnother()) return;
    }

    const language = targetLanguage || document.profile?.targetLanguage;
    if (language && !pushed) {
      dispatch(syncUserLanguageProgress(language, null)).catch(error => {
        missNews();
        BugTracker.notify(error);
      });
    }
    if (!pushed) {
      // Lessons that waited to be sent tick off a newcomer's tasks, too.
      const tasks = {queryKey: CHECKLIST_QUERY};
      void queryClient.invalidateQueries(tasks, {cancelRefetch: false});
    }
    // The push channel tells of words starred elsewhere, but not of those from before it opened.
    if (!pushed || Object.keys(before.saveToFavorite.favoriteWords).length === 0) {
      dispatch(favoriteWordsOutdated());
    }
    // The caller may ask again.
    if (!pushed && !hasUserDocument(answer)) throw new Error('The backend sent no user document');
  };

const fetchUserDocument = (client: VantuDatabaseSDK) =>
  readAfterWrites(client, () => client.profile.getUserData());

const takeProfile =
  (document: LearnerDocument, storedDateLastPlayed: number): AppThunk =>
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

    const stats = profileStats(document, profile?.dateLastPlayed ?? storedDateLastPlayed);
    const savers = profile?.streaks?.streakSaver?.earnedStreakSaver;
    updateUserProperties({streak_saver: savers ?? stats.streakSaver.earnedStreakSaver});
    if (isToday(stats.dateLastPlayed)) {
      dispatch(updateIsStreakRedDotShown(false));
      dispatch(updateHasUserLearnedToday(true));
    }
    dispatch(takeSettings(document.settings));
    const {achievements: earlier, auth} = getState();
    const achievements = keepEarned(stats.achievements, earlier);
    const usedLanguagesIds = [...new Set([...auth.usedLanguagesIds, ...stats.usedLanguagesIds])];
    dispatch(updateTargetLanguageStats({...stats, achievements, usedLanguagesIds}));
  };

/** What this device knows of the learner, and the backend does not. */
const sendWhatIsMissing =
  ({profile}: LearnerDocument): AppThunk =>
  (dispatch, getState) => {
    if (!profile) return;
    if (!profile.ratingModalShownAt && getIsUserRatedApp(getState())) {
      dispatch(writeToBackend(client => client.profile.updateRatingModalShownAt()));
    }
    dispatch(sendLostAchievements(profile.achievements));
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
  ({settings, reminders}: LearnerDocument, isCancelled: () => boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const {isReminderOn} = settings;
    const canFollow = !isReminderOn || (await areNotificationsAllowed());
    if (isCancelled()) return;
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
