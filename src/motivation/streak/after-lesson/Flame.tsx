import {useId} from 'react';
import Svg, {LinearGradient, Path, Stop} from 'react-native-svg';

const OUTER =
  'M66 4c4 24 40 38 40 76 0 25-19 44-42 44S22 105 22 80c0-20 11-30 15-48 8 5 12 12 13 20C60 40 67 24 66 4Z';
const INNER =
  'M66 52c3 13 22 21 22 43 0 15-11 25-24 25s-24-10-24-25c0-12 7-18 10-28 4 3 7 7 8 11 5-7 8-16 8-26Z';

/** The flame of the streak, sharp at any size. */
export function Flame({size}: {size: number}) {
  // In the browser, all drawings of a page share their names.
  const id = useId();
  return (
    <Svg width={size} height={size} viewBox="0 0 128 128" aria-hidden>
      <LinearGradient id={`${id}outer`} x1="0.3" y1="0" x2="0.6" y2="1">
        <Stop offset="0" stopColor="#F8312F" />
        <Stop offset="0.55" stopColor="#FF7A1A" />
        <Stop offset="1" stopColor="#FF9900" />
      </LinearGradient>
      <LinearGradient id={`${id}inner`} x1="0.5" y1="0" x2="0.5" y2="1">
        <Stop offset="0" stopColor="#FF9A2E" />
        <Stop offset="1" stopColor="#FFB800" />
      </LinearGradient>
      <Path d={OUTER} fill={`url(#${id}outer)`} />
      <Path d={INNER} fill={`url(#${id}inner)`} />
    </Svg>
  );
}
