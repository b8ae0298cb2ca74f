import {type ReactNode, type Ref, useImperativeHandle, useRef, useState} from 'react';
import {
  type DimensionValue,
  KeyboardAvoidingView,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import {Gesture, GestureDetector, GestureHandlerRootView} from 'react-native-gesture-handler';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {scheduleOnRN} from 'react-native-worklets';
import {pressBack} from '@/platform/app/backButton';
import {isIOS} from '@/platform/platformConstant';
import {ignoreSecondTap} from '../buttons/doubleTap';
import {ModalBase} from './ModalBase';

export const SHEET_ANIMATION_MS = 100;
const MOVE = {duration: SHEET_ANIMATION_MS, easing: Easing.linear};
/** Dragged this far, or thrown this fast, a sheet closes. */
const CLOSING_DISTANCE = 100;
const CLOSING_SPEED = 800;

export type SheetHandle = {present(): void; dismiss(): void};

type SheetSurfaceProps = {
  ref: Ref<SheetHandle>;
  /** Without a backdrop the sheet lies over its parent, and the rest of the screen stays usable. */
  backdrop?: {color: string; opacity: number};
  onBackdropPress: () => void;
  canPanDown: boolean;
  /** Where a drag takes hold: everywhere, or on the handle alone when the content scrolls. */
  isPannedByHandle: boolean;
  handle: ReactNode;
  height?: DimensionValue;
  topInset?: number;
  style: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** 0 when the sheet rests, -1 when it has gone. */
  onChange: (index: number) => void;
  onDismiss: () => void;
  children?: ReactNode;
};

/** A sheet that comes up from the bottom edge. It knows nothing of its content. */
export function SheetSurface({
  ref,
  backdrop,
  onBackdropPress,
  canPanDown,
  isPannedByHandle,
  handle,
  height,
  topInset,
  style,
  containerStyle,
  onChange,
  onDismiss,
  children,
}: SheetSurfaceProps) {
  const insets = useSafeAreaInsets();
  const [isShown, setShown] = useState(false);
  const isClosing = useRef(false);
  const sheetHeight = useSharedValue(0);
  // Share of the sheet that is below the edge.
  const hidden = useSharedValue(1);

  const onOpened = () => onChange(0);
  const onClosed = () => {
    setShown(false);
    sheetHeight.set(0);
    onChange(-1);
    onDismiss();
  };
  const open = () => {
    hidden.set(
      withTiming(0, MOVE, isFinished => {
        if (isFinished) scheduleOnRN(onOpened);
      }),
    );
  };
  const close = () => {
    isClosing.current = true;
    hidden.set(
      withTiming(1, MOVE, isFinished => {
        if (isFinished) scheduleOnRN(onClosed);
      }),
    );
  };

  useImperativeHandle(ref, () => ({
    present() {
      setShown(true);
      // A sheet on its way out turns round; a new one starts once its height is known.
      if (isClosing.current) open();
      isClosing.current = false;
    },
    dismiss: close,
  }));

  const shade = useAnimatedStyle(() => ({
    opacity: (1 - hidden.get()) * (backdrop?.opacity ?? 0),
  }));
  const slide = useAnimatedStyle(() => ({
    opacity: sheetHeight.get() > 0 ? 1 : 0,
    transform: [{translateY: hidden.get() * sheetHeight.get()}],
  }));

  if (!isShown) return null;

  const part = (
    <View collapsable={false} style={isPannedByHandle ? undefined : styles.body}>
      {handle}
      {isPannedByHandle ? null : children}
    </View>
  );
  // A gesture takes long to set up, and the verdict on an answer must come at once.
  const pannedPart = canPanDown ? (
    <ClosingPan sheetHeight={sheetHeight} hidden={hidden} close={close}>
      {part}
    </ClosingPan>
  ) : (
    part
  );

  const surface = (
    <Animated.View
      onLayout={event => {
        const isFirst = sheetHeight.get() === 0;
        sheetHeight.set(event.nativeEvent.layout.height);
        if (isFirst && !isClosing.current) open();
      }}
      style={[styles.sheet, {height}, style, slide]}
    >
      {pannedPart}
      {isPannedByHandle ? children : null}
    </Animated.View>
  );
  const place = (
    <KeyboardAvoidingView
      behavior="padding"
      pointerEvents="box-none"
      style={[styles.place, {paddingTop: topInset ?? insets.top}, containerStyle]}
    >
      {surface}
    </KeyboardAvoidingView>
  );

  if (!backdrop) {
    return (
      <View pointerEvents="box-none" style={styles.overParent}>
        {place}
      </View>
    );
  }
  return (
    <ModalBase
      isOpen
      statusBarTranslucent
      navigationBarTranslucent
      // Nothing listens for a back button on iPhones.
      onClose={isIOS ? onBackdropPress : pressBack}
    >
      <GestureHandlerRootView style={styles.window}>
        <Animated.View
          // Takes the first focus in a browser, or "Enter" would press the backdrop.
          tabIndex={-1}
          style={[styles.fill, {backgroundColor: backdrop.color}, shade]}
        >
          <Pressable
            accessible={false}
            tabIndex={-1}
            testID="Sheet.Backdrop"
            style={styles.window}
            onPress={ignoreSecondTap(onBackdropPress)}
          />
        </Animated.View>
        {place}
      </GestureHandlerRootView>
    </ModalBase>
  );
}

/** The sheet follows the finger down, and closes when it was taken far or fast enough. */
function ClosingPan({
  sheetHeight,
  hidden,
  close,
  children,
}: {
  sheetHeight: SharedValue<number>;
  hidden: SharedValue<number>;
  close: () => void;
  children: ReactNode;
}) {
  const pan = Gesture.Pan()
    .activeOffsetY(12)
    .failOffsetX([-16, 16])
    .onUpdate(event => {
      const whole = sheetHeight.get();
      if (whole > 0) hidden.set(Math.min(1, Math.max(0, event.translationY / whole)));
    })
    .onEnd(event => {
      if (event.translationY > CLOSING_DISTANCE || event.velocityY > CLOSING_SPEED) {
        scheduleOnRN(close);
      } else hidden.set(withTiming(0, MOVE));
    });
  return <GestureDetector gesture={pan}>{children}</GestureDetector>;
}

const styles = StyleSheet.create({
  window: {flex: 1},
  fill: {position: 'absolute', top: 0, right: 0, bottom: 0, left: 0},
  overParent: {position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, zIndex: 10},
  place: {flex: 1, justifyContent: 'flex-end'},
  sheet: {maxHeight: '100%', overflow: 'hidden'},
  body: {flexShrink: 1},
});
