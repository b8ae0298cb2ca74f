import Animated, {interpolate, type SharedValue, useAnimatedStyle} from 'react-native-reanimated';
import Svg, {Circle, Path} from 'react-native-svg';

const COLORS = ['#FFB800', '#FF7A1A', '#F25FA0', '#4DB8FF', '#8B6CF0'];
const STAR = 'M0-7 1.8-1.8 7 0 1.8 1.8 0 7-1.8 1.8-7 0-1.8-1.8Z';

/** Stars and dots in turn, on two circles, so that they seem thrown rather than placed. */
const SPARKS = Array.from({length: 16}, (_, index) => {
  const angle = ((index + 0.5) * Math.PI) / 8 + (index % 3) * 0.05;
  const distance = index % 2 ? 90 : 74 + (index % 4) * 2;
  return {
    x: 100 + distance * Math.cos(angle),
    y: 100 + distance * Math.sin(angle),
    color: COLORS[index % COLORS.length],
    isStar: index % 2 === 0,
  };
});

type SparksProps = {
  size: number;
  /** The run of the animation that they belong to, and the part of it in which they fly. */
  run: SharedValue<number>;
  from: number;
  to: number;
};

/** Sparks that fly apart behind something worth a celebration, and stay. */
export function Sparks({size, run, from, to}: SparksProps) {
  const style = useAnimatedStyle(() => ({
    opacity: interpolate(run.get(), [from, from + (to - from) / 4], [0, 1], 'clamp'),
    transform: [
      {
        scale: interpolate(
          run.get(),
          [from, from + (to - from) * 0.6, to],
          [0.35, 1.08, 1],
          'clamp',
        ),
      },
      {rotate: `${interpolate(run.get(), [from, to], [-24, 0], 'clamp')}deg`},
    ],
  }));
  return (
    <Animated.View style={[{position: 'absolute', width: size, height: size}, style]}>
      <Svg width={size} height={size} viewBox="0 0 200 200" aria-hidden>
        {SPARKS.map(({x, y, color, isStar}) =>
          isStar ? (
            <Path key={x} d={STAR} fill={color} transform={`translate(${x} ${y})`} />
          ) : (
            <Circle key={x} cx={x} cy={y} r={2.6} fill={color} />
          ),
        )}
      </Svg>
    </Animated.View>
  );
}
