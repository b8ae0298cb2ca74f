import {useEffect, useState} from 'react';
import {StyleSheet} from 'react-native';
import Animated, {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';
import {useTheme} from '../theme/theme';

const FADE = {duration: 150};

/** Dims its screen below a sheet, more than the sheet's own veil does, with all that lies over that screen. */
export function BackdropView({
  modalVisible,
  darkness = 0.3,
}: {
  modalVisible: boolean;
  darkness?: number;
}) {
  const {common} = useTheme().colors;
  const [isDrawn, setDrawn] = useState(modalVisible);
  if (modalVisible && !isDrawn) setDrawn(true);
  const opacity = useSharedValue(0);
  useEffect(() => {
    opacity.set(
      withTiming(modalVisible ? darkness : 0, FADE, isFinished => {
        if (isFinished && !modalVisible) scheduleOnRN(setDrawn, false);
      }),
    );
  }, [modalVisible, darkness, opacity]);
  const fade = useAnimatedStyle(() => ({opacity: opacity.get()}));
  return isDrawn ? (
    <Animated.View
      testID="BackdropView"
      pointerEvents="none"
      style={[StyleSheet.absoluteFill, {zIndex: 12, backgroundColor: common[900]}, fade]}
    />
  ) : null;
}
