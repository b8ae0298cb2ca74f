import {CommonActions, type NavigationState} from '@react-navigation/native';
import {navigationRef} from '@/navigation/navigationRef';
import type {HomeRoutes} from '@/navigation/routeParams';
import type {AppDispatch, AppThunk} from '@/store/rootReducer';

/** Where the picker is opened from, and the picker itself. */
const LASTING: ReadonlySet<string> = new Set<keyof HomeRoutes>([
  'home',
  'profile-root',
  'settings-root',
  'course',
]);

/** Closes what a link may have left below the picker: lessons and reviews of the course that was left. */
function closeOldCourse(): void {
  if (!navigationRef.isReady()) return;
  navigationRef.dispatch((state: NavigationState) => {
    const routes = state.routes.filter(({name}) => LASTING.has(name));
    return CommonActions.reset({...state, routes, index: routes.length - 1});
  });
}

/**
 * Before the learner's languages change. A link may have opened the picker over a result, and what that
 * says as earned counts in its course: then this takes until it is recorded.
 */
export const finishOldCourse = (): AppThunk<Promise<void> | undefined> => (dispatch, getState) => {
  closeOldCourse();
  const isResultOpen = getState().offlineMode.unrecordedResults.length > 0;
  return isResultOpen ? recordResults(dispatch) : undefined;
};

async function recordResults(dispatch: AppDispatch) {
  const {recordOpenResults} = await import('@/result/recording/unrecordedResult');
  await dispatch(recordOpenResults());
}
