import {useNavigation} from '@react-navigation/native';
import {View} from 'react-native';
import {namedImages} from '@/images/namedImages';
import {useAppSelector} from '@/store/hooks';
import {selectNativeLanguageCode} from '@/store/slices/auth';
import {TopAppBar} from '@/ui/navigation/TopAppBar';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {spacing} from '@/ui/theme/tokens';
import {TitleCentered} from '@/ui/typography/TitleCentered';

// The app's texts have no words for a page that is missing.
const COMING_SOON: Readonly<Record<string, string>> = {es: 'Próximamente', th: 'เร็ว ๆ นี้'};

/** Stands in for the screens that are not built yet. */
export function ComingSoon() {
  const nativeLanguage = useAppSelector(selectNativeLanguageCode);
  const navigation = useNavigation();
  const isTab = navigation.getState()?.type === 'tab';
  return (
    <VUSafeContainerView testID="ComingSoon">
      {navigation.canGoBack() && !isTab ? (
        <TopAppBar
          leadingImage={namedImages.NEW_ICON_ARROW_LEFT}
          onBackBtnPress={() => navigation.goBack()}
        />
      ) : null}
      <View style={{flex: 1, justifyContent: 'center', padding: spacing.lg, gap: spacing.lg}}>
        <ImageBase
          source={namedImages.IMAGE_WELCOME}
          alt=""
          resizeMode="contain"
          style={{width: '100%', height: 200}}
        />
        <TitleCentered title={COMING_SOON[nativeLanguage] ?? 'Coming soon'} />
      </View>
    </VUSafeContainerView>
  );
}
