import type {ReactNode} from 'react';
import {View} from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

const UNMEASURED_HEIGHT = 40;

type AccordionItemProps = {
  isExpanded: SharedValue<boolean>;
  /** Another key measures the content anew. */
  viewKey: string;
  /** Milliseconds. */
  duration?: number;
  children: ReactNode;
};

/** Content that opens and closes without drawing its owner again. */
export function AccordionItem({isExpanded, viewKey, duration = 90, children}: AccordionItemProps) {
  const height = useSharedValue(UNMEASURED_HEIGHT);
  const style = useAnimatedStyle(() => ({
    height: withTiming(isExpanded.get() ? height.get() : 0, {duration}),
  }));
  return (
    <Animated.View key={viewKey} style={[{width: '100%', overflow: 'hidden'}, style]}>
      <View
        onLayout={({nativeEvent}) => height.set(nativeEvent.layout.height)}
        style={{position: 'absolute', width: '100%'}}
      >
        {children}
      </View>
    </Animated.View>
  );
}
