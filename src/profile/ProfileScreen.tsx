import {useIsFocused, useNavigation, useRoute} from '@react-navigation/native';
import {useState} from 'react';
import {ScrollView, View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {ListAchievement} from '@/motivation/achievements/ListAchievement';
import {SectionHeader} from '@/motivation/SectionHeader';
import {MainTabBarScreen} from '@/navigation/routeNames';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {InOverlayHost} from '@/ui/OverlayHost';
import {BackdropView} from '@/ui/sheets/BackdropView';
import {useText} from '@/ui/texts/useLabels';
import {spacing} from '@/ui/theme/tokens';
import {VantuWrappedEventsSection} from '@/year-end-story/window/VantuWrappedEventsSection';
import {CardProfile} from './identity/CardProfile';
import {ProfileNavigationBar} from './ProfileNavigationBar';
import {type Statistic, StatisticsModal} from './statistics/StatisticsModal';
import {StatisticsSection} from './statistics/StatisticsSection';

/** The learner's own page, as a tab and over other screens. */
export function ProfileScreen() {
  const text = useText();
  const navigation = useNavigation();
  const isTab = useRoute().name === MainTabBarScreen.PROFILE_SCREEN;
  const [type, setShowModal] = useState<Statistic>('');
  const [modalVisible, setModalVisible] = useState(false);
  // The dark layer covers the tab bar, too, and a link may open another tab below it.
  const isFocused = useIsFocused();
  return (
    <VUSafeContainerView isTab={isTab} ignoreBottomPadding testID="ProfileScreen">
      <InOverlayHost>
        <BackdropView modalVisible={modalVisible && isFocused} />
      </InOverlayHost>
      <ProfileNavigationBar
        testID="ProfileScene.NavigationBar"
        title={text('profile_txt_headerProfile')}
        // Over another screen, only this leads back where there is no back button on the device.
        isHideBackButton={isTab}
        leftIcon={ImageAssets.NEW_ICON_ARROW_LEFT}
        goPreviousScene={() => navigation.goBack()}
        isCustomizedRightIcon
      />
      <ScrollView bounces={false} contentContainerStyle={{padding: spacing.md, gap: spacing.md}}>
        <CardProfile testID="ProfileScene.TopSection" />
        <VantuWrappedEventsSection />
        <StatisticsSection
          setShowModal={next => {
            setShowModal(next);
            // Also for the figure that was shown last and is still on its way out.
            setModalVisible(true);
          }}
        />
        <AchievementSection />
      </ScrollView>
      <StatisticsModal
        type={type}
        setShowModal={setShowModal}
        modalVisible={modalVisible}
        setModalVisible={setModalVisible}
      />
    </VUSafeContainerView>
  );
}

function AchievementSection() {
  const text = useText();
  return (
    <View>
      <SectionHeader title={text('achievement_txt_title')} size="medium" />
      <ListAchievement isFlatList={false} />
    </View>
  );
}
