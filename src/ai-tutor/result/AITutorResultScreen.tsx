/*
 * Draws the end of a conversation and lets the learner share it or go on. `useAITutorCompletion`
 * records the lesson and tells when the entrance is over; until then a spinner stands where the
 * buttons will be. Three shared values, one each for title, share button and continue button, run
 * from one window height above to 0, and the small components below turn them into styles with
 * `useDrop`. The animation is driven by hand through a ref, first as a whole and then in a loop of
 * its tail.
 */
import type {NavigationProp} from '@react-navigation/native';
import {useEffect, useRef, useState} from 'react';
import {ActivityIndicator, View} from 'react-native';
import Animated, {type SharedValue, useSharedValue, withTiming} from 'react-native-reanimated';
import {leaveAITutorFlow, useAITutorEntryPoint} from '@/ai-tutor/useAITutorEntryPoint';
import {VANTU_ZULI_LESSON_COMPLETE} from '@/images/animations';
import {ImageAssets} from '@/images/imageAssets';
import type {HomeRoutes} from '@/navigation/routeParams';
import {getWindowSize} from '@/platform/device/windowSize';
import {useDrop} from '@/result/scene/useDrop';
import {LottiePlayer} from '@/ui/animation/LottiePlayer';
import type {AnimationHandle} from '@/ui/animation/types';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {IconButtonCircleStroke} from '@/ui/buttons/IconButtonCircleStroke';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {ENTRANCE_MS, useAITutorCompletion} from './useAITutorCompletion';
import {useAITutorShare} from './useAITutorShare';

/** The last frame of the animation, and the one from which it can be repeated. */
const PARTY_END = 329;
/**
 * The first run goes from 0 to 329; after it only the 140 frames from 189 on are repeated.
 */
const PARTY_TAIL = 189;
/**
 * Counted from the end of the entrance, not from mounting: with an entrance of 800 ms, play is
 * called about 900 ms after the screen appears.
 */
const PARTY_DELAY_MS = 100;

/**
 * An empty `lessonId` still shows the screen, but no lesson is recorded for it.
 */
type AITutorResultScreenProps = {navigation: NavigationProp<HomeRoutes>; lessonId: string};

/** The end of a conversation with the tutor. */
export function AITutorResultScreen({navigation, lessonId}: AITutorResultScreenProps) {
  const text = useText();
  const {brand} = useTheme().colors;
  const {isCoursePathActive} = useAITutorEntryPoint();
  // `getWindowSize` is handed over uncalled, so React calls it for the first render alone. The
  // height then stays the same for the starting positions and the layout, even if the window
  // changes.
  const [{height}] = useState(getWindowSize);
  // In a window 800 high this starts at -800, a full height away from its resting place at 0.
  const titleYPosition = useSharedValue(-height);
  const rewardYPosition = useSharedValue(-height);
  const buttonsYPosition = useSharedValue(-height);
  // Null until the player is mounted and again once it is gone, hence the optional calls on it.
  const party = useRef<AnimationHandle>(null);
  const hasEntered = useAITutorCompletion(lessonId);
  const {handleSharePress} = useAITutorShare({
    completedText: text('txt_ai_tutor_completed'),
    shareMessage: text('message_on_share'),
    copiedText: text('txt_share_copied'),
  });

  // Shared values keep their identity between renders, so this runs once, on mounting. All three
  // start together, whether or not the views that use them are drawn yet. The title takes
  // `ENTRANCE_MS`, the same time that the completion hook waits.
  useEffect(() => {
    titleYPosition.set(withTiming(0, {duration: ENTRANCE_MS}));
    rewardYPosition.set(withTiming(0, {duration: 500}));
    buttonsYPosition.set(withTiming(0, {duration: 300}));
  }, [titleYPosition, rewardYPosition, buttonsYPosition]);
  // Does nothing until the entrance is over. Leaving the screen within the delay clears the timer,
  // so no play call comes after unmounting.
  useEffect(() => {
    if (!hasEntered) return;
    const timer = setTimeout(() => party.current?.play(0, PARTY_END), PARTY_DELAY_MS);
    return () => clearTimeout(timer);
  }, [hasEntered]);

  // Whenever a run finishes, `onAnimationFinish` starts the tail again, so the party goes on as
  // long as the screen is shown. The empty view with `flex: 1` pushes the spinner to the foot, as
  // the one in `AnimatedContinueButton` does for the button.
  return (
    <VUSafeContainerView testID="AITutorResultScreen">
      <View
        style={{
          flex: 1,
          alignItems: 'center',
          gap: spacing.lg,
          paddingTop: 0.1 * height,
          paddingHorizontal: spacing.md,
        }}
      >
        <AnimatedResultTitle titleYPosition={titleYPosition} />
        <LottiePlayer
          ref={party}
          source={VANTU_ZULI_LESSON_COMPLETE}
          onAnimationFinish={() => party.current?.play(PARTY_TAIL, PARTY_END)}
          style={{
            width: '82%',
            height: 0.3 * height,
            aspectRatio: undefined,
            marginBottom: -20,
          }}
        />
        {hasEntered ? (
          <>
            <AITutorRewardDisplay
              rewardYPosition={rewardYPosition}
              onSharePress={handleSharePress}
            />
            <AnimatedContinueButton
              buttonsYPosition={buttonsYPosition}
              buttonText={text('btn_continue')}
              onPress={() => leaveAITutorFlow(navigation, isCoursePathActive)}
            />
          </>
        ) : (
          <>
            <View style={{flex: 1}} />
            <ActivityIndicator size="large" color={brand[500]} />
          </>
        )}
      </View>
    </VUSafeContainerView>
  );
}

export function AnimatedResultTitle({titleYPosition}: {titleYPosition: SharedValue<number>}) {
  const text = useText();
  const {common} = useTheme().colors;
  // `useDrop` is a hook although it stands inside the markup: it must run on every render, so
  // don't put this view behind a condition in the same component.
  return (
    <Animated.View style={useDrop(titleYPosition)}>
      <VUText variant="heading.h3" color={common[700]} style={{textAlign: 'center'}}>
        {text('txt_ai_tutor_completed')}
      </VUText>
    </Animated.View>
  );
}

export function AITutorRewardDisplay({
  rewardYPosition,
  onSharePress,
}: {
  /**
   * Owned and animated by the screen; this component only reads it.
   */
  rewardYPosition: SharedValue<number>;
  onSharePress: () => void;
}) {
  const text = useText();
  return (
    <Animated.View style={useDrop(rewardYPosition)}>
      <IconButtonCircleStroke
        testID="ai-tutor-result-share-button"
        image={ImageAssets.BUTTON_SHARE}
        label={text('btn_share')}
        onPress={onSharePress}
      />
    </Animated.View>
  );
}

/** At the foot of the screen. */
export function AnimatedContinueButton({
  buttonsYPosition,
  buttonText,
  onPress,
}: {
  buttonsYPosition: SharedValue<number>;
  buttonText: string;
  onPress: () => void;
}) {
  // A fragment, so that the empty view becomes a direct child of the screen's column. There its
  // `flex: 1` takes the height that is left and moves the button down; inside a wrapper without a
  // height it would have nothing to fill.
  return (
    <>
      <View style={{flex: 1}} />
      <Animated.View style={[{width: '100%'}, useDrop(buttonsYPosition)]}>
        <ButtonLarge
          labelVariant="label.lg"
          testID="ai-tutor-result-continue-button"
          onPress={onPress}
        >
          {buttonText}
        </ButtonLarge>
      </Animated.View>
    </>
  );
}
