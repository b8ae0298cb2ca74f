import {useIsFocused} from '@react-navigation/native';
import {type ReactNode, useState} from 'react';
import {Pressable, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {ProgressBadgeSmall} from '@/curriculum/badges/ProgressBadgeSmall';
import {getBlockColors} from '@/curriculum/tiles/nodeLook';
import {MAX_CROWNS_PER_LESSON} from '@/curriculum/tiles/pathTiles';
import {ignoreSecondTap} from '@/ui/buttons/doubleTap';
import {useTheme} from '@/ui/theme/theme';
import {Entrance} from './Entrance';
import type {LessonTileProps} from './journeyLayout';
import {NewContentIndicatorSmall} from './NewContentIndicatorSmall';
import {
  HIGHLIGHT_SIZE,
  JourneyHighlight,
  OctagonTile,
  TILE_DEPTH,
  TILE_HEIGHT,
  TILE_WIDTH,
} from './Octagon';

/** A tile of the path: a key that goes down under the finger. */
export function JourneyPathBlock({
  blockState,
  blockVariant,
  crowns,
  icon,
  isGhost = false,
  progressIndicatorVariant,
  showHighlight = false,
  showProgress = false,
  showNewContent = isGhost,
  title,
  onPress,
  testID,
  style,
}: LessonTileProps & {style?: StyleProp<ViewStyle>}) {
  const {colors} = useTheme();
  const [firstCrowns] = useState(crowns);
  if (!blockVariant || blockVariant === 'empty') return null;
  const progress = (
    <ProgressBadgeSmall variant={progressIndicatorVariant} progress={crowns} isGhost={isGhost} />
  );
  const badge =
    crowns > firstCrowns ? (
      <NewCrowns key={crowns}>{progress}</NewCrowns>
    ) : (
      <View style={styles.badge}>{progress}</View>
    );
  const hasCrowns = showProgress && progressIndicatorVariant === 'crowns';
  const look = getBlockColors(colors, blockState, blockVariant);
  return (
    <Pressable
      testID={testID}
      onPress={onPress && ignoreSecondTap(() => onPress())}
      accessibilityRole="button"
      accessibilityLabel={hasCrowns ? `${title}, ${crowns}/${MAX_CROWNS_PER_LESSON}` : title}
      // The lesson that comes next. Phones call it selected.
      accessibilityState={{selected: showHighlight}}
      aria-current={showHighlight ? 'step' : undefined}
      style={[styles.tile, style]}
    >
      {({pressed}) => (
        <>
          <OctagonTile look={look} icon={icon} state={pressed ? 'pressed' : blockState} />
          {showHighlight ? (
            <View style={styles.highlight}>
              <JourneyHighlight />
            </View>
          ) : null}
          {showProgress ? badge : null}
          {showNewContent ? (
            <View style={styles.newContent}>
              <NewContentIndicatorSmall />
            </View>
          ) : null}
        </>
      )}
    </Pressable>
  );
}

/** Crowns are earned in a lesson; they arrive when the learner is back on the path. */
function NewCrowns({children}: {children: ReactNode}) {
  return (
    <Entrance kind="grow" isWaiting={!useIsFocused()} delay={400} style={styles.badge}>
      {children}
    </Entrance>
  );
}

const RING_MARGIN = (HIGHLIGHT_SIZE - TILE_WIDTH) / 2;

const styles = StyleSheet.create({
  tile: {width: TILE_WIDTH, height: TILE_HEIGHT + TILE_DEPTH, userSelect: 'none'},
  highlight: {position: 'absolute', top: -RING_MARGIN, left: -RING_MARGIN, pointerEvents: 'none'},
  badge: {
    position: 'absolute',
    top: -14,
    left: -RING_MARGIN,
    width: HIGHLIGHT_SIZE,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  newContent: {position: 'absolute', top: -10, right: -8, pointerEvents: 'none'},
});
