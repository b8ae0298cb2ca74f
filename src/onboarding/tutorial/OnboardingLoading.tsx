import {useEffect, useEffectEvent, useState} from 'react';
import {View} from 'react-native';
import Animated, {FadeInDown} from 'react-native-reanimated';
import {leaveOnboardingBreadcrumb} from '@/backend/errors/onboardingBreadcrumbs';
import {VANTU_READING} from '@/images/animations';
import {LottiePlayer} from '@/ui/animation/LottiePlayer';
import {ProgressBarCompact} from '@/ui/feedback/ProgressBarCompact';
import {Glyph} from '@/ui/pictures/Glyph';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {useReportView} from '../useReportView';

const STEPS = [
  {wait: 300, progress: 24},
  {wait: 1200, progress: 44},
  {wait: 1200, progress: 64},
  {wait: 1200, progress: 84},
  {wait: 1200, progress: 100},
];
const MESSAGES = [
  'txt_analyzing_goals',
  'txt_onboarding_loading_2',
  'txt_planning_schedule',
  'txt_onboarding_loading_4',
  'txt_preparing_activities',
] as const;

/** Makes the plan feel made: five steps, and then on. */
export function OnboardingLoading({onNextScreen}: {onNextScreen: () => void}) {
  const text = useText();
  const {common} = useTheme().colors;
  const [step, setStep] = useState(0);
  const progress = STEPS[step - 1]?.progress ?? 0;

  useReportView('Onboarding: OnboardingLoading mounted', 'learn_with_vantu');

  const finish = useEffectEvent(() => {
    leaveOnboardingBreadcrumb('Onboarding: OnboardingLoading complete', {progress: 100});
    onNextScreen();
  });
  useEffect(() => {
    const next = STEPS[step];
    if (!next) {
      finish();
      return;
    }
    const timer = setTimeout(() => setStep(step + 1), next.wait);
    return () => clearTimeout(timer);
  }, [step]);

  return (
    <View style={{flex: 1, paddingTop: spacing.xxxl, paddingHorizontal: spacing.lg}}>
      <LottiePlayer
        source={VANTU_READING}
        autoPlay
        loop
        testID="LoadingScreen.Animation"
        style={{height: '20%', aspectRatio: 1, alignSelf: 'center'}}
      />
      <VUText
        variant="title.sm"
        color={common[700]}
        testID="LoadingScreen.Title"
        style={{textAlign: 'center', marginVertical: spacing.md}}
      >
        {text('txt_preparing_plan')}
      </VUText>
      <View style={{flexDirection: 'row', alignItems: 'center', gap: spacing.sm}}>
        <View style={{flex: 1}}>
          <ProgressBarCompact progress={progress} />
        </View>
        <VUText
          variant="body.md.default"
          color={common[700]}
          style={{minWidth: 48, textAlign: 'right'}}
        >
          {`${progress}%`}
        </VUText>
      </View>
      <View style={{marginTop: spacing.lg, gap: spacing.base}}>
        {MESSAGES.slice(0, step + 1).map((key, index) => (
          <AnimatedListItem key={key} item={text(key)} isNew={index === step} />
        ))}
      </View>
    </View>
  );
}

/** Comes in from below, if it is new. */
const AnimatedListItem = ({item, isNew}: {item: string; isNew: boolean}) => (
  <Animated.View entering={isNew ? FadeInDown.duration(500) : undefined}>
    <ListHighlightItem item={item} />
  </Animated.View>
);

function ListHighlightItem({item}: {item: string}) {
  const {common, secondary} = useTheme().colors;
  return (
    <View style={{flexDirection: 'row', alignItems: 'center', gap: spacing.sm}}>
      <Glyph name="check-circle" size={24} color={secondary[450]} />
      <VUText variant="body.md.default" color={common[700]} style={{flex: 1}}>
        {item}
      </VUText>
    </View>
  );
}
