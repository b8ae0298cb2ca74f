import {StackActions} from '@react-navigation/native';
import {SIGN_UP} from '@/account/constants';
import {navigationRef} from '@/navigation/navigationRef';
import {StackScreen} from '@/navigation/routeNames';
import {savedUserAuthentication} from '@/store/learnerActions';
import type {AppThunk} from '@/store/rootReducer';
import {getIsAppInChina} from '@/store/slices/localSettings';

const HOME_AFTER_MS = 500;

/** Leads on from the tutorial: to the sign-up, or in China, which has no accounts, into the app. */
export const leaveTutorial = (): AppThunk => (dispatch, getState) => {
  if (!getIsAppInChina(getState())) {
    const signUp = StackActions.replace(StackScreen.LOGIN_SIGN_UP_SCREEN, {mode: SIGN_UP});
    navigationRef.dispatch(signUp);
    return;
  }
  // This changes the screens that exist. The lesson is on both sides and would stay without home.
  dispatch(savedUserAuthentication());
  const goHome = () => navigationRef.dispatch(StackActions.replace(StackScreen.HOME_SCREEN));
  setTimeout(goHome, HOME_AFTER_MS);
};
