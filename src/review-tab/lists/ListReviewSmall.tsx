/*
 * Draws a compact pressable row for the review lists, with a title, an optional subtitle, picture
 * and badge, and optionally a star about saved words. savedItem chooses between no star, one star
 * for all saved words and a star with the count of one unit. The counts are read from the store
 * inside the row, so it updates by itself when words are saved or removed.
 */
import type {ReactNode} from 'react';
import {type ImageSourcePropType, TouchableOpacity, View} from 'react-native';

import {ImageAssets} from '@/images/imageAssets';
import {unitNumber} from '@/lib/unitIds';
import {selectSavedWordCount, selectSavedWordsByUnit} from '@/review/favorites/savedWordLists';
import {useAppSelector} from '@/store/hooks';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {fillPlaceholder} from '@/ui/texts/formatLabel';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

/** What a row says about saved words. */
export const REVIEW_LIST_ITEM = {
  NONE: 'none',
  /** A star before the title. */
  SAVED: 'saved',
  /** A star with the number of the unit's saved words. */
  UNIT: 'unit',
} as const;

type ListReviewSmallProps = {
  /** A "%d" in it becomes the number of saved words. */
  title?: string;
  subtitle?: string;
  onPress: () => void;
  testID?: string;
  leftIcon?: ImageSourcePropType;
  badge?: ReactNode;
  /**
   * NONE by default. UNIT needs item as well, since the count is looked up by that unit.
   */
  savedItem?: (typeof REVIEW_LIST_ITEM)[keyof typeof REVIEW_LIST_ITEM];
  /** The unit of the row. */
  item?: string;
};

/**
 * Both title and item default to an empty string, so the lookups and the placeholder below can
 * work on strings without a check for undefined.
 */
export function ListReviewSmall({
  title = '',
  subtitle,
  onPress,
  testID = 'ListReviewSmall.pressable',
  leftIcon,
  badge,
  savedItem = REVIEW_LIST_ITEM.NONE,
  item = '',
}: ListReviewSmallProps) {
  const {background, common} = useTheme().colors;
  // The total over all units, not that of the row's unit. It fills the placeholder and lights the
  // star of SAVED rows; SavedOfUnit reads its own count.
  const savedCount = useAppSelector(selectSavedWordCount);
  // With 3 saved words, a title such as "Words (%d)" becomes "Words (3)". The result is also the
  // alt text of the star and the picture.
  const name = fillPlaceholder(title, '%d', savedCount);

  // The arrow is left out only for a row with a picture and no badge. This differs from
  // ListLessonMedium, where a badge removes the arrow: here the badge is followed by it.
  return (
    <TouchableOpacity
      testID={testID}
      accessibilityRole="button"
      onPress={onPress}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: spacing.base,
        minHeight: 64,
        paddingHorizontal: spacing.md,
        paddingVertical: spacing.base,
        borderWidth: 1,
        borderColor: background[100],
        borderRadius: radius.md,
        backgroundColor: common[50],
      }}
    >
      {savedItem === REVIEW_LIST_ITEM.SAVED ? (
        <Star alt={name} isLit={savedCount > 0} size={icon.md} />
      ) : null}
      {leftIcon ? (
        <ImageBase source={leftIcon} alt={name} style={{width: icon.xl, height: icon.xl}} />
      ) : null}
      <View style={{flex: 1, gap: spacing.xs}}>
        <VUText variant="label.md" color={common[700]}>
          {name}
        </VUText>
        {subtitle ? (
          <VUText variant="body.sm.default" color={common[550]}>
            {subtitle}
          </VUText>
        ) : null}
        {savedItem === REVIEW_LIST_ITEM.UNIT ? <SavedOfUnit unit={item} /> : null}
      </View>
      {badge}
      {badge || !leftIcon ? (
        <ImageBase
          source={ImageAssets.ICON_ARROW_RIGHT}
          alt="right arrow"
          style={{width: icon.md, height: icon.md}}
        />
      ) : null}
    </TouchableOpacity>
  );
}

/**
 * A component of its own, so the store is asked for counts by unit only in rows that show them.
 */
function SavedOfUnit({unit}: {unit: string}) {
  const {common, neutralsLight} = useTheme().colors;
  // The selector's result is keyed by unit number, so the id is converted first. A unit without an
  // entry counts as 0, which gives a dull star and a paler number.
  const count = useAppSelector(state => selectSavedWordsByUnit(state)[unitNumber(unit)] ?? 0);
  return (
    <View style={{flexDirection: 'row', alignItems: 'center', gap: spacing.xs}}>
      <Star alt="" isLit={count > 0} size={icon.sm} />
      <VUText variant="caption.default" color={count > 0 ? common[550] : neutralsLight[400]}>
        {count}
      </VUText>
    </View>
  );
}

/**
 * One picture serves both states: lit keeps its own colours, unlit is tinted with a background
 * shade. The alt text is empty in SavedOfUnit, where the number stands beside the star.
 */
function Star({alt, isLit, size}: {alt: string; isLit: boolean; size: number}) {
  const {background} = useTheme().colors;
  return (
    <ImageBase
      source={ImageAssets.IC_STAR_FILL_SMALL}
      alt={alt}
      tintColor={isLit ? undefined : background[100]}
      style={{width: size, height: size}}
    />
  );
}
