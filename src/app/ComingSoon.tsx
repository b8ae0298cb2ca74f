import {useNavigation} from '@react-navigation/native';
import {View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {TopAppBar} from '@/ui/navigation/TopAppBar';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useText} from '@/ui/texts/useLabels';
import {spacing} from '@/ui/theme/tokens';
import {TitleCentered} from '@/ui/typography/TitleCentered';

/** Stands in for the screens that are not built yet. */
export function ComingSoon() {
  const text = useText();
  const navigation = useNavigation();
  return (
    <VUSafeContainerView testID="ComingSoon">
      {navigation.canGoBack() ? (
        <TopAppBar
          leadingImage={ImageAssets.NEW_ICON_ARROW_LEFT}
          onBackBtnPress={() => navigation.goBack()}
        />
      ) : null}
      <View style={{flex: 1, justifyContent: 'center', padding: spacing.lg, gap: spacing.lg}}>
        <ImageBase
          source={ImageAssets.IMAGE_WELCOME}
          alt=""
          resizeMode="contain"
          style={{width: '100%', height: 200}}
        />
        <TitleCentered title={text('txt_desc_something_wrong_timeout')} />
      </View>
    </VUSafeContainerView>
  );
}
