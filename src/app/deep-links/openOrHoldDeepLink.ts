import {useSyncExternalStore} from 'react';
import {navigationRef} from '@/navigation/navigationRef';
import {StackScreen} from '@/navigation/routeNames';
import type {AppDispatch, RootState} from '@/store/rootReducer';
import {selectCurrentCurriculumUnitIds} from '@/store/selectors/curriculum';
import {selectIsUserLoggedIn} from '@/store/slices/auth';
import {selectLanguageCourses} from '@/store/slices/global';
import {selectIsTargetLanguageExists} from '@/store/slices/localSettings';
import {type DeepLinkPayload, uiActions} from '@/store/slices/ui';
import {store} from '@/store/store';
import type {DeepLinkNavigationService} from './deepLinkNavigationService';

/** A link leads into the course, so the learner, the course and its units have to be known. */
export const isHomeReadyForDeepLink = (state: RootState): boolean =>
  selectIsUserLoggedIn(state) &&
  selectIsTargetLanguageExists(state) &&
  Object.keys(selectLanguageCourses(state)).length > 0 &&
  selectCurrentCurriculumUnitIds(state).length > 0;

/** Its code may still be on its way when the learner has just signed in, and so may its first picture. */
const isHomeShown = (): boolean =>
  navigationRef.isReady() &&
  navigationRef.getRootState()?.routeNames.includes(StackScreen.HOME_SCREEN) === true;

export const useIsHomeShown = (): boolean =>
  useSyncExternalStore(subscribeToNavigation, isHomeShown);

function subscribeToNavigation(onChange: () => void): () => void {
  const stopReady = navigationRef.addListener('ready', onChange);
  const stopStates = navigationRef.addListener('state', onChange);
  return () => {
    stopReady();
    stopStates();
  };
}

/** Opens a link at once or, while the app is still on its way home, keeps it for `PendingDeepLinkTurn`. */
export function openOrHoldDeepLink(
  payload: DeepLinkPayload,
  dispatch: AppDispatch,
  service: DeepLinkNavigationService,
): 'opened' | 'failed' | 'held' {
  if (isHomeReadyForDeepLink(store.getState()) && isHomeShown()) {
    return service.processDeepLink(payload) ? 'opened' : 'failed';
  }
  service.logHeldDeepLink(payload);
  dispatch(uiActions.setPendingDeepLink(payload));
  return 'held';
}
