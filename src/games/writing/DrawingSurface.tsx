import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import {Path, Svg} from 'react-native-svg';
import {claimTouches} from '@/platform/device/claimTouches';
import type {Point} from './strokes';

/** Collects points between two displays, as a fast finger leaves several. */
function createLine() {
  let points: Point[] = [];
  return {
    add({x, y}: Point) {
      points.push({x, y});
    },
    /** The start stands twice, which makes a dot of a mere touch. */
    toPath: () => `M${[points[0], ...points].map(point => `${point?.x} ${point?.y}`).join(' L')}`,
    take() {
      const drawn = points;
      points = [];
      return drawn;
    },
  };
}

/** Takes a finger's line, shows it while it grows, and hands it over when the finger is lifted. */
export function DrawingSurface({
  color,
  onLine,
}: {
  color: string;
  onLine: (points: Point[]) => void;
}) {
  const [line] = useState(createLine);
  const [ink, setInk] = useState('');

  const draw = (point: Point) => {
    line.add(point);
    setInk(line.toPath());
  };
  const pan = Gesture.Pan()
    .runOnJS(true)
    .minDistance(0)
    .maxPointers(1)
    .onBegin(draw)
    .onUpdate(draw)
    .onFinalize(() => {
      const drawn = line.take();
      setInk('');
      if (drawn.length) onLine(drawn);
    });

  return (
    <GestureDetector gesture={pan}>
      <View ref={claimTouches} testID="WritingCanvas.Surface" style={StyleSheet.absoluteFill}>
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
