import type {NavigationAction, NavigationState, Router} from '@react-navigation/native';

/**
 * A stack that takes the place of another inherits its history, as far as it has the same screens.
 * Signing out during a lesson would leave that lesson, with no first screen below it.
 */
export const startAfresh = <State extends NavigationState, Action extends NavigationAction>(
  router: Router<State, Action>,
): Partial<Router<State, Action>> => ({
  getStateForRouteNamesChange: (_inherited, screens) => router.getInitialState(screens),
});
