import {type ReactElement, useRef, useState} from 'react';
import {View} from 'react-native';
import {getLessonNumberCode} from '@/content/game-content/lessonItems';
import {clearAnswerState} from '@/exercise/answers/answerState';
import type {
  CommonGameProps,
  CurrentGameData,
  DialogueAnswer,
  GameAnswer,
  GameHandle,
  GameRunnerState,
  SoundPlaying,
} from '@/exercise/contract';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {OverlayHost} from '@/ui/OverlayHost';
import {initialRunnerState} from '../run/initialRunnerState';

/** What a game told its runner, in order: `['onFinish', false]`. */
export type RunnerCall = [name: string, ...args: unknown[]];

/** The props of all games together; pass on those that yours takes. */
type FakeGameProps = Required<CommonGameProps> & {
  selectedAnswer: string;
  soundPlaying: SoundPlaying;
  setSoundPlaying: (playing: SoundPlaying | ((playing: SoundPlaying) => SoundPlaying)) => void;
  onAnswer(): void;
  onClearAnswer(): void;
  onDeleteAnswer(): void;
  onFinish(done: boolean): void;
  onPressContinueButton(): void;
  onSelectAnswer(answer: string): void;
  onSkip(): void;
  setIsAnswerChecked(isChecked: boolean): void;
  setIsCorrectAnswer(
    isCorrect: boolean,
    answer?: GameAnswer | null,
    dialogueAnswer?: DialogueAnswer,
  ): void;
  setMainButtonEnabled(isEnabled: boolean): void;
};

type FakeRunnerProps = Partial<Pick<CurrentGameData, 'gameType' | 'lesson' | 'unit'>> & {
  /** The game under test. After `onFinish(true)` it is mounted afresh. */
  children: (props: FakeGameProps) => ReactElement;
  /** Collects what the game reports. */
  calls?: RunnerCall[];
};

/**
 * Plays one game as the lesson's runner would, for tests and for looking at a game alone:
 *
 *     const calls: RunnerCall[] = [];
 *     render(<FakeRunner calls={calls}>{props => <QuizGame {...props} gameIndex={0} />}</FakeRunner>);
 *     fireEvent.click(screen.getByTestId('GameContinueButton'));
 */
export function FakeRunner({
  children,
  calls = [],
  gameType = 'lesson',
  lesson = '01',
  unit = '01',
}: FakeRunnerProps) {
  const [states, setStates] = useState<GameRunnerState>(() => initialRunnerState());
  const [soundPlaying, setSoundPlaying] = useState<SoundPlaying>(null);
  const ref = useRef<GameHandle>(null);
  const change = (changes: Partial<GameRunnerState>) =>
    setStates(latest => ({...latest, ...changes}));
  const note = <Args extends unknown[]>(name: string, effect?: (...args: Args) => void) => {
    return (...args: Args) => {
      calls.push([name, ...args]);
      effect?.(...args);
    };
  };
  const setMainButtonEnabled = (isEnabled: boolean) => change({isMainButtonEnabled: isEnabled});
  const continueStep = () => {
    change({isAnswerChecked: true});
    ref.current?.onContinueHandler?.();
  };

  const props: FakeGameProps = {
    currentGameData: {
      gameType,
      lesson,
      lessonCode: String(getLessonNumberCode(gameType, lesson)),
      unit,
    },
    id: states.currentGameKey,
    ref,
    selectedAnswer: states.selectedAnswer,
    soundPlaying,
    setSoundPlaying,
    onAnswer: note('onAnswer', () => setMainButtonEnabled(true)),
    onClearAnswer: note('onClearAnswer', () => setStates(clearAnswerState)),
    onDeleteAnswer: note('onDeleteAnswer', () => setMainButtonEnabled(false)),
    onFinish: note('onFinish', done => {
      if (!done) return;
      setStates(latest => ({
        ...clearAnswerState(latest),
        currentGameKey: latest.currentGameKey + 1,
      }));
    }),
    onPressContinueButton: note('onPressContinueButton', continueStep),
    onSelectAnswer: note('onSelectAnswer', selectedAnswer =>
      change({selectedAnswer, isMainButtonEnabled: true}),
    ),
    onSkip: note('onSkip'),
    setIsAnswerChecked: note('setIsAnswerChecked', isAnswerChecked => change({isAnswerChecked})),
    setIsCorrectAnswer: note('setIsCorrectAnswer'),
    setMainButtonEnabled,
    setNumberOfMistakes: note('setNumberOfMistakes'),
    setNumberOfWritingMistakes: note('setNumberOfWritingMistakes'),
    setResultMode: note('setResultMode'),
  };

  return (
    <OverlayHost>
      <View key={states.currentGameKey} style={{flex: 1}}>
        {children(props)}
      </View>
      <ButtonLarge
        testID="GameContinueButton"
        disabled={!states.isMainButtonEnabled || states.isAnswerChecked}
        onPress={continueStep}
      >
        Continue
      </ButtonLarge>
    </OverlayHost>
  );
}
