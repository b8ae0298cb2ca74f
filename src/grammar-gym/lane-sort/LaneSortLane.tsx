/*
 * Draws one lane as a pressable box with its label and, below it, either the chips of the cards
 * sorted so far or a dashed hint. The flash decides the colours by way of useLook. The outer view
 * carries the ref and the layout callback, with which the parent measures where the lane is, so
 * that a dragged card can be matched to it. The lane decides nothing about right or wrong; it only
 * reports a press.
 */
import {type Ref, useRef} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import Animated from 'react-native-reanimated';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {POP_IN} from '../feedback/popIn';
import type {LaneSortExercise} from '../file/grammarGymFile';

/**
 * Hover is for a dragged card above the lane, the other two for an answer just given. Without a
 * flash the lane has its calm look.
 */
export type LaneFlash = 'hover' | 'right' | 'wrong';

type LaneSortLaneProps = {
  testID: string;
  label: string;
  subtitle?: string;
  /**
   * In the order of sorting, so the newest card is last and scrolling to the end brings it into
   * view.
   */
  sortedCards: readonly Pick<LaneSortExercise, 'id' | 'prompt'>[];
  dropHint: string;
  flash?: LaneFlash;
  onPress: () => void;
  /**
   * The view behind it is set to collapsable={false}: Android may otherwise flatten a view that
   * only does layout, and there would be nothing to measure.
   */
  viewRef: Ref<View>;
  onLayout: () => void;
};

/** A place for the cards of one kind. */
export function LaneSortLane({
  testID,
  label,
  subtitle,
  sortedCards,
  dropHint,
  flash,
  onPress,
  viewRef,
  onLayout,
}: LaneSortLaneProps) {
  const {common, neutralsDark} = useTheme().colors;
  const look = useLook(flash);
  const chips = useRef<ScrollView>(null);
  return (
    <View ref={viewRef} onLayout={onLayout} collapsable={false} style={styles.place}>
      <PressableBase
        testID={testID}
        accessibilityRole="button"
        onPress={onPress}
        style={[styles.lane, {borderColor: look.border, backgroundColor: look.ground}]}
      >
        <VUText variant="label.lg" color={common[700]} style={styles.text}>
          {label}
        </VUText>
        {subtitle ? (
          <VUText variant="caption.default" color={neutralsDark[200]} style={styles.text}>
            {subtitle}
          </VUText>
        ) : null}
        {sortedCards.length > 0 ? (
          // A full lane scrolls: were it to grow, the others would move under the dragged card.
          <ScrollView
            ref={chips}
            onContentSizeChange={() => chips.current?.scrollToEnd()}
            showsVerticalScrollIndicator={false}
            style={styles.rest}
            contentContainerStyle={styles.chips}
          >
            {sortedCards.map(({id, prompt}) => (
              <Chip key={id} text={prompt} />
            ))}
          </ScrollView>
        ) : (
          <View style={[styles.rest, styles.hint, {borderColor: look.hintBorder}]}>
            <VUText variant="caption.default" color={look.hintInk} style={styles.text}>
              {dropHint}
            </VUText>
          </View>
        )}
      </PressableBase>
    </View>
  );
}

/**
 * The list keys chips by id, so those already in the lane stay mounted when another card lands and
 * do not pop in again.
 */
function Chip({text}: {text: string}) {
  const {success} = useTheme().colors;
  return (
    <Animated.View
      style={[styles.chip, {borderColor: success[400], backgroundColor: success[50]}, POP_IN]}
    >
      <VUText variant="body.md.emphasized" color={success[800]} style={styles.text}>
        {text}
      </VUText>
    </Animated.View>
  );
}

/**
 * Ground and border colour the whole lane; the two hint colours show only while the lane is empty.
 */
function useLook(flash: LaneFlash | undefined) {
  const {neutralsDark, neutralsLight, redDark, redLight, secondary, success} = useTheme().colors;
  const calm = {
    ground: neutralsLight[50],
    border: neutralsLight[200],
    hintBorder: neutralsLight[200],
    hintInk: neutralsDark[200],
  };
  switch (flash) {
    case 'hover':
      return {
        ground: secondary[50],
        border: secondary[400],
        hintBorder: secondary[400],
        hintInk: secondary[650],
      };
    // The hint colours can stay calm: the card just sorted is in the lane by now, and its chip has
    // replaced the hint.
    case 'right':
      return {...calm, border: success[400]};
    // A wrong card does not stay, so an empty lane still shows its hint, which has to turn red
    // too.
    case 'wrong':
      return {
        ground: redLight[100],
        border: redLight[500],
        hintBorder: redLight[500],
        hintInk: redDark[600],
      };
    default:
      return calm;
  }
}

/**
 * place shares the row equally among the lanes, and rest gives the chips or the hint the height
 * left below the label.
 */
const styles = StyleSheet.create({
  place: {flex: 1},
  lane: {
    flex: 1,
    padding: spacing.sm,
    borderWidth: 2,
    borderRadius: radius.md,
    // The lane that was pressed answers with its colours.
    opacity: 1,
  },
  text: {textAlign: 'center'},
  rest: {flex: 1, marginTop: spacing.sm},
  // Room for a chip that swells as it lands.
  chips: {gap: 6, padding: spacing.xs},
  chip: {
    minHeight: 36,
    justifyContent: 'center',
    padding: spacing.xs,
    borderWidth: 2,
    borderRadius: 10,
  },
  hint: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderRadius: radius.base,
  },
});
