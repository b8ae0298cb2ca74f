import {useId} from 'react';
import {StyleSheet, View} from 'react-native';
import Svg, {LinearGradient, Rect, Stop} from 'react-native-svg';
import {STORY_BLUE, STORY_BLUE_TOP} from './slideTexts';

/** The ground of the summary and of every shared picture. */
export function NightSky() {
  const id = useId();
  return (
    <View style={StyleSheet.absoluteFill}>
      <Svg width="100%" height="100%">
        <LinearGradient id={id} x1={0} y1={0} x2={0} y2={1}>
          <Stop offset={0} stopColor={STORY_BLUE_TOP} />
          <Stop offset={1} stopColor={STORY_BLUE} />
        </LinearGradient>
        <Rect width="100%" height="100%" fill={`url(#${id})`} />
      </Svg>
    </View>
  );
}
