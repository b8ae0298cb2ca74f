import {Pressable, StyleSheet, View} from 'react-native';
import {useTheme} from '@/ui/theme/theme';
import {ProgressBadgeSmall} from '../progress-badges/ProgressBadgeSmall';
import {getBlockColors} from '../tiles/nodeLook';
import {BlockIcon} from './BlockIcon';
import type {LessonTileProps} from './journeyLayout';
import {NewContentIndicatorSmall} from './NewContentIndicatorSmall';
import {
  HIGHLIGHT_SIZE,
  JourneyHighlight,
  OctagonVectorSurface,
  TILE_HEIGHT,
  TILE_WIDTH,
} from './Octagon';

/** How far the face stands above its base; a pressed tile sinks by as much. */
const DEPTH = 8;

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
}: LessonTileProps) {
  const {colors} = useTheme();
  if (!blockVariant || blockVariant === 'empty') return null;
  const look = getBlockColors(colors, blockState, blockVariant);
  return (
    <Pressable
      testID={testID}
      onPress={onPress}
      accessibilityRole="button"
      accessibilityLabel={title}
      style={styles.tile}
    >
      {({pressed}) => (
        <>
          {pressed ? null : (
            <View style={styles.base}>
              <OctagonVectorSurface colorFill={look.border} colorStroke={look.border} />
            </View>
          )}
          <View style={[styles.face, pressed && styles.pressed]}>
            <OctagonVectorSurface colorFill={look.bg} colorStroke={look.topPathBorder} />
            <View style={styles.icon}>
              <BlockIcon icon={icon} colorFill={look.imageColor} />
            </View>
          </View>
          {showHighlight ? (
            <View style={styles.highlight}>
              <JourneyHighlight />
            </View>
          ) : null}
          {showProgress ? (
            <View style={styles.badge}>
              <ProgressBadgeSmall
                variant={progressIndicatorVariant}
                progress={crowns}
                isGhost={isGhost}
              />
            </View>
          ) : null}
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

const RING_MARGIN = (HIGHLIGHT_SIZE - TILE_WIDTH) / 2;

const styles = StyleSheet.create({
  tile: {width: TILE_WIDTH, height: TILE_HEIGHT + DEPTH, userSelect: 'none'},
  base: {position: 'absolute', top: DEPTH},
  face: {width: TILE_WIDTH, height: TILE_HEIGHT},
  pressed: {transform: [{translateY: DEPTH}]},
  icon: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center'},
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
