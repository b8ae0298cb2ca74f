import {useState} from 'react';
import {type ImageSourcePropType, type LayoutChangeEvent, StyleSheet, View} from 'react-native';
import {CrownIcon} from '@/curriculum/badges/CrownIcon';
import {JOURNEY_PATH_HEIGHT} from '@/curriculum/tiles/pathTiles';
import {ImageAssets} from '@/images/imageAssets';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {NewContentIndicatorSmall} from './NewContentIndicatorSmall';

const LEAST_TAG_HEIGHT = 26;
const PICTURE = 80;
/** The width of a text such as "12/21" with its crown. */
const CROWNS = 56;

type JourneyUnitHeaderProps = {
  variant?: 'enabled' | 'inactive';
  image: ImageSourcePropType;
  title: string;
  crowns?: string;
  showCrowns?: boolean;
  showNewTag?: boolean;
  showTrailing?: boolean;
  showCheckmark?: boolean;
  unitNumber: number;
  /** Explains the new content; without it the card is not pressable. */
  onInfoPress?: () => void;
};

/** The card that opens a unit. It is as high as a row of the path. */
export function JourneyUnitHeader({
  variant = 'enabled',
  image,
  title,
  crowns = '',
  showCrowns,
  showNewTag,
  showTrailing,
  showCheckmark,
  unitNumber,
  onInfoPress,
}: JourneyUnitHeaderProps) {
  const {background, secondary} = useTheme().colors;
  const [tagHeight, setTagHeight] = useState(LEAST_TAG_HEIGHT);
  const isEnabled = variant === 'enabled';
  const testID = `CourseProgression.UnitHeader.${unitNumber}`;
  const look = [
    styles.card,
    isEnabled
      ? {backgroundColor: secondary[20], borderColor: secondary[200]}
      : {backgroundColor: background[20], borderColor: background[50]},
  ];
  // The title stands below the tag, also where there are no crowns beside it.
  const tagRow = showNewTag ? {minHeight: tagHeight} : null;
  const content = (
    <>
      <ImageBase
        source={image}
        alt={`${title || 'lesson'} unit icon`}
        style={[styles.picture, {opacity: isEnabled ? 1 : 0.4}]}
      />
      <View style={styles.middle}>
        {showCrowns && crowns && isEnabled ? (
          <View style={[styles.crowns, tagRow]}>
            <CrownIcon size="small" isActive />
            <VUText variant="caption.default" color={secondary[650]}>
              {crowns}
            </VUText>
          </View>
        ) : (
          <View style={tagRow} />
        )}
        <VUText
          variant="label.md"
          color={isEnabled ? secondary[800] : background[300]}
          numberOfLines={2}
          style={{marginTop: spacing.xs, marginBottom: showNewTag ? spacing.sm : 0}}
          testID={`${testID}.Title`}
        >
          {title}
        </VUText>
      </View>
      {showTrailing && showCheckmark ? (
        <ImageBase
          source={ImageAssets.ICON_CHECK_MARK}
          alt="completed unit"
          style={styles.checkmark}
        />
      ) : null}
      {showNewTag ? (
        <JourneyUnitHeaderNewContentTag
          onLayout={({nativeEvent}) =>
            setTagHeight(height => Math.max(height, Math.ceil(nativeEvent.layout.height)))
          }
        />
      ) : null}
    </>
  );
  return showNewTag && onInfoPress ? (
    <PressableBase testID={testID} onPress={onInfoPress} accessibilityRole="button" style={look}>
      {content}
    </PressableBase>
  ) : (
    <View testID={testID} style={look}>
      {content}
    </View>
  );
}

function JourneyUnitHeaderNewContentTag({
  onLayout,
}: {
  onLayout: (event: LayoutChangeEvent) => void;
}) {
  const text = useText();
  return (
    <View style={styles.tag} onLayout={onLayout}>
      <NewContentBadge text={text('txt_new_content')} />
      <ImageBase
        source={ImageAssets.ICON_INFO_24_LIGHT}
        alt="Information icon"
        style={{width: icon.md, height: icon.md}}
        testID="CourseProgression.UnitHeader.InfoIcon"
      />
    </View>
  );
}

function NewContentBadge({text}: {text: string}) {
  const {brand, common} = useTheme().colors;
  return (
    <View style={[styles.badge, {backgroundColor: brand[500]}]}>
      <NewContentIndicatorSmall size={16} fill={common[50]} stroke={brand[500]} />
      <VUText
        variant="caption.emphasized"
        color={common[50]}
        numberOfLines={1}
        style={{flexShrink: 1}}
      >
        {text}
      </VUText>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '100%',
    height: JOURNEY_PATH_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: radius.md,
    borderWidth: 2,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.base,
  },
  picture: {width: PICTURE, height: PICTURE, marginRight: spacing.md},
  middle: {flex: 1, justifyContent: 'center'},
  crowns: {flexDirection: 'row', alignItems: 'flex-end', gap: spacing.xs},
  checkmark: {width: icon.md, height: icon.md, marginLeft: spacing.sm},
  tag: {
    position: 'absolute',
    top: spacing.base,
    // A long text is cut before it hides the picture and the crowns.
    left: 2 * spacing.md + PICTURE + CROWNS,
    right: spacing.md,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: spacing.sm,
  },
  badge: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xs,
    padding: spacing.xs,
    borderRadius: radius.xs,
  },
});
