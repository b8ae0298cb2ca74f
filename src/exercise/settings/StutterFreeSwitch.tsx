import {useEffect, useRef, useState} from 'react';
import {Switch, type SwitchProps} from 'react-native';
import Animated, {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated';

type StutterFreeSwitchProps = SwitchProps & {
  value: boolean;
  onValueChange: (value: boolean) => void;
  debounceMs?: number;
};

const DIM_MS = 200;

/** A switch for slow owners: it moves at once and reports only where it came to rest. */
export function StutterFreeSwitch({
  value,
  onValueChange,
  debounceMs = 50,
  style,
  ...rest
}: StutterFreeSwitchProps) {
  const [{shown, received}, setState] = useState({shown: value, received: value});
  const report = useRef<ReturnType<typeof setTimeout> | undefined>(undefined);
  const opacity = useSharedValue(1);
  const dim = useAnimatedStyle(() => ({opacity: opacity.get()}));
  if (value !== received) setState({shown: value, received: value});

  // biome-ignore lint/correctness/useExhaustiveDependencies: it dims whenever it moves
  useEffect(() => {
    opacity.set(0.8);
    opacity.set(withTiming(1, {duration: DIM_MS}));
  }, [shown, opacity]);
  useEffect(() => () => clearTimeout(report.current), []);

  return (
    <Animated.View style={[style, dim]}>
      <Switch
        {...rest}
        value={shown}
        onValueChange={next => {
          clearTimeout(report.current);
          setState(latest => ({...latest, shown: next}));
          report.current = setTimeout(() => onValueChange(next), debounceMs);
        }}
      />
    </Animated.View>
  );
}
