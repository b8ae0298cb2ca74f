import {type SharedValue, useSharedValue, withSequence, withTiming} from 'react-native-reanimated';

const MOVE = {duration: 70};
const OFFSETS = [-6, 6, -6, 6, 0];

/** What was wrong shakes its head: add `shakeX` to where it stands. */
export function useShake(): {shakeX: SharedValue<number>; shake: () => void} {
  const shakeX = useSharedValue(0);
  return {
    shakeX,
    shake: () => shakeX.set(withSequence(...OFFSETS.map(offset => withTiming(offset, MOVE)))),
  };
}
