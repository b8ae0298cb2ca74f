import type {ReactNode} from 'react';
import {StatusBar, type StyleProp, View, type ViewStyle} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useTheme} from '../theme/theme';
import {spacing} from '../theme/tokens';

type VUSafeContainerViewProps = {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  /** In a tab, the frame around the tab bar already leaves the system its room. */
  isTab?: boolean;
  isStatusBarHidden?: boolean;
  /** Only the system's own space below the content, without room to breathe. */
  ignoreBottomPadding?: boolean;
  backgroundColor?: string;
  enableHorizontalPadding?: boolean;
  statusBarBackgroundColor?: string;
  /** Paints the strip behind the system's navigation bar. */
  navigationBarBackgroundColor?: string;
};

/** The frame of every screen. */
export function VUSafeContainerView({
  children,
  style,
  testID,
  isTab = false,
  isStatusBarHidden = false,
  ignoreBottomPadding = false,
  backgroundColor,
  enableHorizontalPadding = false,
  statusBarBackgroundColor,
  navigationBarBackgroundColor,
}: VUSafeContainerViewProps) {
  const {common} = useTheme().colors;
  const {top, bottom} = useSafeAreaInsets();
  if (isTab) {
    return (
      <View
        testID={testID}
        style={[{flex: 1, backgroundColor: backgroundColor ?? common[50]}, style]}
      >
        {children}
      </View>
    );
  }
  const bandColor = statusBarBackgroundColor ?? common[50];
  const paddingBottom = ignoreBottomPadding ? bottom : bottom + spacing.md;
  return (
    <View
      testID={testID}
      style={[
        {
          flex: 1,
          backgroundColor: backgroundColor ?? common[50],
          paddingHorizontal: enableHorizontalPadding ? spacing.base : 0,
          paddingTop: isStatusBarHidden ? top : 0,
          paddingBottom,
        },
        style,
      ]}
    >
      <StatusBar
        translucent
        backgroundColor={bandColor}
        barStyle="dark-content"
        hidden={isStatusBarHidden}
      />
      <View
        style={{
          width: '100%',
          height: isStatusBarHidden ? 0 : top,
          backgroundColor: bandColor,
        }}
      />
      {children}
      {navigationBarBackgroundColor && paddingBottom > 0 ? (
        <View
          style={{
            position: 'absolute',
            right: 0,
            bottom: 0,
            left: 0,
            height: paddingBottom,
            backgroundColor: navigationBarBackgroundColor,
          }}
        />
      ) : null}
    </View>
  );
}
