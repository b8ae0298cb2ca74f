import {type SharedValue, useAnimatedStyle} from 'react-native-reanimated';

/** Moves a part of the result by its distance from its place. */
export const useDrop = (distance: SharedValue<number>) =>
  useAnimatedStyle(() => ({transform: [{translateY: distance.get()}]}));
