import {StackActions} from '@react-navigation/native';
import {navigationRef} from '@/navigation/navigationRef';
import {SIGN_UP, StackScreen} from '@/navigation/routeNames';
import {savedUserAuthentication} from '@/store/learnerActions';
import type {AppThunk} from '@/store/rootReducer';
import {selectIsUserLoggedIn} from '@/store/slices/auth';
import {getIsAppInChina} from '@/store/slices/localSettings';

/** Leads on from the tutorial: to the sign-up, or in China, which has no accounts, into the app. */
export const leaveTutorial = (): AppThunk => (dispatch, getState) => {
  if (!getIsAppInChina(getState())) {
    const signUp = StackActions.replace(StackScreen.LOGIN_SIGN_UP_SCREEN, {mode: SIGN_UP});
    navigationRef.dispatch(signUp);
    return;
  }
  // Logging in brings home by itself. A link may have opened the tutorial from there.
  if (selectIsUserLoggedIn(getState())) {
    navigationRef.dispatch(StackActions.replace(StackScreen.HOME_SCREEN));
  } else {
    dispatch(savedUserAuthentication());
  }
};
