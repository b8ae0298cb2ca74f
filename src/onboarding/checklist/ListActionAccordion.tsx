import {Pressable, View} from 'react-native';
import Animated, {
  Easing,
  FadeIn,
  FadeOut,
  LinearTransition,
  useAnimatedStyle,
  withTiming,
} from 'react-native-reanimated';
import {ImageAssets} from '@/images/imageAssets';
import {useLayoutMotion} from '@/ui/animation/useLayoutMotion';
import {ButtonSmall} from '@/ui/buttons/ButtonSmall';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

const TURN = {duration: 250, easing: Easing.inOut(Easing.quad)};

type ListActionAccordionProps = {
  variant: 'complete' | 'locked' | 'incomplete';
  title: string;
  description: string;
  buttonText: string;
  isShowDescription: boolean;
  isExpanded: boolean;
  onToggle: () => void;
  onPress: () => void;
  testID?: string;
};

/** A task. One that is open can be unfolded, and leads to the place where it is done. */
export function ListActionAccordion({
  variant,
  title,
  description,
  buttonText,
  isShowDescription,
  isExpanded,
  onToggle,
  onPress,
  testID,
}: ListActionAccordionProps) {
  const {background, common} = useTheme().colors;
  const isDone = variant === 'complete';
  const canOpen = variant === 'incomplete';
  const layoutMotion = useLayoutMotion(LinearTransition);
  const turned = useAnimatedStyle(() => ({
    transform: [{rotate: withTiming(isExpanded ? '180deg' : '0deg', TURN)}],
  }));
  return (
    <Animated.View
      layout={layoutMotion}
      style={{borderRadius: radius.base, backgroundColor: common[50]}}
    >
      <Pressable
        testID={testID}
        disabled={!canOpen}
        accessibilityRole={canOpen ? 'button' : undefined}
        accessibilityState={canOpen ? {expanded: isExpanded} : undefined}
        onPress={onToggle}
        style={{
          flexDirection: 'row',
          gap: spacing.base,
          padding: spacing.md,
        }}
      >
        <ImageBase
          source={isDone ? ImageAssets.IC_CHECKMARK_COMPLETE : ImageAssets.IC_CHECKMARK_INCOMPLETE}
          alt={`${variant} checkmark icon`}
          style={{width: icon.md, height: icon.md}}
        />
        <View style={{flex: 1, alignItems: 'flex-start'}}>
          <VUText variant="body.md.emphasized" color={isDone ? background[300] : common[700]}>
            {title}
          </VUText>
          {isShowDescription && description ? (
            <VUText variant="body.sm.default" color={isDone ? background[300] : common[550]}>
              {description}
            </VUText>
          ) : null}
        </View>
        {canOpen ? (
          <Animated.View style={[{height: icon.md, justifyContent: 'center'}, turned]}>
            <ImageBase
              source={ImageAssets.IC_CHEVRON_DOWN}
              alt="chevron icon"
              style={{width: icon.sm, height: icon.sm}}
            />
          </Animated.View>
        ) : null}
      </Pressable>
      {/* Beside the row, not in it: a button inside another is out of reach for a screen reader. */}
      {isExpanded ? (
        <Animated.View
          entering={FadeIn}
          exiting={FadeOut}
          style={{
            alignItems: 'flex-start',
            marginTop: -spacing.xs,
            marginLeft: spacing.md + icon.md + spacing.base,
            marginBottom: spacing.md,
          }}
        >
          <ButtonSmall onPress={onPress}>{buttonText}</ButtonSmall>
        </Animated.View>
      ) : null}
    </Animated.View>
  );
}
