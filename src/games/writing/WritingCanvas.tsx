import {useState} from 'react';
import {type LayoutChangeEvent, StyleSheet, View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {Character} from './Character';
import {DrawingSurface} from './DrawingSurface';
import {getCorrectIndex} from './getCorrectIndex';
import {createStrokes, type Point, parseSvg} from './strokes';

/** The part of the board's height that the character takes. */
const CHARACTER_PART = 0.9;

export type WritingCanvasProps = {
  /** Path data of the character in a square of 100 units. */
  coordinates: string;
  guideCoordinates: string;
  /** Writes the character; nothing can be drawn meanwhile. */
  isModeAnimation: boolean;
  isShowGuide: boolean;
  /** Of the strokes that are still to be drawn. */
  strokeColor?: string;
  onAnimationFinished: () => void;
  /** A stroke was wrong, or the last one was right. */
  onFinish: (isRight: boolean) => void;
};

/** The board on which a character is shown and drawn. */
export function WritingCanvas({
  coordinates,
  guideCoordinates,
  isModeAnimation,
  isShowGuide,
  strokeColor,
  onAnimationFinished,
  onFinish,
}: WritingCanvasProps) {
  const {primary} = useTheme().colors;
  const [model] = useState(() => parseSvg(coordinates));
  const [guide] = useState(() => parseSvg(guideCoordinates));
  const [board, setBoard] = useState({width: 0, height: 0});
  const [drawn, setDrawn] = useState<readonly boolean[]>([]);
  // A tall board may be narrower than the character would be high.
  const size = Math.min(CHARACTER_PART * board.height, board.width);

  function measure({nativeEvent: {layout}}: LayoutChangeEvent) {
    const {width, height} = layout;
    if (width === board.width && height === board.height) return;
    setBoard({width, height});
    setDrawn(guide.map(() => false));
  }

  function judge(line: Point[]) {
    const [first] = line;
    if (!first) return;
    const points = line.map(({x, y}) => `${x} ${y}`).join(',');
    const index = getCorrectIndex(drawn, points, model, size, first.x, first.y);
    if (index === undefined) return;
    if (index === false) {
      onFinish(false);
      return;
    }
    setDrawn(drawn.map((isDrawn, place) => isDrawn || place === index));
    if (index === drawn.length - 1) onFinish(true);
  }

  const square = {position: 'absolute', width: size, height: size} as const;
  const strokes = size ? createStrokes(model, size).strokes : [];
  return (
    <View testID="WritingCanvas" style={styles.board}>
      <ImageBase
        source={ImageAssets.WRITING_GRAPH}
        alt=""
        resizeMode="stretch"
        style={styles.graph}
      />
      <View onLayout={measure} style={styles.area}>
        {size ? (
          <>
            <Character
              style={square}
              coordinates={strokes}
              correctCoordinates={drawn}
              guideCoordinates={createStrokes(guide, size).strokes}
              isShowGuide={isShowGuide}
              strokeColor={strokeColor}
            />
            {isModeAnimation ? (
              <Character
                key={size}
                style={square}
                coordinates={strokes}
                correctCoordinates={drawn}
                isWritten
                strokeColor={primary[500]}
                onAnimationFinished={onAnimationFinished}
              />
            ) : (
              <DrawingSurface color={primary[500]} onLine={judge} />
            )}
          </>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  board: {flex: 1, marginVertical: 20},
  graph: {position: 'absolute', width: '100%', height: '100%'},
  area: {flex: 1, alignItems: 'center', justifyContent: 'center'},
});
