import type {Ref} from 'react';
import {StyleSheet, View, type ViewStyle} from 'react-native';
import {GestureDetector, type PanGesture} from 'react-native-gesture-handler';
import Animated, {type AnimatedStyle} from 'react-native-reanimated';
import {ImageAssets} from '@/images/imageAssets';
import {claimTouches} from '@/platform/device/claimTouches';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {POP_IN} from '../feedback/popIn';

type LaneSortCardProps = {
  word: string;
  translation: string;
  wrongLabel: string;
  countLabel: string;
  /** At most two are drawn. */
  cardsBehind: number;
  isWrong: boolean;
  gesture: PanGesture;
  cardStyle: AnimatedStyle<ViewStyle>;
  cardRef: Ref<View>;
};

const CARD_HEIGHT = 96;
const STEP = 6;
const SPACE_BELOW = 2 * STEP + spacing.base;
/** With the space to the lanes. */
export const PILE_HEIGHT = CARD_HEIGHT + SPACE_BELOW;

/** The pile of cards, whose top one can be dragged. */
export function LaneSortCard({
  word,
  translation,
  wrongLabel,
  countLabel,
  cardsBehind,
  isWrong,
  gesture,
  cardStyle,
  cardRef,
}: LaneSortCardProps) {
  const {common, neutralsDark, neutralsLight, redDark, redLight, secondary} = useTheme().colors;
  const border = isWrong ? redLight[500] : secondary[500];
  const blank = [styles.card, {borderColor: neutralsLight[200], backgroundColor: common[50]}];
  return (
    <View testID="LaneSort.Card" style={styles.pile}>
      {cardsBehind > 1 ? <View style={[blank, styles.back]} /> : null}
      {cardsBehind > 0 ? <View style={[blank, styles.middle]} /> : null}
      {/* It stays where it is, so that the place of the card can be measured while it moves. */}
      <View ref={cardRef} collapsable={false}>
        <GestureDetector gesture={gesture}>
          <Animated.View style={cardStyle}>
            <Animated.View
              key={word}
              style={[
                styles.card,
                styles.top,
                {
                  borderColor: border,
                  backgroundColor: isWrong ? redLight[100] : secondary[20],
                },
                POP_IN,
              ]}
            >
              <View ref={claimTouches} style={styles.content}>
                <VUText variant="target.lg.emphasized" color={common[700]} style={styles.text}>
                  {word}
                </VUText>
                {isWrong ? (
                  <VUText
                    testID="LaneSort.Card.Wrong"
                    variant="body.sm.emphasized"
                    color={redDark[600]}
                    style={styles.text}
                  >
                    {wrongLabel}
                  </VUText>
                ) : (
                  <VUText
                    variant="body.sm.default"
                    color={neutralsDark[200]}
                    style={[styles.text, {fontStyle: 'italic'}]}
                  >
                    {translation}
                  </VUText>
                )}
              </View>
              <ImageBase
                source={ImageAssets.IC_GRIP_OUTLINE_16}
                tintColor={border}
                style={styles.grip}
              />
              <VUText variant="caption.default" color={neutralsDark[200]} style={styles.count}>
                {countLabel}
              </VUText>
            </Animated.View>
          </Animated.View>
        </GestureDetector>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Above the lanes, over which the card is dragged.
  pile: {zIndex: 1, marginBottom: SPACE_BELOW},
  card: {borderWidth: 2, borderRadius: radius.md},
  back: {
    position: 'absolute',
    right: spacing.lg,
    bottom: -2 * STEP,
    left: spacing.lg,
    height: CARD_HEIGHT,
  },
  middle: {
    position: 'absolute',
    right: spacing.base,
    bottom: -STEP,
    left: spacing.base,
    height: CARD_HEIGHT,
  },
  top: {minHeight: CARD_HEIGHT, boxShadow: '0 4px 6px rgba(0, 0, 0, 0.12)'},
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.base,
  },
  text: {textAlign: 'center'},
  grip: {position: 'absolute', top: spacing.sm, right: spacing.sm, width: icon.sm, height: icon.sm},
  count: {position: 'absolute', right: spacing.sm, bottom: spacing.xs, fontSize: 11},
});
