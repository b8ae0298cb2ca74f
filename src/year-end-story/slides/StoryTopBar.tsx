import {useEffect} from 'react';
import {StyleSheet, View} from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import {ImageAssets} from '@/images/imageAssets';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {IcClose} from '@/ui/pictures/IcClose';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {colorTokens} from '@/ui/theme/colors';
import {radius, spacing} from '@/ui/theme/tokens';
import {getSegmentFill, LAST_SLIDE, STORY_SEGMENT_COUNT, STORY_SLIDE_MS} from '../storySlides';

type TimerState = {isRunning: boolean; remainingMs: number};
type StoryTopBarProps = TimerState & {closeLabel: string; onClose: () => void; slideIndex: number};

const SEGMENTS = Array.from({length: STORY_SEGMENT_COUNT}, (_, index) => index + 1);
const LAST_FILL_MS = 400;

export function StoryTopBar({closeLabel, onClose, slideIndex, ...timer}: StoryTopBarProps) {
  const isIntro = slideIndex === 0;
  return (
    <View style={{gap: spacing.sm}}>
      {isIntro ? null : <StoryProgress slideIndex={slideIndex} {...timer} />}
      <View style={styles.row}>
        <PressableBase
          isFullWidth={false}
          accessibilityRole="button"
          accessibilityLabel={closeLabel}
          testID="VantuWrapped.Story.Close"
          onPress={onClose}
          style={styles.close}
        >
          <IcClose color={colorTokens.common[50]} />
        </PressableBase>
        {isIntro ? null : (
          <View style={styles.pill}>
            <ImageBase
              source={ImageAssets.LOGO_VANTU}
              alt="Vantu"
              resizeMode="contain"
              style={{width: 84, height: 36}}
            />
          </View>
        )}
      </View>
    </View>
  );
}

export function StoryProgress({slideIndex, ...timer}: TimerState & {slideIndex: number}) {
  return (
    <View style={styles.segments}>
      {SEGMENTS.map(segment => {
        const fill = getSegmentFill(segment, slideIndex);
        const isEnd = slideIndex === LAST_SLIDE && segment === slideIndex;
        return (
          <View key={segment} style={styles.track}>
            {isEnd ? (
              <FillingSegment isRunning remainingMs={STORY_SLIDE_MS} durationMs={LAST_FILL_MS} />
            ) : fill === 'filling' ? (
              <FillingSegment key={slideIndex} {...timer} />
            ) : fill === 'full' ? (
              <View style={styles.fill} />
            ) : null}
          </View>
        );
      })}
    </View>
  );
}

/** Fills by itself, so that it runs smoothly whatever else the app does. */
export function FillingSegment({
  isRunning,
  remainingMs,
  durationMs,
}: TimerState & {durationMs?: number}) {
  const part = useSharedValue(1 - remainingMs / STORY_SLIDE_MS);
  useEffect(() => {
    if (!isRunning) {
      cancelAnimation(part);
      return;
    }
    part.set(1 - remainingMs / STORY_SLIDE_MS);
    part.set(
      withTiming(1, {
        duration: durationMs ?? remainingMs,
        easing: Easing.linear,
        // It tells the time, so it also runs for those who want less motion.
        reduceMotion: ReduceMotion.Never,
      }),
    );
  }, [part, isRunning, remainingMs, durationMs]);
  const place = useAnimatedStyle(() => ({
    transform: [{translateX: `${(part.get() - 1) * 100}%`}],
  }));
  return <Animated.View style={[styles.fill, place]} />;
}

const styles = StyleSheet.create({
  row: {minHeight: 48, alignItems: 'center', justifyContent: 'center'},
  close: {
    position: 'absolute',
    left: spacing.sm,
    top: 0,
    width: 48,
    height: 48,
    borderRadius: radius.round,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(249,250,251,0.08)',
  },
  pill: {
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    borderRadius: radius.round,
    backgroundColor: colorTokens.common[50],
  },
  segments: {flexDirection: 'row', gap: spacing.xs, paddingHorizontal: spacing.md},
  track: {
    flex: 1,
    height: 4,
    borderRadius: radius.md,
    overflow: 'hidden',
    backgroundColor: 'rgba(255,255,255,0.35)',
  },
  fill: {width: '100%', height: '100%', backgroundColor: colorTokens.common[50]},
});
