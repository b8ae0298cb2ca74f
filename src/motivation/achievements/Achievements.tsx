import {useNavigation} from '@react-navigation/native';
import {useShownSpan} from '@/backend/useShownSpan';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {useText} from '@/ui/texts/useLabels';
import {SettingsNavigationBar} from '../top-bar/SettingsNavigationBar';
import {ListAchievement} from './ListAchievement';

export function Achievements() {
  useShownSpan('Achievements');
  const navigation = useNavigation();
  const text = useText();
  return (
    <VUSafeContainerView testID="Achievements" ignoreBottomPadding>
      <SettingsNavigationBar
        testID="Achievements.NavigationBar"
        title={text('achievement_txt_title')}
        goPreviousScene={() => navigation.goBack()}
      />
      <ListAchievement />
    </VUSafeContainerView>
  );
}
