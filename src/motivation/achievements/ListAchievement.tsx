import {useNavigation} from '@react-navigation/native';
import {ScrollView} from 'react-native';
import {updateUserProperties} from '@/config/analytics/logEvent';
import {ImageAssets} from '@/images/imageAssets';
import {unitNumberAt} from '@/lib/unitIds';
import {useOnMount} from '@/lib/useOnMount';
import {useLongestStreak} from '@/progress/streak/streakReaders';
import {useAppSelector, useAppStore} from '@/store/hooks';
import {selectAchievements} from '@/store/slices/achievements';
import {uiSelectors} from '@/store/slices/ui';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {AchievementRows} from './AchievementRows';
import {selectAchievementsDetails, sortAchievements} from './achievementDetails';
import {gatherAchievementFacts} from './achievementFacts';
import {getAchievementsState} from './achievementRules';

const FIRST = 3;

/** The learner's badges: all of them, or the first few and the way to the rest. */
export function ListAchievement({isFlatList = true}: {isFlatList?: boolean}) {
  const longestStreak = useLongestStreak();
  const details = useAppSelector(state => selectAchievementsDetails(state, longestStreak));
  const sorted = sortAchievements(details);
  useAchievementProperties(longestStreak);

  if (!isFlatList) return <AchievementRows details={sorted.slice(0, FIRST)} footer={<SeeAll />} />;
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={{flex: 1}}
      contentContainerStyle={{padding: spacing.md}}
    >
      <AchievementRows details={sorted} />
    </ScrollView>
  );
}

function SeeAll() {
  const navigation = useNavigation();
  const text = useText();
  const {common} = useTheme().colors;
  return (
    <PressableBase
      testID="AchievementItem.SeeAchievementsButton"
      accessibilityRole="button"
      onPress={() => navigation.navigate('achievements-scene')}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        minHeight: 56,
        paddingHorizontal: spacing.md,
      }}
    >
      <VUText variant="body.md.default" color={common[700]}>
        {text('achievement_button_see_all')}
      </VUText>
      <ImageBase
        source={ImageAssets.ICON_ARROW_RIGHT}
        alt="right arrow"
        resizeMode="contain"
        style={{width: 11, height: 12}}
      />
    </PressableBase>
  );
}

function useAchievementProperties(streak: number) {
  const store = useAppStore();
  useOnMount(() => {
    const state = store.getState();
    const selectedUnit = unitNumberAt(uiSelectors.selectCurrentSelectedUnit(state));
    const facts = gatherAchievementFacts(state, streak, selectedUnit);
    updateUserProperties(getAchievementsState(facts, selectAchievements(state)));
  });
}
