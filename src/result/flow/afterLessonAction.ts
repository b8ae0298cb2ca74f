/** Lets the pressed button be seen before the screen goes. */
const RETURN_MS = 500;

export type AfterLessonSituation = {
  isModeTrial: boolean;
  isAppInChina: boolean;
  isUnitOneLessonOneCompleted: boolean;
  isShowRating: boolean;
  isOrluneEligible: boolean;
};

type AfterLessonAction =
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

type AfterLessonTools = {
  leaveTutorial: () => void;
  navigateUser: () => void;
  setRatingVisible: (isVisible: boolean) => void;
  setOrluneShown: (isShown: boolean) => void;
};

/** Gives the function that cancels what is still to come. */
export function runAfterLessonAction(
  action: AfterLessonAction,
  {leaveTutorial, navigateUser, setRatingVisible, setOrluneShown}: AfterLessonTools,
): (() => void) | undefined {
  switch (action.kind) {
    case 'trialChina':
    case 'trialSignup':
      leaveTutorial();
      return;
    case 'modals': {
      if (action.showRating) setRatingVisible(true);
      if (action.showOrlune) setOrluneShown(true);
      if (!action.navigateBackDelayed) return;
      const timer = setTimeout(navigateUser, RETURN_MS);
      return () => clearTimeout(timer);
    }
  }
}
