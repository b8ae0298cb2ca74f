/*
 * Draws the current slide and turns swipes, taps and button presses into calls on the story hook.
 * The position, figures, timer and share state live in useVantuWrappedStory, and this component
 * only passes them on. A gesture hands changeSlide a function from the old index to the new one,
 * and the new index then remounts the body so that it slides in. The share modal and the error
 * sheet stand outside the body and stay mounted through a change of slide.
 */
import {StatusBar, StyleSheet, View} from 'react-native';
import {Gesture, GestureDetector, GestureHandlerRootView} from 'react-native-gesture-handler';
import Animated, {SlideInLeft, SlideInRight} from 'react-native-reanimated';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useWindowSize} from '@/platform/device/windowSize';
import {useText} from '@/ui/texts/useLabels';
import {colorTokens} from '@/ui/theme/colors';
import {spacing} from '@/ui/theme/tokens';
import {VantuWrappedShareModal} from '../share/VantuWrappedShareModal';
import {StoryBackground} from '../slides/StoryBackground';
import {StoryButtons} from '../slides/StoryButtons';
import {StorySlide} from '../slides/StorySlide';
import {StoryTopBar} from '../slides/StoryTopBar';
import {getIndexAfterSwipe, getIndexAfterTap, getSlideId, TAP_MAX_DISTANCE} from '../storySlides';
import {StoryLoadErrorSheet} from './StoryLoadErrorSheet';
import {useVantuWrappedStory} from './useVantuWrappedStory';

const SLIDE_IN_MS = 250;

/** The learner's year, told slide by slide. */
export function VantuWrappedStoryScreen() {
  const text = useText();
  const {top} = useSafeAreaInsets();
  const {width} = useWindowSize();
  const story = useVantuWrappedStory();
  const {changeSlide, position, share, stats} = story;
  // Also the key of the animated body below. Without a new key the view would be kept, and its
  // entering animation would not play again for the next slide.
  const slideIndex = position.index;

  // A sideways move past the tap distance starts the swipe, and an up or down move past it first
  // gives the swipe up. The callback sets React state, so it has to run on the JS thread.
  const pan = Gesture.Pan()
    .runOnJS(true)
    .activeOffsetX([-TAP_MAX_DISTANCE, TAP_MAX_DISTANCE])
    .failOffsetY([-TAP_MAX_DISTANCE, TAP_MAX_DISTANCE])
    .onEnd(({translationX, translationY}, hasSucceeded) => {
      // A gesture that was cut off can end here as well, with hasSucceeded false, and must not
      // turn the slide.
      if (hasSucceeded) changeSlide(index => getIndexAfterSwipe(index, translationX, translationY));
    });
  // Its x counts from the slide's edge: in a wide window the app is only a column of the page.
  const tap = Gesture.Tap()
    .runOnJS(true)
    .maxDistance(TAP_MAX_DISTANCE)
    .onEnd(({x}, hasSucceeded) => {
      // Swipe and tap are in a race, so one touch cannot count as both and skip a slide.
      if (hasSucceeded) changeSlide(index => getIndexAfterTap(index, x, width));
    });

  // The buttons stand beside the gesture detector, not inside it, so that a press on them is not
  // also read as a tap on the slide. The view in the detector must not be collapsed, since the
  // gestures are attached to its native view.
  return (
    <GestureHandlerRootView style={[styles.screen, {paddingTop: top + spacing.lg}]}>
      <StoryBackground slideIndex={slideIndex} />
      <StatusBar barStyle="light-content" />
      <StoryTopBar
        closeLabel={text('btn_close')}
        onClose={story.close}
        slideIndex={slideIndex}
        {...story.timer}
      />
      <Animated.View
        key={slideIndex}
        testID="VantuWrapped.Story.Body"
        entering={(position.isBack ? SlideInLeft : SlideInRight).duration(SLIDE_IN_MS)}
        style={styles.body}
      >
        <GestureDetector gesture={Gesture.Race(pan, tap)}>
          <View collapsable={false} style={styles.body}>
            <StorySlide slideIndex={slideIndex} stats={stats} />
          </View>
        </GestureDetector>
        <StoryButtons
          slideIndex={slideIndex}
          isStartEnabled={story.isStartEnabled}
          onStart={story.next}
          onNext={story.next}
          onShare={share.open}
          onClose={story.closeAfterLook}
        />
      </Animated.View>
      <VantuWrappedShareModal
        isOpen={share.isOpen}
        onClose={share.close}
        onShareResult={share.onShareResult}
        slide={getSlideId(slideIndex)}
        stats={stats}
      />
      <StoryLoadErrorSheet error={story.loadError} onRetry={story.retry} onClose={story.close} />
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  screen: {flex: 1, overflow: 'hidden', backgroundColor: colorTokens.neutralsDark[800]},
  body: {flex: 1},
});
