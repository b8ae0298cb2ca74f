import {type ImageSourcePropType, StyleSheet, View} from 'react-native';
import Svg, {Circle} from 'react-native-svg';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon} from '@/ui/theme/tokens';

const SIZE = 64;
const RING = 5;
const RADIUS = (SIZE - RING) / 2;
const LENGTH = 2 * Math.PI * RADIUS;

/** A level's picture in a ring that fills with its lessons. */
export function ProgressCircleSmall({
  iconLessonLevel,
  percentOfProgress,
  isDisabled = false,
}: {
  iconLessonLevel?: ImageSourcePropType;
  percentOfProgress: number;
  isDisabled?: boolean;
}) {
  const {neutralsLight, surface} = useTheme().colors;
  const isGrey = isDisabled && percentOfProgress > 0;
  const circle = {cx: SIZE / 2, cy: SIZE / 2, r: RADIUS, strokeWidth: RING, fill: 'none'};
  return (
    <View style={{width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center'}}>
      <Svg width={SIZE} height={SIZE} style={[StyleSheet.absoluteFill]} aria-hidden>
        <Circle {...circle} stroke={isGrey ? neutralsLight[200] : surface.secondary.bg.high} />
        {percentOfProgress > 0 ? (
          <Circle
            {...circle}
            stroke={isGrey ? neutralsLight[400] : surface.primary.onsurface.progress}
            strokeLinecap="round"
            strokeDasharray={[(LENGTH * percentOfProgress) / 100, LENGTH]}
            transform={`rotate(-90 ${SIZE / 2} ${SIZE / 2})`}
          />
        ) : null}
      </Svg>
      {iconLessonLevel ? (
        <ImageBase
          key={String(isDisabled)}
          source={iconLessonLevel}
          alt="fluency level icon"
          style={{width: icon.xxl, height: icon.xxl}}
        />
      ) : null}
    </View>
  );
}
