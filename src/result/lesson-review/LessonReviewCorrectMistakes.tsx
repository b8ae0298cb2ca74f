import {useEffect, useRef, useState} from 'react';
import {ScrollView} from 'react-native';
import Animated, {
  FadeIn,
  SlideInDown,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import {useWindowSize} from '@/platform/device/windowSize';
import {LottiePlayer} from '@/ui/animation/LottiePlayer';
import type {AnimationHandle} from '@/ui/animation/types';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {useText} from '@/ui/texts/useLabels';
import {spacing} from '@/ui/theme/tokens';
import {CROWN_HEIGHT, crownAnimationOf} from './crownAnimation';
import type {LessonReviewProps} from './LessonReviewScreen';
import {lessonReviewMetrics} from './lessonReviewMetrics';
import {ReviewButtonBar} from './ReviewButtonBar';
import {ReviewExamLessonReviewList} from './ReviewExamLessonReviewList';

const START_MS = 500;
const FADE_MS = 200;
const REVEAL_MS = 300;

/** The crowns come first, alone in the middle; then they make place for what was learned. */
export function LessonReviewCorrectMistakes({
  crowns,
  onPressContinue,
  onCorrectMistakes,
  ...session
}: LessonReviewProps & {crowns: number}) {
  const text = useText();
  const {height} = useWindowSize();
  const animation = useRef<AnimationHandle>(null);
  const [isCelebrated, setIsCelebrated] = useState(false);
  const opacity = useSharedValue(0);
  const above = useSharedValue(height / 2 - CROWN_HEIGHT);
  const {totalIncorrectAnswers, isShowCorrectMistakesBtn} = lessonReviewMetrics(
    session.dialogueAnswer,
    session.incorrectAnswers,
  );

  useEffect(() => {
    const fadeIn = setTimeout(() => opacity.set(withTiming(1, {duration: FADE_MS})), START_MS);
    const start = setTimeout(() => animation.current?.play(), START_MS + FADE_MS);
    return () => {
      clearTimeout(fadeIn);
      clearTimeout(start);
    };
  }, [opacity]);

  const crownStyle = useAnimatedStyle(() => ({opacity: opacity.get(), marginTop: above.get()}));
  return (
    <VUSafeContainerView testID="LessonReviewCorrectMistakes" style={{paddingBottom: 0}}>
      <ScrollView
        style={{flex: 1}}
        scrollEnabled={isCelebrated}
        contentContainerStyle={{paddingBottom: spacing.md}}
      >
        <Animated.View style={[{alignItems: 'center', height: CROWN_HEIGHT}, crownStyle]}>
          <LottiePlayer
            ref={animation}
            source={crownAnimationOf(crowns)}
            alt={`${Math.min(crowns, 3)}/3`}
            style={{height: CROWN_HEIGHT}}
            onAnimationFinish={() => {
              setIsCelebrated(true);
              above.set(withTiming(0, {duration: REVEAL_MS}));
            }}
          />
        </Animated.View>
        {isCelebrated ? (
          <Animated.View entering={FadeIn.duration(REVEAL_MS)}>
            <ReviewExamLessonReviewList
              {...session}
              isLessonReviewWithAnimation
              title={text('txt_lessonReview_title')}
              description={text('txt_lessonReview_desc')}
              incorrectTitle={text('txt_lesson_end_incorrect')}
              correctTitle={text('txt_lesson_end_correct')}
              totalIncorrectAnswers={totalIncorrectAnswers}
            />
          </Animated.View>
        ) : null}
      </ScrollView>
      {isCelebrated ? (
        <Animated.View entering={SlideInDown.duration(REVEAL_MS).delay(REVEAL_MS)}>
          <ReviewButtonBar
            testID="LessonReviewCorrectMistakes.ContinueButton"
            onPressContinue={onPressContinue}
            correctMistakes={
              isShowCorrectMistakesBtn && onCorrectMistakes
                ? {count: totalIncorrectAnswers, onPress: onCorrectMistakes}
                : undefined
            }
          />
        </Animated.View>
      ) : null}
    </VUSafeContainerView>
  );
}
