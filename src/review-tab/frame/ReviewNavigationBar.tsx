import {useNavigation} from '@react-navigation/native';
import {ImageAssets} from '@/images/imageAssets';
import {NavigationBar} from '@/motivation/top-bar/NavigationBar';
import {useTheme} from '@/ui/theme/theme';

type ReviewNavigationBarProps = {
  title?: string;
  testID?: string;
  /** Shows the settings button. */
  onSettingsPress?: () => void;
  hasBottomLine?: boolean;
};

/** The title of a screen of the review, and the way back. */
export function ReviewNavigationBar({
  onSettingsPress,
  hasBottomLine = false,
  ...rest
}: ReviewNavigationBarProps) {
  const navigation = useNavigation();
  const {common} = useTheme().colors;
  return (
    <NavigationBar
      {...rest}
      leftIcon={ImageAssets.ICON_ARROW_LEFT}
      onBackButtonPress={() => navigation.goBack()}
      rightIcon={onSettingsPress && ImageAssets.SETTING_ICON_NEW}
      onRightIconPress={onSettingsPress}
      backgroundColor={common[50]}
      isHidePoints
      isProfileIconHidden
      isSeparatorVisible={hasBottomLine}
    />
  );
}
