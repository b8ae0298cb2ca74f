import {useEffect, useState} from 'react';
import {View} from 'react-native';
import Animated, {Easing, FadeIn, FadeInDown, LinearTransition} from 'react-native-reanimated';
import {logEvent, logScreenViewEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName, ScreenViewNames} from '@/config/analytics/vocabulary';
import {isMilestoneDay} from '@/progress/streak/streakMilestones';
import {useCurrentStreak} from '@/progress/streak/streakReaders';
import {useAppDispatch} from '@/store/hooks';
import {useLayoutMotion} from '@/ui/animation/useLayoutMotion';
import {BottomNavMain} from '@/ui/buttons/BottomNavMain';
import {useModalBottomInsetStyle} from '@/ui/navigation/useModalBottomInsetStyle';
import {ModalBase} from '@/ui/sheets/ModalBase';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {StreakShare} from '../share/StreakShare';
import {useStreakMilestoneCopy} from './milestoneCopy';
import {getStreakProgressInputs} from './progressInputs';
import {StreakProgressRive} from './StreakProgressRive';

const REVEAL_MS = 400;
// A cubic ease-out as a curve: browsers know no composed easings.
const GROWTH = LinearTransition.duration(REVEAL_MS).easing(Easing.bezier(0.33, 1, 0.68, 1));

type StreakMilestonesProgressScreenProps = {
  isOpen: boolean;
  onContinue: () => void;
};

/** A grown streak on its way to the next milestone. The texts wait for the animation. */
export function StreakMilestonesProgressScreen({
  isOpen,
  onContinue,
}: StreakMilestonesProgressScreenProps) {
  const dispatch = useAppDispatch();
  const {brand, common} = useTheme().colors;
  const streak = useCurrentStreak();
  const copy = useStreakMilestoneCopy(streak);
  const [isRevealed, setIsRevealed] = useState(false);
  const [isSharing, setIsSharing] = useState(false);
  const isMilestone = isMilestoneDay(streak);
  const growth = useLayoutMotion(GROWTH);
  const style = useModalBottomInsetStyle({flex: 1, backgroundColor: common[50]});

  useEffect(() => {
    if (isOpen && streak === 1) dispatch(logScreenViewEvent(ScreenViewNames.ONE_DAY_STREAK));
  }, [isOpen, streak, dispatch]);

  const goOn = () => {
    if (isMilestone) {
      const reward_type = `${streak}_day_streak_milestone`;
      dispatch(logEvent(AnalyticsEventName.CLAIM_REWARD, {reward_type}));
    }
    onContinue();
  };

  return (
    <ModalBase isOpen={isOpen} animationPreset="slide" statusBarTranslucent>
      <View testID="StreakMilestonesProgressScreen" accessibilityViewIsModal style={style}>
        <Animated.ScrollView
          layout={growth}
          bounces={false}
          contentContainerStyle={{flexGrow: 1, justifyContent: 'center'}}
        >
          {isOpen ? (
            <StreakProgressRive
              {...getStreakProgressInputs(streak)}
              onRiveEventReceived={name => setIsRevealed(name === 'animEnd')}
            />
          ) : null}
          {isRevealed ? (
            <Animated.View
              entering={FadeInDown.duration(REVEAL_MS)}
              style={{gap: spacing.sm, paddingHorizontal: spacing.lg}}
            >
              <VUText
                accessibilityRole="header"
                variant="heading.h2"
                color={isMilestone ? common[700] : brand[500]}
                style={{textAlign: 'center'}}
              >
                {copy.title}
              </VUText>
              <VUText variant="body.lg.default" color={common[700]} style={{textAlign: 'center'}}>
                {copy.body}
              </VUText>
            </Animated.View>
          ) : null}
        </Animated.ScrollView>
        {isRevealed ? (
          <Animated.View
            entering={FadeIn.duration(REVEAL_MS).delay(120)}
            style={{paddingHorizontal: spacing.md}}
          >
            <BottomNavMain
              buttonBottomPadding={spacing.md}
              primary={{
                text: copy.ctaLabel,
                variant: 'primary',
                testID: 'StreakMilestonesProgressScreen.ContinueButton',
                onPress: goOn,
              }}
              secondary={{
                text: copy.shareLabel,
                variant: 'secondary',
                testID: 'StreakMilestonesProgressScreen.ShareButton',
                onPress: () => setIsSharing(true),
              }}
            />
          </Animated.View>
        ) : null}
        <StreakShare isOpen={isSharing} onClose={() => setIsSharing(false)} />
      </View>
    </ModalBase>
  );
}
