import {useEffect} from 'react';
import {StyleSheet, View} from 'react-native';
import {JOURNEY_PATH_HEIGHT, SCREEN_WIDTH_RATIO} from '@/curriculum/tiles/pathTiles';
import {useWindowSize} from '@/platform/device/windowSize';
import {FadeInBlock} from './Entrance';
import {JourneyPathBlock} from './JourneyPathBlock';
import {JourneyPathLine} from './JourneyPathLine';
import type {JourneyRowData, LessonTileProps} from './journeyLayout';
import {TILE_HEIGHT, TILE_WIDTH} from './Octagon';

/** From the row's side to the line that runs down there. */
const SIDE_INSET = 0.119;

/** Where the tile on the path stands by the way of the line; beside it, in the centre, there is room for an island. */
const SIDES: Readonly<Record<string, 'left' | 'right'>> = {'1': 'right', '3': 'left'};

/** One row of the path: its piece of the line, the tile on it and an island beside it. */
export function JourneyPathRow({
  variant,
  state,
  toState = state,
  tileOne,
  tileTwo,
}: Omit<JourneyRowData, 'key'>) {
  const width = useWindowSize().width * SCREEN_WIDTH_RATIO;
  const [pathType = '0', tiles] = variant.split('.');
  const hasTiles = tiles !== 'null';
  const side = SIDES[pathType];
  const island = hasTiles && side ? tileTwo : undefined;

  const onImpression = island?.onImpression;
  useEffect(() => onImpression?.(), [onImpression]);

  const centre = width / 2;
  const inset = width * SIDE_INSET;
  const mainX = side ? {left: inset, right: width - inset}[side] : centre;
  return (
    <View style={[styles.row, {width}]}>
      <JourneyPathLine variant={pathType} fromState={state} toState={toState} width={width} />
      {hasTiles ? <Slot tile={tileOne} x={mainX} /> : null}
      <Slot tile={island} x={centre} />
    </View>
  );
}

function Slot({tile, x}: {tile?: LessonTileProps; x: number}) {
  if (!tile) return null;
  const place = [styles.slot, {left: x - TILE_WIDTH / 2}];
  // Pages and islands may come later than the lessons, when it is known which of them exist.
  return tile.progressIndicatorVariant === 'checkmark' ? (
    <FadeInBlock style={place}>
      <JourneyPathBlock {...tile} />
    </FadeInBlock>
  ) : (
    <JourneyPathBlock {...tile} style={place} />
  );
}

const styles = StyleSheet.create({
  row: {height: JOURNEY_PATH_HEIGHT, alignSelf: 'center'},
  slot: {position: 'absolute', top: (JOURNEY_PATH_HEIGHT - TILE_HEIGHT) / 2},
});
