import type {Dispatch, ReactElement, RefObject, SetStateAction} from 'react';
import type {QuizSlot} from '@/content/game-content/quizSlots';
import type {ResultMode} from '@/lib/constants';
import type {GameType} from '@/lib/gameTypes';
import type {AzureMode} from '@/speaking/comparison/speakingPresets';

// What the runner, the builders of steps and the games agree on. The runner shows one step at a
// time; a game reports the choice, the verdict and its end through the props that its builder binds.

/** The session that a game belongs to. */
export type CurrentGameData = {
  gameType: GameType;
  /** Two digits, "01". */
  lesson: string;
  /** The key of the lesson's crowns: "7" for an exam, the lesson itself for a vocabulary lesson. */
  lessonCode: string;
  /** Two digits, "01". */
  unit: string;
};

export type AnswerWord = {name: string; transcript: string; translate: string; wordId: string};
export type AnswerSentence = {
  /** A list of words where a sentence can be followed word by word. */
  name: string | string[];
  sentenceId: string;
  transcript: string;
  translate: string;
};

/** What was asked, kept for the review after the lesson. */
export type GameAnswer = {word: AnswerWord; sentence: AnswerSentence | null};
export type DialogueAnswer = {formality: string; isCorrect: boolean; title: string};

/** What the shown game offers the runner, through `useImperativeHandle` on its `ref`. */
export type GameHandle = {
  /** The main button: checks the answer, and after the feedback finishes the step. */
  onContinueHandler?(): void;
  /** An error report opens: note what is on the screen. */
  onErrorIconPress?(): void;
  /** Settings, the question whether to leave, or another screen opens above the game. */
  onCovered?(): void;
  /** The tip over the step was dismissed. */
  onStartHandler?(): void;
  /** A second button beside the main one: past what only plays, back from what was checked. */
  onOptionalButtonHandler?(): void;
};

/** One step of a session: the game and how the runner frames it. */
export type GameElement = {
  /** Names a step of those that every newcomer sees. */
  key?: string;
  /** Keyed by the state's `currentGameKey`, so that every step starts afresh. */
  element: ReactElement;
  gameId?: GameType;
  /** What the step shows of the lesson; only the game uses it. */
  gameIndex?: number;
  isExam?: boolean;
  /** Without a title there is no main button, and the game ends its step itself. */
  mainButtonTitle?: string | null;
  /** The main button works without a choice. */
  mainButtonEnabled?: boolean;
  tipMessage?: string | null;
};

export type GameRunnerState = {
  /** From 0 to below 1, drawn once: what it decides is asked again in the pass over the mistakes. */
  chance: number;
  correctAnswers: GameAnswer[];
  currentGameIndex: number;
  /** Names the shown step; under a new key a step starts afresh. */
  currentGameKey: number;
  currentLives: number;
  dialogueAnswer: DialogueAnswer;
  incorrectAnswers: GameAnswer[];
  /** In the order of the wrong answers; a step may be in it twice. */
  incorrectGamesIndex: number[];
  isAnswerChecked: boolean;
  /** False while one step makes place for the next. */
  isGameModalVisible: boolean;
  isMainButtonEnabled: boolean;
  isShowingVantuMessage: boolean;
  numberOfCorrectAnswer: number;
  numberOfMistakes: number;
  numberOfWritingMistakes: number;
  /** "" while nothing is chosen. */
  selectedAnswer: string;
};

/** Every game gets these; builders spread them onto the game. */
export type CommonGameProps = {
  currentGameData: CurrentGameData;
  id: number;
  ref: RefObject<GameHandle | null>;
  /** Adds to the mistakes. Exams don't hand it on. */
  setNumberOfMistakes?: (count: number) => void;
  /** Sets the failed drawings of the step. */
  setNumberOfWritingMistakes?: (count: number) => void;
  setResultMode?: (mode: ResultMode) => void;
};

/** What the runner hands to the builders of steps. */
export type GameRunnerContext = {
  states: GameRunnerState;
  setStates(update: (states: GameRunnerState) => GameRunnerState): void;
  commonProps: Required<CommonGameProps>;
  gameRef: RefObject<GameHandle | null>;
  unit: string;
  lesson: string;
  isReviewExam: boolean;
  currentRandomizedUnitID?: number;
  currentRandomizedLessonID?: number;
  quizSlots?: readonly QuizSlot[];
  /** Goes on without a verdict. Count a mistake for a step that was skipped or closed. */
  advanceToNextGame(countMistake?: boolean): void;
  /** Gives a function that cancels the jump while it is pending. */
  navigateToGame(index: number): () => void;
  /** False as soon as an answer is wrong, true when the learner leaves the step. */
  onFinishCurrentGame(done: boolean): void;
  onPressContinueButton(force?: boolean): void;
  /** Opens the report of an error; without it no game draws a report flag. */
  onPressErrorReportIcons?: () => void;
  onSelectAnswer(answer: string): void;
  setIsCorrectAnswer(
    isCorrect: boolean,
    answer?: GameAnswer | null,
    dialogueAnswer?: DialogueAnswer,
  ): void;
  setIsHiddenProgressBar(isHidden: boolean): void;
  setNumberOfMistakes(count: number): void;
  setNumberOfWritingMistakes(count: number): void;
  setResultMode(mode: ResultMode): void;
};
export type GameStepContext = GameRunnerContext;

/** Grammar pages turn without the runner's change of steps. */
export type GrammarStepContext = GameStepContext & {
  currentGameIndex: number;
  setCurrentGameIndex(index: number): void;
};

/** The name of the sound that is playing or the number of the play, null while none is. */
export type SoundPlaying = string | number | null;

type SoundProps = {
  soundPlaying: SoundPlaying;
  setSoundPlaying: Dispatch<SetStateAction<SoundPlaying>>;
};
type StepProps = CommonGameProps & {
  gameIndex: number;
  /** Opens the error report. Draw no flag without it. */
  onFlagIconPress?: () => void;
};
/** Games that judge an answer. */
type JudgedProps = {
  setIsCorrectAnswer(isCorrect: boolean, answer: GameAnswer): void;
  onFinish(done: boolean): void;
  onPressContinueButton(): void;
};
/** Games that offer options; the runner keeps the chosen one. */
type ChoiceProps = JudgedProps & {
  selectedAnswer: string;
  onSelectAnswer(answer: string): void;
  onClearAnswer(): void;
};
export type Reads = 'word' | 'sentence';

export type FlashcardGameProps = StepProps &
  SoundProps & {
    hasTipMessage: boolean;
    /** Switches the main button. */
    onFinish(isDone: boolean): void;
    onFinishCurrentGame(): void;
  };
export type QuizGameProps = StepProps & ChoiceProps;
/** `gameIndex` is the board. */
export type MatchingGameProps = StepProps & {onFinish(done: boolean): void};
export type ListeningGameProps = StepProps &
  SoundProps &
  ChoiceProps & {
    isExam: boolean;
    slot?: QuizSlot;
    reads?: Reads;
    /** Decides what a lesson asks, from 0 to below 1. */
    chance: number;
    onSkip(): void;
  };
export type SortingGameProps = StepProps &
  SoundProps &
  JudgedProps & {
    isExam: boolean;
    slot?: QuizSlot;
    /** The learner puts the words of the native sentence in order. */
    isUsingNative: boolean;
    setMainButtonEnabled(isEnabled: boolean): void;
    setIsAnswerChecked(isChecked: boolean): void;
  };
export type TranslationGameProps = StepProps & SoundProps & ChoiceProps & {slot?: QuizSlot};
export type ConversationGameProps = Omit<StepProps, 'gameIndex'> & {
  mode: 'animation' | 'test';
  hasTipMessage: boolean;
  isTranslationEnabled: boolean;
  setIsTranslationEnabled: Dispatch<SetStateAction<boolean>>;
  onFinish(done: boolean): void;
  setIsCorrectAnswer(
    isCorrect: boolean,
    answer: GameAnswer | null,
    dialogueAnswer?: DialogueAnswer,
  ): void;
  onPressContinueButton(): void;
  onAnswer(): void;
  onDeleteAnswer(): void;
  isAnswerChecked: boolean;
  /** To the step before. */
  onGoBack(): void;
};
export type SpeakingGameProps = StepProps & {
  azureMode: AzureMode;
  /** 0 for a word, 1 for a sentence. */
  phrase: 0 | 1;
  slot: QuizSlot;
  reads: Reads;
  /** The place of the step in its lesson, from 0. */
  currentGameIndex: number;
  setIsCorrectAnswer(isCorrect: boolean): void;
  setNumberOfMistakes(count: number): void;
  setResultMode(mode: ResultMode): void;
  onFinish(done: boolean): void;
  onSkip(): void;
  onPressContinueButton(): void;
};
