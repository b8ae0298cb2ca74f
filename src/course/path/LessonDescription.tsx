/*
 * Draws a card with a lesson's title and, if asked, its unit, icon and progress. The game type
 * picks the look: it is turned into a tile variant and a badge variant, and the tile variant then
 * gives the background and icon colours. The card keeps no state; what it shows follows from its
 * props and the theme.
 */
import {StyleSheet, View} from 'react-native';
import {ProgressBadgeSmall} from '@/curriculum/badges/ProgressBadgeSmall';
import {getBlockColors, getPathNodeBehavior} from '@/curriculum/tiles/nodeLook';
import {useTheme} from '@/ui/theme/theme';
import {icon as iconSizes, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {BlockIcon} from '../journey/BlockIcon';

export type LessonDescriptionProps = {
  /**
   * With 'noProgress' the badge row is left out, whatever value progress has.
   */
  variant: 'progress' | 'noProgress';
  /**
   * Drawn only together with showIcon; a missing or empty icon leaves out the whole circle, not
   * just the picture in it.
   */
  icon?: string;
  unit: string;
  lesson: string;
  showUnit?: boolean;
  showIcon?: boolean;
  /** Crowns. */
  progress?: number;
  /**
   * Passed on to the progress badge alone; the colours of the card do not change with it.
   */
  isGhost?: boolean;
  gameType?: string;
};

/** The card that names the chosen lesson before it starts. */
export function LessonDescription({
  variant,
  icon,
  unit,
  lesson,
  showUnit = false,
  showIcon = false,
  progress = 0,
  isGhost = false,
  gameType = '',
}: LessonDescriptionProps) {
  const {colors} = useTheme();
  const {background, common} = colors;
  // A missing game type arrives here as an empty string, so the lookup is given a string in either
  // case.
  const {progressIndicator, tileVariant} = getPathNodeBehavior(gameType);
  const {imageColor, bg} = getBlockColors(colors, 'default', tileVariant);
  return (
    <View style={[styles.card, {borderColor: background[100], backgroundColor: bg}]}>
      {showIcon && icon ? (
        <View style={[styles.icon, {backgroundColor: common[50]}]}>
          <BlockIcon icon={icon} colorFill={imageColor} />
        </View>
      ) : null}
      <View style={styles.texts}>
        {showUnit ? (
          <VUText
            variant="body.sm.default"
            color={background[550]}
            testID="ModalLessonJourney.UnitTitle"
          >
            {unit}
          </VUText>
        ) : null}
        <VUText
          variant="label.md"
          color={background[700]}
          testID={`ModalLessonJourney.LessonTitle.${lesson}`}
        >
          {lesson}
        </VUText>
        {variant === 'progress' ? (
          <View style={{flexDirection: 'row', marginTop: spacing.xs}}>
            <ProgressBadgeSmall variant={progressIndicator} progress={progress} isGhost={isGhost} />
          </View>
        ) : null}
      </View>
    </View>
  );
}

/**
 * The minimum height of the text column keeps a card with nothing but a title from shrinking, and
 * the title stays centred in it.
 */
const styles = StyleSheet.create({
  card: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    borderWidth: 1,
    borderRadius: radius.md,
    padding: spacing.md,
    marginBottom: spacing.md,
  },
  icon: {
    width: iconSizes.xxxl,
    height: iconSizes.xxxl,
    borderRadius: radius.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: {flex: 1, minHeight: 83, justifyContent: 'center'},
});
