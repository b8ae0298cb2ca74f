import {BugTracker} from '@/backend/errors/bugTracker';
import {errorReporter} from '@/backend/errors/errorReporter';
import {getAuthUserID} from '@/backend/firebase/currentUser';
import {selectDatedPlanLabelDefault} from '@/config/experiments/datedPlan';
import {appVersion} from '@/platform/device/deviceInfo';
import {getAppLanguage, isAppUniversal} from '@/store/edition';
import type {AppThunk} from '@/store/rootReducer';
import {selectTargetLanguageData} from '@/store/selectors/languages';
import {selectCurrentUserData} from '@/store/slices/auth';
import {type QueuedAnalyticsEvent, updateAnalytics} from '@/store/slices/offlineMode';
import {uiSelectors} from '@/store/slices/ui';
import {store} from '@/store/store';
import {getDeviceLocale} from './deviceDetails';
import type {EventArguments, EventName} from './events';
import {type AnalyticsValues, instanceAnalytics} from './instanceAnalytics';
import {AnalyticsEventName, AnalyticsParameterValue, DEFAULT_USER_PROPERTIES} from './vocabulary';

const NOT_YET_SET = AnalyticsParameterValue.NOT_YET_SET;

function leaveUserPropertiesBreadcrumb(properties: AnalyticsValues | null | undefined): void {
  errorReporter.leaveBreadcrumb(
    `userProperties: ${properties ? JSON.stringify(properties) : 'none'}`,
  );
}

/** Runs an action's work; nothing that analytics does may disturb the feature that reports. */
function reportingErrors<Args extends unknown[]>(work: (...args: Args) => void) {
  return (...args: Args) => {
    try {
      work(...args);
    } catch (error) {
      BugTracker.notify(error);
    }
  };
}

/** Sends a record, or keeps it until the internet is back. */
function sendOrQueue(record: QueuedAnalyticsEvent): AppThunk {
  return reportingErrors((dispatch, getState) => {
    const state = getState();
    // Unknown reachability counts as none: at every start events wait for the first report.
    if (uiSelectors.selectIsInternetReachable(state) !== true) {
      dispatch(updateAnalytics(record));
      return;
    }
    const {eventName, parameter, userProperties} = record;
    if (userProperties && Object.keys(userProperties).length > 0) {
      leaveUserPropertiesBreadcrumb(userProperties);
      instanceAnalytics.prepareUser(
        userProperties,
        uiSelectors.selectIsOneSignalInitialized(state),
      );
    }
    if (eventName) {
      const parameterText = parameter ? JSON.stringify(parameter) : 'none';
      errorReporter.leaveBreadcrumb(`EVENT: ${eventName}, parameter: ${parameterText}`);
      dispatch(instanceAnalytics.logEvent(eventName, parameter));
    }
  });
}

/** Whoever is signed in with an account of their own. */
function learnerId(state: Parameters<typeof selectCurrentUserData>[0]): string | undefined {
  const {uid, isAnonymous, isUserLoggedIn} = selectCurrentUserData(state);
  return isUserLoggedIn && !isAnonymous && uid ? uid : undefined;
}

/**
 * Reports an event, and before it the user properties that go with it. Without internet it is kept
 * and sent later, in order.
 */
export function logEvent<Name extends EventName>(
  eventName: Name,
  ...[parameter, userProperties]: [...EventArguments<Name>, userProperties?: AnalyticsValues]
): AppThunk {
  return reportingErrors((dispatch, getState) => {
    const uid = learnerId(getState());
    dispatch(sendOrQueue({eventName, parameter, userProperties, ...(uid && {uid})}));
  });
}

/**
 * Sends an event that waited for the internet. When somebody else is signed in by now, its user
 * properties are left out: they describe the learner who caused the event.
 */
export function replayQueuedEvent(record: QueuedAnalyticsEvent): AppThunk {
  return reportingErrors((dispatch, getState) => {
    const isOfAnother = !!record.uid && record.uid !== learnerId(getState());
    const isReachable = uiSelectors.selectIsInternetReachable(getState()) === true;
    const {userProperties: _, ...withoutProperties} = record;
    dispatch(sendOrQueue(isOfAnother && isReachable ? withoutProperties : record));
  });
}

/** `logEvent` for code that holds no dispatch function. */
export function logEventThroughStore<Name extends EventName>(
  eventName: Name,
  ...parameter: EventArguments<Name>
): void {
  store.dispatch(logEvent(eventName, ...parameter));
}

/** Sends user properties at once, also without internet: the services keep what they cannot send. */
export const updateUserProperties = reportingErrors(
  (properties: AnalyticsValues | null | undefined) => {
    leaveUserPropertiesBreadcrumb(properties);
    if (!properties) return;
    const isOneSignalInitialized = uiSelectors.selectIsOneSignalInitialized(store.getState());
    instanceAnalytics.prepareUser(properties, isOneSignalInitialized);
  },
);

export function logScreenViewEvent(screen_name: string): AppThunk {
  return logEvent(AnalyticsEventName.SCREEN_VIEW, {screen_name});
}

export function logClickXCultureNote(
  unit_id: string | number,
  note_number: string | number,
): AppThunk {
  return logEvent(AnalyticsEventName.CLICK_X_CULTURE_NOTE, {note_number, unit_id});
}

/** Gives every user property its first value, after a sign-up or sign-in. */
export function initializeDefaultUserProperties({syncOneSignalTags = true} = {}): AppThunk {
  return reportingErrors((_dispatch, getState) => {
    const state = getState();
    instanceAnalytics.prepareInitialUser(
      {
        ...DEFAULT_USER_PROPERTIES,
        ...selectDatedPlanLabelDefault(state),
        target_language: selectTargetLanguageData(state).lang ?? NOT_YET_SET,
        target_language_iso: isAppUniversal() ? NOT_YET_SET : getAppLanguage(),
        user_id: getAuthUserID(),
      },
      {app_id: getAppLanguage(), native_language_iso: getDeviceLocale()},
      {isInitialized: uiSelectors.selectIsOneSignalInitialized(state), syncOneSignalTags},
    );
  });
}

/** The first opening of the app, once for each installation. */
export function logOpenAppFirstEvent(): AppThunk {
  return reportingErrors((dispatch, getState) => {
    const state = getState();
    const appLanguage = getAppLanguage();
    const isUniversal = isAppUniversal();
    const target_language = selectTargetLanguageData(state).lang;
    const user_id = getAuthUserID();
    instanceAnalytics.prepareInitialUser(
      {
        ...(!target_language && {target_language: NOT_YET_SET}),
        ...(isUniversal && {target_language_iso: NOT_YET_SET}),
      },
      {},
      {
        isInitialized: uiSelectors.selectIsOneSignalInitialized(state),
        syncOneSignalTags: !state.auth.isUserLoggedIn,
      },
    );
    dispatch(
      logEvent(
        AnalyticsEventName.OPEN_APP_FIRST,
        {user_id, version: appVersion},
        {
          app_id: appLanguage,
          native_language_iso: getDeviceLocale(),
          ...(target_language && {target_language}),
          ...(!isUniversal && {target_language_iso: appLanguage}),
          user_id,
        },
      ),
    );
  });
}

const AUTHENTICATION_TYPES: Readonly<Record<string, string>> = {
  'apple.com': 'Apple',
  'facebook.com': 'Facebook',
  'google.com': 'Google',
  password: 'Email',
};

interface AuthenticatedUser {
  uid: string;
  email?: string | null;
  displayName?: string | null;
  providerData?: readonly {providerId: string}[];
  metadata?: {creationTime?: string; lastSignInTime?: string};
}

/** A sign-in, or a sign-up with the name from its form. */
export function logAuthEvent(
  user: AuthenticatedUser,
  isLogin: boolean,
  name?: string | null,
): AppThunk {
  const parameter = {
    authentication_type: AUTHENTICATION_TYPES[user.providerData?.[0]?.providerId ?? ''] ?? null,
    email: user.email,
    name: user.displayName ?? name,
    signed_in_at: user.metadata?.lastSignInTime,
    user_id: user.uid,
  };
  return logEvent(isLogin ? AnalyticsEventName.LOG_IN : AnalyticsEventName.SIGN_UP, parameter, {
    ...parameter,
    created_at: user.metadata?.creationTime,
    ...(!isLogin && {complete_lesson_today: false}),
  });
}
