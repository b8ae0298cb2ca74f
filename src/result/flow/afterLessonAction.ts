import {type NavigationProp, type ParamListBase, StackActions} from '@react-navigation/native';
import {SIGN_UP} from '@/account/constants';
import {StackScreen} from '@/navigation/routeNames';
import {savedUserAuthentication} from '@/store/learnerActions';
import type {AppDispatch} from '@/store/rootReducer';

/** Lets the pressed button be seen before the screen goes. */
const RETURN_MS = 500;

export type AfterLessonSituation = {
  isModeTrial: boolean;
  isAppInChina: boolean;
  isUnitOneLessonOneCompleted: boolean;
  isShowRating: boolean;
  isOrluneEligible: boolean;
};

export type AfterLessonAction =
  | {kind: 'trialChina'}
  | {kind: 'trialSignup'}
  | {kind: 'modals'; showRating: boolean; showOrlune: boolean; navigateBackDelayed: boolean};

const modals = (shown: Partial<AfterLessonAction>): AfterLessonAction => ({
  kind: 'modals',
  showRating: false,
  showOrlune: false,
  navigateBackDelayed: false,
  ...shown,
});

/** Where the learner goes from the result. At most one thing comes in between. */
export function planAfterLessonAction({
  isModeTrial,
  isAppInChina,
  isUnitOneLessonOneCompleted,
  isShowRating,
  isOrluneEligible,
}: AfterLessonSituation): AfterLessonAction {
  if (isModeTrial) return {kind: isAppInChina ? 'trialChina' : 'trialSignup'};
  if (isShowRating && !isUnitOneLessonOneCompleted) return modals({showRating: true});
  return modals(isOrluneEligible ? {showOrlune: true} : {navigateBackDelayed: true});
}

export type AfterLessonTools = {
  dispatch: AppDispatch;
  navigation: Pick<NavigationProp<ParamListBase>, 'dispatch'>;
  navigateUser: () => void;
  setRatingVisible: (isVisible: boolean) => void;
  setOrluneShown: (isShown: boolean) => void;
};

/** Gives the function that cancels what is still to come. */
export function runAfterLessonAction(
  action: AfterLessonAction,
  {dispatch, navigation, navigateUser, setRatingVisible, setOrluneShown}: AfterLessonTools,
): (() => void) | undefined {
  const later = (run: () => void) => {
    const timer = setTimeout(run, RETURN_MS);
    return () => clearTimeout(timer);
  };
  switch (action.kind) {
    case 'trialChina':
      dispatch(savedUserAuthentication());
      return later(() => navigation.dispatch(StackActions.replace(StackScreen.HOME_SCREEN)));
    case 'trialSignup':
      navigation.dispatch(StackActions.replace(StackScreen.LOGIN_SIGN_UP_SCREEN, {mode: SIGN_UP}));
      return;
    case 'modals':
      if (action.showRating) setRatingVisible(true);
      if (action.showOrlune) setOrluneShown(true);
      return action.navigateBackDelayed ? later(navigateUser) : undefined;
  }
}
