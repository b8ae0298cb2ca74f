import {View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {abbreviateNumber} from '@/lib/numbers';
import {useAppSelector} from '@/store/hooks';
import {profileSelectors} from '@/store/slices/profile';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

export function BananaPointsMiniView() {
  const {common} = useTheme().colors;
  const bananas = useAppSelector(profileSelectors.selectBananas);
  return (
    <View
      testID="BananaPointsMiniView.Pressable"
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        height: 40,
        paddingLeft: spacing.sm,
        marginRight: spacing.xs,
        backgroundColor: common[50],
      }}
    >
      <ImageBase
        source={ImageAssets.NEW_ICON_BANANA}
        alt="Banana points icon"
        style={{width: icon.md, height: icon.md}}
      />
      <VUText variant="label.md" color={common[700]} style={{marginHorizontal: spacing.sm}}>
        {abbreviateNumber(bananas)}
      </VUText>
    </View>
  );
}
