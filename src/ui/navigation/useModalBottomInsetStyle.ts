import type {StyleProp, ViewStyle} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';

/** Lifts the buttons of a modal above the system's navigation bar. */
export function useModalBottomInsetStyle(style?: StyleProp<ViewStyle>): StyleProp<ViewStyle> {
  const {bottom} = useSafeAreaInsets();
  return [style, {paddingBottom: bottom}];
}
