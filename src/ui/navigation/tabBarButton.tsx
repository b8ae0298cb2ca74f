import type {BottomTabBarButtonProps} from '@react-navigation/bottom-tabs';
import {PlatformPressable} from '@react-navigation/elements';
import type {ReactNode} from 'react';
import {ignoreSecondTap} from '../buttons/doubleTap';

/**
 * A tab drawn by the app alone, for a tab's option `tabBarButton`. The navigator would draw its icon
 * twice, one over the other, to fade between them.
 */
export const tabBarButton =
  (render: (isFocused: boolean) => ReactNode) => (props: BottomTabBarButtonProps) => (
    <PlatformPressable
      {...props}
      onPress={props.onPress && ignoreSecondTap(props.onPress)}
      android_ripple={{color: 'transparent'}}
    >
      {render(props['aria-selected'] === true)}
    </PlatformPressable>
  );
