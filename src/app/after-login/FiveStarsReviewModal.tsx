import {useEffect, useState} from 'react';
import {Pressable, View} from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {ImageAssets} from '@/images/imageAssets';
import {useWindowSize} from '@/platform/device/windowSize';
import {isIOS} from '@/platform/platformConstant';
import {useReduceMotion} from '@/platform/system/reducedMotion';
import {useAppDispatch} from '@/store/hooks';
import {updateIsFiveStarReviewsShown} from '@/store/slices/localSettings';
import {VUButton} from '@/ui/buttons/VUButton';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {ModalBase} from '@/ui/sheets/ModalBase';
import {useText} from '@/ui/texts/useLabels';
import {appBoldFontFamily} from '@/ui/theme/olderLayout';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUPlainText} from '@/ui/typography/VUPlainText';
import {TESTIMONIALS, type Testimonial} from './testimonials';

const PASS_MS = 37_000;
/** Under each card. One copy of the list with its gaps is one pass, so the jump back can't be seen. */
const GAP = 10;
/** The panel's height on a screen of this height; it grows with the screen. */
const PANEL_HEIGHT = 150;
const REFERENCE_HEIGHT = 680;

/** What other learners say, drifting by until the learner goes on. */
export function FiveStarsReviewModal() {
  const dispatch = useAppDispatch();
  const text = useText();
  const {common, neutralsLight} = useTheme().colors;
  const {bottom} = useSafeAreaInsets();
  const {height} = useWindowSize();
  const panelHeight = (PANEL_HEIGHT * height) / REFERENCE_HEIGHT + (isIOS ? 0 : bottom);
  const {columnStyle, onCardHeight, togglePause} = useEndlessScroll();

  return (
    <ModalBase isOpen animationPreset="slide">
      <View style={{flex: 1, overflow: 'hidden', backgroundColor: neutralsLight[100]}}>
        <Pressable
          testID="FiveStarsReviewModal.Overlay"
          accessibilityRole="button"
          accessibilityLabel="Pause or resume"
          style={{flex: 1, outlineWidth: 0}}
          onPress={togglePause}
        >
          <Animated.View style={[{padding: spacing.md}, columnStyle]}>
            {TESTIMONIALS.map(testimonial => (
              <Card
                key={testimonial.id}
                {...testimonial}
                onHeight={cardHeight => onCardHeight(testimonial.id, cardHeight)}
              />
            ))}
            {TESTIMONIALS.map(testimonial => (
              <Card key={testimonial.id} {...testimonial} />
            ))}
          </Animated.View>
        </Pressable>
        <View
          style={{
            position: 'absolute',
            right: 0,
            bottom: 0,
            left: 0,
            height: panelHeight,
            justifyContent: 'space-evenly',
            paddingHorizontal: spacing.md,
            paddingBottom: isIOS ? 0 : bottom,
            backgroundColor: common[50],
            borderTopWidth: 2,
            borderTopColor: neutralsLight[200],
            boxShadow: '0 -4px 16px rgba(61, 80, 92, 0.2)',
          }}
        >
          <VUPlainText
            customStyle={{fontSize: 22, fontFamily: appBoldFontFamily, textAlign: 'center'}}
          >
            15 427 Five Star Reviews
          </VUPlainText>
          <VUPlainText customStyle={{fontSize: 15, textAlign: 'center'}}>
            Join and see why thousands love Vantu!
          </VUPlainText>
          <VUButton
            testID="FiveStarsReviewModal.ContinueButton"
            textStyle={{color: common[50], fontSize: 16, fontFamily: appBoldFontFamily}}
            onPress={() => dispatch(updateIsFiveStarReviewsShown(false))}
          >
            {text('btn_continue')}
          </VUButton>
        </View>
      </View>
    </ModalBase>
  );
}

function Card({title, desc, name, onHeight}: Testimonial & {onHeight?: (height: number) => void}) {
  const {common, neutralsDark, neutralsLight} = useTheme().colors;
  return (
    <View
      onLayout={event => onHeight?.(event.nativeEvent.layout.height)}
      style={{
        gap: spacing.sm,
        marginBottom: GAP,
        padding: spacing.md,
        backgroundColor: common[50],
        borderWidth: 1,
        borderColor: neutralsLight[200],
        borderRadius: radius.md,
      }}
    >
      <VUPlainText customStyle={{fontSize: 18, fontFamily: appBoldFontFamily}}>{title}</VUPlainText>
      <ImageBase
        source={ImageAssets.STAR_RATING}
        alt="Five star rating"
        resizeMode="contain"
        style={{width: 74, height: 14}}
      />
      <VUPlainText>{desc}</VUPlainText>
      <VUPlainText customStyle={{color: neutralsDark[200]}}>{name}</VUPlainText>
    </View>
  );
}

/** Moves the column up by one pass again and again; a tap holds it. */
function useEndlessScroll() {
  const isStill = useReduceMotion();
  const [isPaused, setIsPaused] = useState(false);
  const [heights, setHeights] = useState<Readonly<Record<number, number>>>({});
  const position = useSharedValue(0);

  const total = Object.values(heights).reduce((sum, height) => sum + height, 0);
  const distance = total > 0 ? total + GAP * TESTIMONIALS.length : 0;

  useEffect(() => {
    if (distance === 0 || isPaused || isStill) return;
    const pass = (duration: number) => withTiming(distance, {duration, easing: Easing.linear});
    const rest = Math.max(0, 1 - position.get() / distance);
    position.set(
      withSequence(
        pass(rest * PASS_MS),
        withRepeat(withSequence(withTiming(0, {duration: 0}), pass(PASS_MS)), -1),
      ),
    );
    return () => cancelAnimation(position);
  }, [distance, isPaused, isStill, position]);

  return {
    columnStyle: useAnimatedStyle(() => ({transform: [{translateY: -position.get()}]})),
    onCardHeight(id: number, height: number) {
      if (height > 0) setHeights(known => ({...known, [id]: height}));
    },
    togglePause: () => setIsPaused(paused => !paused),
  };
}
