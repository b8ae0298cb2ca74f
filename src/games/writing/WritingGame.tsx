import {useEffect, useImperativeHandle, useRef, useState} from 'react';
import {View} from 'react-native';
import {selectUnitCharacters} from '@/content/selectors/unitContent';
import {BottomNavAnswerFeedback} from '@/exercise/answers/BottomNavAnswerFeedback';
import {GameTitleControls} from '@/exercise/answers/GameTitleControls';
import {CardLearnContent} from '@/exercise/card/CardLearnContent';
import type {CommonGameProps, SoundPlaying} from '@/exercise/contract';
import {BottomNavAnswerFeedbackVariant} from '@/exercise/frame/bottomKinds';
import {DRAW_FAIL_LIMIT, PLAY_ANIMATION, SHOW_GUIDE, WORD_ID, WRITING_MODE} from '@/lib/constants';
import {useOnMount} from '@/lib/useOnMount';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {uiActions} from '@/store/slices/ui';
import {useText} from '@/ui/texts/useLabels';
import {spacing} from '@/ui/theme/tokens';
import {useRecording} from '../useRecording';
import {useRenderSpan} from '../useRenderSpan';
import {useTimers} from '../useTimers';
import {MessageBoxSmall} from './MessageBoxSmall';
import type {WritingMode} from './useWritingGameData';
import {WritingGameBoard} from './WritingGameBoard';
import {WritingGameMenu} from './WritingGameMenu';

/** Lets the learner look at what they traced before it goes. */
const WRITE_AFTER_MS = 1000;

type WritingGameProps = Pick<CommonGameProps, 'currentGameData' | 'ref'> & {
  /** The character's key, which also names its recording. */
  gameIndex: string;
  setIsCorrectAnswer: (isCorrect: boolean) => void;
  setNumberOfWritingMistakes: (count: number) => void;
  onAnswer: () => void;
  onDisableContinueButton: () => void;
  onPressContinueButton: () => void;
  onFinish: (isDone: boolean) => void;
  /** Goes on past a character that can't be shown. */
  onSkip: () => void;
  onFlagIconPress?: () => void;
};

/** Teaches to write a character: the learner watches it, traces it and writes it by heart. */
export function WritingGame({
  gameIndex,
  currentGameData,
  ref,
  setIsCorrectAnswer,
  setNumberOfWritingMistakes,
  onAnswer,
  onDisableContinueButton,
  onPressContinueButton,
  onFinish,
  onSkip,
  onFlagIconPress,
}: WritingGameProps) {
  useRenderSpan('WritingGame');
  const dispatch = useAppDispatch();
  const text = useText();
  const later = useTimers();
  const character = useAppSelector(
    state => selectUnitCharacters(state, currentGameData.unit)[gameIndex],
  );
  const isPlayable = !!gameIndex && !!character?.path;
  const [mode, setMode] = useState<WritingMode>(PLAY_ANIMATION);
  const [failures, setFailures] = useState(0);
  const [isWritten, setIsWritten] = useState(false);
  const cancelSwitch = useRef<(() => void) | undefined>(undefined);

  const [soundPlaying, setSoundPlaying] = useState<SoundPlaying>(null);
  const {voiceSpeed, isSoundAutoPlayOn, playRecording, playRightAnswerEffect} = useRecording({
    currentGameData,
    setSoundPlaying,
  });
  const playCharacter = () => void playRecording(gameIndex);
  // biome-ignore lint/correctness/useExhaustiveDependencies: at the start, and to try a new speed
  useEffect(() => {
    if (isPlayable && isSoundAutoPlayOn) playCharacter();
  }, [voiceSpeed]);

  useOnMount(() => {
    if (!isPlayable) onSkip();
  });

  useImperativeHandle(ref, () => ({
    onContinueHandler() {
      setIsCorrectAnswer(true);
      onFinish(true);
    },
    onErrorIconPress() {
      dispatch(uiActions.updateErrorReportPhrases([{id: [gameIndex], name: WORD_ID}]));
    },
  }));

  function choose(chosen: WritingMode) {
    cancelSwitch.current?.();
    setIsWritten(false);
    onDisableContinueButton();
    setFailures(0);
    setMode(chosen);
  }

  function finishBoard(isRight: boolean) {
    if (!isRight) {
      if (mode === WRITING_MODE && failures < DRAW_FAIL_LIMIT) setFailures(failures + 1);
      else onFinish(false);
    } else if (mode === SHOW_GUIDE) {
      cancelSwitch.current = later(() => setMode(WRITING_MODE), WRITE_AFTER_MS);
    } else {
      setNumberOfWritingMistakes(failures);
      setFailures(0);
      setIsWritten(true);
      playRightAnswerEffect();
      onAnswer();
    }
  }

  if (!isPlayable) return null;
  return (
    <View testID="WritingGame" style={{flex: 1, paddingHorizontal: spacing.md}}>
      <GameTitleControls
        title={text('writing_txt_title')}
        containerStyle={{paddingVertical: spacing.sm}}
      />
      <CardLearnContent
        variant="default"
        isSingleBox
        isTop
        isBottom
        isVolumeShown
        label={character.transcript}
        soundPlaying={soundPlaying}
        onPressFunctions={{onContainerPress: playCharacter, onPlayPress: playCharacter}}
      />
      <WritingGameMenu mode={mode} isDisabled={isWritten} onChoose={choose} />
      <WritingGameBoard
        character={character}
        mode={mode}
        failures={failures}
        onAnimationFinished={() => setMode(SHOW_GUIDE)}
        onFinish={finishBoard}
      />
      <MessageBoxSmall mode={mode} isEmpty={isWritten} />
      {isWritten ? (
        <BottomNavAnswerFeedback
          variant={BottomNavAnswerFeedbackVariant.SUCCESS}
          isWritingGame
          onInfoIconPress={onFlagIconPress}
          onPressContinueButton={onPressContinueButton}
        />
      ) : null}
    </View>
  );
}
