import {useReducedMotion} from 'react-native-reanimated';

/**
 * How an animated view moves to its new place (its `layout`). Nothing where Reanimated reduces motion, for
 * there it would leave a phone's view where it was (software-mansion/react-native-reanimated#10395).
 */
export function useLayoutMotion<Motion>(motion: Motion): Motion | undefined {
  return useReducedMotion() ? undefined : motion;
}
