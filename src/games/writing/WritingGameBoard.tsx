import type {CharacterRecord} from '@/content/selectors/contentItems';
import {DRAW_FAIL_LIMIT, PLAY_ANIMATION, SHOW_GUIDE, WRITING_MODE} from '@/lib/constants';
import {useTheme} from '@/ui/theme/theme';
import type {WritingMode} from './useWritingGameData';
import {WritingCanvas, type WritingCanvasProps} from './WritingCanvas';

type WritingGameBoardProps = Pick<WritingCanvasProps, 'onAnimationFinished' | 'onFinish'> & {
  character: CharacterRecord;
  mode: WritingMode;
  /** Strokes that went wrong while the learner wrote by heart. */
  failures: number;
};

/** The board as each mode shows it: with the model, with the guide, or empty. */
export function WritingGameBoard({
  character: {path = '', guide},
  mode,
  failures,
  ...events
}: WritingGameBoardProps) {
  const {neutralsLight} = useTheme().colors;
  return (
    <WritingCanvas
      // Each mode begins with a clean board.
      key={mode}
      {...events}
      coordinates={path}
      guideCoordinates={guide || path}
      isModeAnimation={mode === PLAY_ANIMATION}
      isShowGuide={mode === SHOW_GUIDE || failures === DRAW_FAIL_LIMIT}
      strokeColor={mode === WRITING_MODE ? undefined : neutralsLight[100]}
    />
  );
}
