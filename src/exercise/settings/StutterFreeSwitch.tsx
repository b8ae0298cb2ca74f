import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {Animated, Switch, type SwitchProps} from 'react-native';

type StutterFreeSwitchProps = SwitchProps & {
  value: boolean;
  onValueChange: (value: boolean) => void;
  debounceMs?: number;
  useNativeDriver?: boolean;
};

const DIM = {opacity: 0.8, duration: 200};

/** A switch for slow owners: it moves at once and reports only where it came to rest. */
export function StutterFreeSwitch({
  value,
  onValueChange,
  debounceMs = 50,
  useNativeDriver = true,
  style,
  ...rest
}: StutterFreeSwitchProps) {
  const [shown, setShown] = useState(value);
  const [opacity] = useState(() => new Animated.Value(1));
  const received = useRef(value);
  const report = useRef<ReturnType<typeof setTimeout>>(undefined);

  function show(next: boolean) {
    setShown(next);
    opacity.setValue(DIM.opacity);
    Animated.timing(opacity, {toValue: 1, duration: DIM.duration, useNativeDriver}).start();
  }

  const receive = useEffectEvent((next: boolean) => {
    if (next !== received.current) show(next);
    received.current = next;
  });
  useEffect(() => receive(value), [value]);
  useEffect(() => () => clearTimeout(report.current), []);

  return (
    <Animated.View style={[style, {opacity}]}>
      <Switch
        {...rest}
        value={shown}
        onValueChange={next => {
          clearTimeout(report.current);
          show(next);
          report.current = setTimeout(() => onValueChange(next), debounceMs);
        }}
      />
    </Animated.View>
  );
}
