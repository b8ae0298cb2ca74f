import {useEffect, useRef} from 'react';
import {type ImageSourcePropType, View} from 'react-native';
import Animated, {type SharedValue} from 'react-native-reanimated';
import {VANTU_ZULI_LESSON_COMPLETE} from '@/images/animations';
import {RESULT_MODE} from '@/lib/constants';
import {getWindowSize} from '@/platform/device/windowSize';
import {LottiePlayer} from '@/ui/animation/LottiePlayer';
import type {AnimationHandle} from '@/ui/animation/types';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import type {ResultScreenMode} from '../modes/resultModeFlags';
import {ResultStatsList} from './ResultStatsList';
import type {ResultStatCounts, StatsVariant} from './resultStatRows';
import {useDrop} from './useDrop';

const ANIMATION_START_MS = 300;

export type ResultScreenMiddleSectionProps = ResultStatCounts & {
  mode: ResultScreenMode;
  subtitle: string | null;
  secondaryTitle: string | null;
  image: ImageSourcePropType | null;
  animationYPosition: SharedValue<number>;
  yellowContainerYPosition: SharedValue<number>;
  isShowPoint: boolean;
  /** A page was read: nothing to count. */
  isNonRewardContentCompleted?: boolean;
  statsVariant?: StatsVariant;
};

export function ResultScreenMiddleSection({
  mode,
  subtitle,
  secondaryTitle,
  image,
  animationYPosition,
  yellowContainerYPosition,
  isShowPoint,
  isNonRewardContentCompleted = false,
  statsVariant = 'lesson',
  bananaPoints,
  vocabularyWordCount,
  termsToPracticeCount,
  termsClearedCount,
}: ResultScreenMiddleSectionProps) {
  const illustrationDrop = useDrop(animationYPosition);
  const bandDrop = useDrop(yellowContainerYPosition);
  const terms = {bananaPoints, termsToPracticeCount, termsClearedCount};
  return (
    <>
      <Animated.View
        style={[
          {alignItems: 'center', justifyContent: 'center', height: getWindowSize().height * 0.3},
          illustrationDrop,
        ]}
      >
        {mode === RESULT_MODE.EXAM_FAIL ? (
          image && (
            <ImageBase
              source={image}
              alt="result illustration"
              resizeMode="contain"
              style={{width: '82%', height: '100%'}}
            />
          )
        ) : (
          <Celebration />
        )}
      </Animated.View>
      <Animated.View style={[{width: '100%', gap: spacing.sm}, bandDrop]}>
        {isShowPoint ? (
          <ResultStatsList
            {...terms}
            vocabularyWordCount={vocabularyWordCount}
            variant={statsVariant}
          />
        ) : isNonRewardContentCompleted ? null : (
          <ResultSubtitleBand mode={mode} subtitle={subtitle} secondaryTitle={secondaryTitle} />
        )}
        {statsVariant === 'exam-fail' ? <ResultStatsList {...terms} variant="exam-fail" /> : null}
      </Animated.View>
    </>
  );
}

function Celebration() {
  const animation = useRef<AnimationHandle>(null);
  useEffect(() => {
    const timer = setTimeout(() => animation.current?.play(), ANIMATION_START_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <LottiePlayer ref={animation} source={VANTU_ZULI_LESSON_COMPLETE} style={{height: '100%'}} />
  );
}

function ResultSubtitleBand({
  subtitle,
  secondaryTitle,
}: Pick<ResultScreenMiddleSectionProps, 'mode' | 'subtitle' | 'secondaryTitle'>) {
  const {common, neutralsLight} = useTheme().colors;
  return (
    <View
      style={{
        alignItems: 'center',
        gap: spacing.xs,
        padding: spacing.md,
        borderWidth: 1,
        borderColor: neutralsLight[200],
        borderRadius: radius.md,
        backgroundColor: neutralsLight[50],
      }}
    >
      {[subtitle, secondaryTitle].map(text =>
        text ? (
          <VUText key={text} variant="label.md" color={common[700]} style={{textAlign: 'center'}}>
            {text}
          </VUText>
        ) : null,
      )}
    </View>
  );
}
