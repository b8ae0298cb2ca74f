import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import {ImageAssets} from '@/images/imageAssets';
import {vantuWrappedImages} from '@/images/vantuWrappedImages';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {colorTokens} from '@/ui/theme/colors';
import {radius} from '@/ui/theme/tokens';
import {getSlideId} from '../storySlides';
import {NightSky} from './NightSky';
import {GLOW_WIDTH, StoryGlow} from './StoryGlow';
import {isStatCardSlide, STAT_SLIDE_COLORS, STORY_BLUE} from './slideTexts';

/** The height of the screen that the intro was drawn for. */
const REFERENCE_HEIGHT = 844;
const DRIFT_MS = 9000;

/** What stands behind the slide, up to the edges of the screen. */
export function StoryBackground({slideIndex}: {slideIndex: number}) {
  const slide = getSlideId(slideIndex);
  const [height, setHeight] = useState(0);
  if (slide === 'summary') {
    return (
      <View style={styles.fill}>
        <NightSky />
        <View style={{alignItems: 'center'}}>
          <StoryGlow testID="VantuWrapped.Story.Glow" style={{width: GLOW_WIDTH}} />
        </View>
      </View>
    );
  }
  const look = isStatCardSlide(slide) ? STAT_SLIDE_COLORS[slide] : undefined;
  return (
    <View
      onLayout={({nativeEvent}) => setHeight(nativeEvent.layout.height)}
      style={[styles.fill, {backgroundColor: look?.ground ?? STORY_BLUE}]}
    >
      <DriftingShapes color={look?.shape ?? STAT_SLIDE_COLORS.lessons.shape} />
      {!look && height > 0 ? <StoryIntro screenHeight={height} /> : null}
    </View>
  );
}

/** Large soft circles that move slowly. */
function DriftingShapes({color}: {color: string}) {
  const drift = useSharedValue(0);
  useEffect(() => {
    const timing = {duration: DRIFT_MS, easing: Easing.inOut(Easing.sin)};
    drift.set(withRepeat(withTiming(1, timing), -1, true));
  }, [drift]);
  const first = useAnimatedStyle(() => ({
    transform: [{translateX: drift.get() * 60}, {translateY: drift.get() * 40}],
  }));
  const second = useAnimatedStyle(() => ({
    transform: [{translateX: drift.get() * -50}, {translateY: drift.get() * -70}],
  }));
  const circle = {backgroundColor: color, opacity: 0.22};
  return (
    <>
      <Animated.View style={[styles.circle, circle, {top: -110, left: -130}, first]} />
      <Animated.View style={[styles.circle, circle, {bottom: -60, right: -150}, second]} />
    </>
  );
}

export function StoryIntro({screenHeight}: {screenHeight: number}) {
  const scale = screenHeight / REFERENCE_HEIGHT;
  return (
    <>
      <View
        testID="VantuWrapped.Story.IntroLogo"
        aria-hidden
        style={[styles.pill, {top: 68 * scale, width: 168 * scale, height: 75 * scale}]}
      >
        <ImageBase
          source={ImageAssets.LOGO_VANTU}
          alt="Vantu"
          resizeMode="contain"
          style={{width: 136 * scale, height: 59 * scale}}
        />
      </View>
      <View aria-hidden style={[styles.art, {top: 180 * scale}]}>
        <ImageBase
          source={vantuWrappedImages.share2026End}
          alt=""
          resizeMode="contain"
          style={{width: 290 * scale, height: 169 * scale}}
        />
        <ImageBase
          source={vantuWrappedImages.shareSlideProjector}
          alt=""
          resizeMode="contain"
          style={{width: 300 * scale, height: 300 * scale}}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  fill: {position: 'absolute', inset: 0, overflow: 'hidden', pointerEvents: 'none'},
  circle: {position: 'absolute', width: 380, height: 380, borderRadius: 190},
  pill: {
    position: 'absolute',
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: colorTokens.common[50],
  },
  art: {position: 'absolute', alignSelf: 'center', alignItems: 'center'},
});
