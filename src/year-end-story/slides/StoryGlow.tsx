import {useId} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import Svg, {Path, RadialGradient, Stop} from 'react-native-svg';

export const GLOW_WIDTH = 576;
export const GLOW_HEIGHT = 274;
const HALF_ELLIPSE = 'M8 0A280 260 0 0 0 568 0Z';

/** Blue light that falls in from the top edge. */
export function StoryGlow({style, testID}: {style?: StyleProp<ViewStyle>; testID?: string}) {
  const id = useId();
  return (
    <View testID={testID} style={style}>
      <Svg width={GLOW_WIDTH} height={GLOW_HEIGHT} viewBox={`0 0 ${GLOW_WIDTH} ${GLOW_HEIGHT}`}>
        <RadialGradient
          id={id}
          gradientUnits="userSpaceOnUse"
          cx={0}
          cy={0}
          r={1}
          gradientTransform="translate(290.249 -197.685) scale(390.805 514.28)"
        >
          <Stop offset={0} stopColor="#1AA9FF" stopOpacity={1} />
          <Stop offset={0.774038} stopColor="#1AA9FF" stopOpacity={0} />
        </RadialGradient>
        <Path d={HALF_ELLIPSE} fill={`url(#${id})`} opacity={0.7} />
        <Path d={HALF_ELLIPSE} fill={`url(#${id})`} />
      </Svg>
    </View>
  );
}
