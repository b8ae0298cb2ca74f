import type {ComponentProps} from 'react';
import {NavigationBar} from '@/motivation/top-bar/NavigationBar';
import {useTheme} from '@/ui/theme/theme';

type ProfileNavigationBarProps = Pick<
  ComponentProps<typeof NavigationBar>,
  | 'isCustomizedRightIcon'
  | 'isHideBackButton'
  | 'isProfileIconHidden'
  | 'leftIcon'
  | 'testID'
  | 'title'
> & {goPreviousScene?: () => void};

export function ProfileNavigationBar({goPreviousScene, ...rest}: ProfileNavigationBarProps) {
  const {common} = useTheme().colors;
  return (
    <NavigationBar
      {...rest}
      onBackButtonPress={goPreviousScene}
      backgroundColor={common[50]}
      isHidePoints
      showBottomBorder={false}
    />
  );
}
