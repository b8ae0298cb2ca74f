import {useRef, useState} from 'react';
import {View} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';
import {useTheme} from '@/ui/theme/theme';
import {VUText} from '@/ui/typography/VUText';

export const WHEEL_ROW_HEIGHT = 40;
/** Rows beyond the edges, so that a turning wheel finds them drawn. */
const SPARE_ROWS = 5;
/** How far a thrown wheel turns on, in seconds of its speed. */
const MOMENTUM_S = 0.2;
const RESTING_MS = 60;

type WheelProps = {
  values: readonly string[];
  /** Where it stands at first; then it keeps its place itself. */
  initialIndex: number;
  onChange: (index: number) => void;
  /** An odd number. */
  visibleRows: number;
  accessibilityLabel: string;
  testID?: string;
};

/**
 * A column of values to turn, throw or tap. One with more values than rows has no end: after the
 * last value comes the first again. Rows are counted on and on, in both directions.
 */
export function Wheel({
  values,
  initialIndex,
  onChange,
  visibleRows,
  accessibilityLabel,
  testID,
}: WheelProps) {
  const {common} = useTheme().colors;
  const reach = (visibleRows - 1) / 2;
  const isEndless = values.length > visibleRows;
  const valueAt = (row: number) => ((row % values.length) + values.length) % values.length;

  const [chosenRow, setChosenRow] = useState(initialIndex);
  const [drawnRow, setDrawnRow] = useState(initialIndex);
  const turned = useSharedValue(initialIndex);
  const turnedAtStart = useSharedValue(initialIndex);
  const movedAt = useSharedValue(0);
  const strip = useAnimatedStyle(() => ({
    transform: [{translateY: (reach - turned.get()) * WHEEL_ROW_HEIGHT}],
  }));
  useAnimatedReaction(
    () => Math.round(turned.get() / SPARE_ROWS) * SPARE_ROWS,
    row => scheduleOnRN(setDrawnRow, row),
  );

  const turnTo = (place: number) => {
    const row = isEndless
      ? Math.round(place)
      : Math.min(values.length - 1, Math.max(0, Math.round(place)));
    const duration = Math.min(600, 150 + 40 * Math.abs(row - turned.get()));
    turned.set(withTiming(row, {duration, easing: Easing.out(Easing.cubic)}));
    setChosenRow(row);
    if (row !== chosenRow) onChange(valueAt(row));
  };

  // It takes hold before a sheet around it would follow the finger.
  const pan = Gesture.Pan()
    .activeOffsetY([-4, 4])
    .onStart(() => {
      cancelAnimation(turned);
      turnedAtStart.set(turned.get());
    })
    .onUpdate(({translationY}) => {
      movedAt.set(Date.now());
      turned.set(turnedAtStart.get() - translationY / WHEEL_ROW_HEIGHT);
    })
    .onEnd(({velocityY}) => {
      // Browsers report the last speed also of a finger that has come to rest.
      const momentum = Date.now() - movedAt.get() < RESTING_MS ? velocityY * MOMENTUM_S : 0;
      scheduleOnRN(turnTo, turned.get() - momentum / WHEEL_ROW_HEIGHT);
    });
  const tap = Gesture.Tap().onEnd(({y}) => {
    scheduleOnRN(turnTo, turned.get() + Math.floor(y / WHEEL_ROW_HEIGHT) - reach);
  });

  const rows = Array.from(
    {length: visibleRows + 2 * SPARE_ROWS},
    (_, place) => drawnRow - reach - SPARE_ROWS + place,
  ).filter(row => isEndless || row === valueAt(row));
  const step = (by: number) => turnTo(chosenRow + by);
  const scrolled = useRef(0);
  const keysAndMouse = {
    tabIndex: 0,
    onKeyDown({nativeEvent: {key}}: {nativeEvent: {key: string}}) {
      if (key === 'ArrowDown') step(1);
      if (key === 'ArrowUp') step(-1);
    },
    onWheel({nativeEvent: {deltaY}}: {nativeEvent: {deltaY: number}}) {
      scrolled.current += deltaY / WHEEL_ROW_HEIGHT;
      const rows = Math.trunc(scrolled.current);
      scrolled.current -= rows;
      if (rows !== 0) step(Math.sign(rows));
    },
  } as const;
  return (
    <GestureDetector gesture={Gesture.Exclusive(pan, tap)}>
      <View
        accessible
        accessibilityRole="adjustable"
        accessibilityLabel={accessibilityLabel}
        aria-valuenow={valueAt(chosenRow)}
        aria-valuetext={values[valueAt(chosenRow)]}
        accessibilityActions={[{name: 'increment'}, {name: 'decrement'}]}
        onAccessibilityAction={({nativeEvent}) =>
          step(nativeEvent.actionName === 'increment' ? 1 : -1)
        }
        {...keysAndMouse}
        testID={testID}
        style={{height: visibleRows * WHEEL_ROW_HEIGHT, minWidth: 72, overflow: 'hidden'}}
      >
        <Animated.View style={strip}>
          {rows.map(row => (
            <View
              key={row}
              style={{
                position: 'absolute',
                top: row * WHEEL_ROW_HEIGHT,
                width: '100%',
                height: WHEEL_ROW_HEIGHT,
                alignItems: 'center',
                justifyContent: 'center',
              }}
            >
              <VUText variant="label.xl" color={common[700]}>
                {values[valueAt(row)]}
              </VUText>
            </View>
          ))}
        </Animated.View>
      </View>
    </GestureDetector>
  );
}
