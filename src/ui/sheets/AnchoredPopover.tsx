import {type ReactNode, useState} from 'react';
import {Pressable, View} from 'react-native';
import Animated, {FadeIn} from 'react-native-reanimated';
import {type Frame, useWindowSize} from '@/platform/device/windowSize';
import {ignoreSecondTap} from '../buttons/doubleTap';
import {useTheme} from '../theme/theme';
import {radius, spacing} from '../theme/tokens';
import {ModalBase} from './ModalBase';

type AnchoredPopoverProps = {
  isVisible: boolean;
  /** The place in the app's window that it points at, as `measureInWindow` gives it. */
  anchor?: Frame;
  /** A tap beside it, or the back button. */
  onClose: () => void;
  color?: string;
  /** Where it stands if there is room; above by default. */
  placement?: 'above' | 'below';
  /** Between the bubble and what it points at. */
  distance?: number;
  hasArrow?: boolean;
  testID?: string;
  children?: ReactNode;
};

const ARROW = 12;

/** A small bubble beside an element. */
export function AnchoredPopover({
  isVisible,
  anchor,
  onClose,
  color,
  placement = 'above',
  distance = ARROW,
  hasArrow = true,
  testID,
  children,
}: AnchoredPopoverProps) {
  const {common} = useTheme().colors;
  const screen = useWindowSize();
  const [size, setSize] = useState({width: 0, height: 0});
  const [isTouched, setIsTouched] = useState(false);
  if (!isVisible || !anchor) return null;

  const middle = anchor.x + anchor.width / 2;
  const above = anchor.y - size.height - distance;
  const hasRoomAbove = above > spacing.sm;
  const below = anchor.y + anchor.height + distance;
  const hasRoomBelow = below + size.height < screen.height - spacing.sm;
  const isAbove = hasRoomAbove && (placement === 'above' || !hasRoomBelow);
  const left = Math.max(
    spacing.sm,
    Math.min(middle - size.width / 2, screen.width - size.width - spacing.sm),
  );
  const top = isAbove ? above : below;
  const fill = color ?? common[700];
  return (
    <ModalBase isOpen statusBarTranslucent onClose={onClose}>
      <Pressable
        testID={testID && `${testID}.Backdrop`}
        accessible={false}
        onPressIn={() => setIsTouched(true)}
        onPress={ignoreSecondTap(() => {
          // A browser also reports the finger that a long press lifts, which opened the bubble.
          if (isTouched) onClose();
          setIsTouched(false);
        })}
        style={{flex: 1}}
      >
        <Animated.View
          testID={testID}
          entering={FadeIn.duration(100)}
          onLayout={({nativeEvent: {layout}}) => setSize(layout)}
          style={{
            position: 'absolute',
            left,
            top,
            maxWidth: screen.width - 2 * spacing.sm,
            // Its place is known only once it has been measured.
            opacity: size.width ? 1 : 0,
          }}
        >
          {hasArrow ? (
            <View
              style={{
                position: 'absolute',
                left: middle - left - ARROW / 2,
                ...(isAbove ? {bottom: -ARROW / 2 + 1} : {top: -ARROW / 2 + 1}),
                width: ARROW,
                height: ARROW,
                backgroundColor: fill,
                transform: [{rotate: '45deg'}],
              }}
            />
          ) : null}
          <Pressable
            accessible={false}
            style={{backgroundColor: fill, borderRadius: radius.base, overflow: 'hidden'}}
          >
            {children}
          </Pressable>
        </Animated.View>
      </Pressable>
    </ModalBase>
  );
}
