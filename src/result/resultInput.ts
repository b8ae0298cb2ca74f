import type {AnswerWord, DialogueAnswer, GameAnswer} from '@/exercise/contract';
import type {PlayedRecipeName} from '@/lesson/recipes/chooseRecipe';
import type {ResultMode} from '@/lib/constants';
import type {GameType} from '@/lib/gameTypes';
import type {ExamEngine} from '@/review/quiz-sessions/examEngine';

/** A card that a flashcard review has shown. */
export type ReviewedCard = {word: AnswerWord};

/** What a finished activity hands to the result screen. */
export type ResultScreenInput = {
  /** Two results of one attempt count once. Without it each result is one of its own. */
  attemptId?: string;
  gameType: GameType;
  mode: ResultMode | 'trial' | 'chatbot';
  /** Two digits, "01". */
  unit?: string;
  /** The lesson code: "7" for an exam. */
  lesson?: string;
  /** The dialogue's number, two digits. */
  chatbotID?: string;
  mistakes: number;
  crowns?: number;
  correctAnswers: GameAnswer[];
  incorrectAnswers: GameAnswer[];
  missedWordIds?: string[];
  /** The learner's weak words before the lesson; null when they were not known. */
  preLessonTermWordIds?: string[] | null;
  dialogueAnswer?: DialogueAnswer;
  examEngine?: ExamEngine;
  recipe?: PlayedRecipeName;
  recommended?: boolean;
  isQuitCorrectMistakes?: boolean;
  setOfWords?: ReviewedCard[];
  /** Leads on from the result, where the caller has a way of its own. */
  onPressContinue?: () => void;
  /** Plays the same again. */
  onRetry: () => void;
  /** Asks the wrong answers once more. */
  handleCorrectMistakes?: () => void;
};
