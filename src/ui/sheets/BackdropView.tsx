import {useEffect, useState} from 'react';
import {StyleSheet} from 'react-native';
import Animated, {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';
import {useTheme} from '../theme/theme';

const FADE = {duration: 150};
const DIMMED = 0.3;

/** Dims its screen below a sheet whose own veil is faint. */
export function BackdropView({modalVisible}: {modalVisible: boolean}) {
  const {common} = useTheme().colors;
  const [isDrawn, setDrawn] = useState(modalVisible);
  if (modalVisible && !isDrawn) setDrawn(true);
  const opacity = useSharedValue(0);
  useEffect(() => {
    opacity.set(
      withTiming(modalVisible ? DIMMED : 0, FADE, isFinished => {
        if (isFinished && !modalVisible) scheduleOnRN(setDrawn, false);
      }),
    );
  }, [modalVisible, opacity]);
  const fade = useAnimatedStyle(() => ({opacity: opacity.get()}));
  return isDrawn ? (
    <Animated.View
      pointerEvents="none"
      style={[StyleSheet.absoluteFill, {zIndex: 1, backgroundColor: common[900]}, fade]}
    />
  ) : null;
}
