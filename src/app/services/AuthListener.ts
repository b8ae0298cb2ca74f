import type {User} from 'firebase/auth';
import {useEffect, useEffectEvent, useRef} from 'react';
import {
  leaveAuthAnonymousLogoutTriggered,
  leaveAuthUserSignedOut,
} from '@/account/auth/breadcrumbs';
import {wasLastSeenInChina} from '@/account/auth/chinaCheck';
import {startLogout} from '@/account/auth/logout';
import {setRestrictedContents} from '@/account/restrictedContents';
import {BugTracker} from '@/backend/errors/bugTracker';
import {getDatabaseService} from '@/backend/firebase/facade';
import {isAppInTestingStage} from '@/backend/releaseStage';
import {cleanupSdk, initializeSdk} from '@/backend/sdk/lifecycle';
import {syncAppsFlyerDataToDatabase} from '@/config/attribution/attributionRecord';
import {loadWhileWanted} from '@/lib/loadWhileWanted';
import {isIOS} from '@/platform/platformConstant';
import {isInternationalUniversalApp} from '@/store/edition';
import {useAppDispatch, useAppSelector, useAppStore} from '@/store/hooks';
import {anonymousUserSuccess, logoutUserSuccess} from '@/store/learnerActions';
import {selectCurrentUserID, selectIsUserLoggedIn, selectLanguageState} from '@/store/slices/auth';
import {offlineContentSelectors} from '@/store/slices/offlineContent';
import {uiSelectors} from '@/store/slices/ui';
import {recordWhatWasLeft} from './recordWhatWasLeft';

/** Keeps the store's login and the learner's database client in step with the sign-in service. */
export function AuthListener() {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const isInternetReachable = useAppSelector(uiSelectors.selectIsInternetReachable);

  const onUser = useEffectEvent((user: User) => {
    initializeSdk(user.uid)
      .then(() => dispatch(recordWhatWasLeft()))
      .catch(BugTracker.notify);
    if (isInternationalUniversalApp()) void syncAppsFlyerDataToDatabase(user.uid);
  });

  const onAnonymousUser = useEffectEvent((user: User) => {
    const state = store.getState();
    if (selectIsUserLoggedIn(state)) {
      leaveAuthAnonymousLogoutTriggered(selectLanguageState(state));
      void dispatch(startLogout());
    } else if (isIOS && !isAppInTestingStage()) {
      dispatch(anonymousUserSuccess(toAnonymousUser(user)));
    }
  });

  const onNoUser = useEffectEvent(() => {
    const state = store.getState();
    // Learners in China sign in elsewhere. One failed check must not log them out.
    if (wasLastSeenInChina() && selectIsUserLoggedIn(state) && !selectCurrentUserID(state)) return;
    leaveAuthUserSignedOut(selectLanguageState(state));
    // Deleted on another device, or with a new password: the next person must not inherit the streak.
    if (selectIsUserLoggedIn(state) && selectCurrentUserID(state)) void dispatch(startLogout());
    dispatch(logoutUserSuccess());
    cleanupSdk();
  });

  const latestSave = useRef(0);
  // A new subscription reports the user again, so the sign-in is saved at every return of the internet.
  useEffect(() => {
    let isAuthenticationSaved = false;
    return getDatabaseService.auth.onAuthStateChanged(user => {
      if (user && !user.isAnonymous) {
        onUser(user);
        if (isInternetReachable && !isAuthenticationSaved) {
          isAuthenticationSaved = true;
          const turn = ++latestSave.current;
          // Without it the learner would stay under the spinner, also one who has signed out meanwhile.
          loadWhileWanted(
            () => import('@/account/auth/saveUserAuthentication'),
            () => turn === latestSave.current,
          )
            .then(code => code && dispatch(code.saveUserAuthentication(user)))
            .catch(BugTracker.notify);
        }
        return;
      }
      isAuthenticationSaved = false;
      if (user) onAnonymousUser(user);
      else onNoUser();
    });
  }, [isInternetReachable, dispatch]);

  useRestrictedContents();
  return null;
}

function toAnonymousUser({uid, displayName, email, photoURL, isAnonymous}: User) {
  return {
    uid,
    displayName: displayName ?? undefined,
    email: email ?? undefined,
    photoURL: photoURL ?? undefined,
    isAnonymous,
  };
}

/** Loads what the learner's organisation withholds; a change of course empties the lists. */
function useRestrictedContents(): void {
  const dispatch = useAppDispatch();
  const uid = useAppSelector(selectCurrentUserID);
  const isUserLoggedIn = useAppSelector(selectIsUserLoggedIn);
  const filledLists = useAppSelector(
    state =>
      [
        offlineContentSelectors.selectRestrictedUnits(state),
        state.chatbot.restrictedChatbotUnits,
      ].filter(list => list?.length).length,
  );
  const last = useRef({learner: '', filledLists: 0});

  useEffect(() => {
    const learner = isUserLoggedIn ? uid : '';
    const isDue = learner !== last.current.learner || filledLists < last.current.filledLists;
    last.current = {learner, filledLists};
    if (learner && isDue && filledLists < 2) void dispatch(setRestrictedContents(learner));
  }, [uid, isUserLoggedIn, filledLists, dispatch]);
}
