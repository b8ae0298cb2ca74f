import {CommonActions, type NavigationState} from '@react-navigation/native';
import {navigationRef} from '@/navigation/navigationRef';
import type {HomeRoutes} from '@/navigation/routeParams';

/** Where the picker is opened from, and the picker itself. */
const LASTING: ReadonlySet<string> = new Set<keyof HomeRoutes>([
  'home',
  'profile-root',
  'settings-root',
  'course',
]);

/** Closes what a link may have left below the picker: lessons and reviews of the course that was left. */
export function closeOldCourse(): void {
  if (!navigationRef.isReady()) return;
  navigationRef.dispatch((state: NavigationState) => {
    const routes = state.routes.filter(({name}) => LASTING.has(name));
    return CommonActions.reset({...state, routes, index: routes.length - 1});
  });
}
