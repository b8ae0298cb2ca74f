import {View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius} from '@/ui/theme/tokens';

/** The icon of the Review tab, with a mark while something new waits there. */
export function ReviewTabIcon({isFocused, hasMark}: {isFocused: boolean; hasMark: boolean}) {
  const {common, error} = useTheme().colors;
  return (
    <View>
      <ImageBase
        source={isFocused ? ImageAssets.REVIEW_ACTIVE_ICON : ImageAssets.REVIEW_ICON}
        alt="navigation button icon"
        style={{width: icon.md, height: icon.md}}
      />
      {hasMark ? (
        <View
          testID="BottomNavigationBar.ReviewTab.Badge"
          style={{
            position: 'absolute',
            top: -4,
            right: -6,
            width: 12,
            height: 12,
            borderWidth: 2,
            borderColor: common[50],
            borderRadius: radius.xs,
            backgroundColor: error[450],
          }}
        />
      ) : null}
    </View>
  );
}
