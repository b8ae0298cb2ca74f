import {ImageAssets} from '@/images/imageAssets';
import {useTheme} from '@/ui/theme/theme';
import {NavigationBar} from './NavigationBar';

type SettingsNavigationBarProps = {
  title?: string;
  rightText?: string;
  goPreviousScene?: () => void;
  isDoneClosed?: boolean;
  testID?: string;
};

export function SettingsNavigationBar({goPreviousScene, ...rest}: SettingsNavigationBarProps) {
  const {common} = useTheme().colors;
  return (
    <NavigationBar
      {...rest}
      onBackButtonPress={goPreviousScene}
      leftIcon={ImageAssets.NEW_ICON_ARROW_LEFT}
      backgroundColor={common[50]}
      isHidePoints
      isProfileIconHidden
      showBottomBorder={false}
    />
  );
}
