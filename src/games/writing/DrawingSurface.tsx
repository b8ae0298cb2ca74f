import {useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import {Path, Svg} from 'react-native-svg';
import type {Point} from './strokes';

/** Takes a finger's line, shows it while it grows, and hands it over when the finger is lifted. */
export function DrawingSurface({
  color,
  onLine,
}: {
  color: string;
  onLine: (points: Point[]) => void;
}) {
  const line = useRef<Point[]>([]);
  const [ink, setInk] = useState('');

  const draw = ({x, y}: Point) => {
    line.current.push({x, y});
    const [start, ...rest] = line.current.map(point => `${point.x} ${point.y}`);
    // A line to its own start makes a dot of a mere touch.
    setInk(`M${start} L${[start, ...rest].join(' ')}`);
  };
  const pan = Gesture.Pan()
    .runOnJS(true)
    .minDistance(0)
    .maxPointers(1)
    .onBegin(draw)
    .onUpdate(draw)
    .onFinalize(() => {
      const drawn = line.current;
      line.current = [];
      setInk('');
      if (drawn.length) onLine(drawn);
    });

  return (
    <GestureDetector gesture={pan}>
      <View testID="WritingCanvas.Surface" style={StyleSheet.absoluteFill}>
        <Svg width="100%" height="100%" pointerEvents="none">
          {ink ? (
            <Path
              d={ink}
              fill="none"
              stroke={color}
              strokeWidth={12}
              strokeLinecap="round"
              strokeLinejoin="round"
            />
          ) : null}
        </Svg>
      </View>
    </GestureDetector>
  );
}
