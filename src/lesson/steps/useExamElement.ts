import {useState} from 'react';
import {getLessonNumberCode} from '@/content/game-content/lessonItems';
import type {GameElement, GameStepContext} from '@/exercise/contract';
import {GAME_TYPES} from '@/lib/gameTypes';
import {randomNumberWithPity} from '@/lib/numbers';
import {padToTwoDigits} from '@/lib/unitIds';
import {FORMAT_SEQUENCE} from '@/review/quiz-sessions/formatPairs';
import {useText} from '@/ui/texts/useLabels';
import {useSharedGamesElement} from './useSharedGamesElement';

const REVIEW_EXAM_STEPS = 10;

/** Exams, review exams and practices: the same formats in the same order over other questions. */
export function useExamElement(context: GameStepContext): GameElement[] {
  const text = useText();
  const {commonProps, currentRandomizedUnitID, quizSlots, states, setStates} = context;
  const {gameType, lesson} = commonProps.currentGameData;
  const isReviewExam = gameType === GAME_TYPES.REVIEW_EXAM;
  // A review exam goes from unit to unit with its questions.
  const unit =
    isReviewExam && currentRandomizedUnitID !== undefined
      ? padToTwoDigits(currentRandomizedUnitID)
      : commonProps.currentGameData.unit;
  const games = useSharedGamesElement(
    {
      ...context,
      commonProps: {
        currentGameData: {
          gameType,
          lesson,
          lessonCode: String(getLessonNumberCode(gameType, lesson)),
          unit,
        },
        id: commonProps.id,
        ref: commonProps.ref,
      },
    },
    text(states.isAnswerChecked ? 'btn_continue' : 'btn_check'),
    isMainButtonEnabled => setStates(latest => ({...latest, isMainButtonEnabled})),
  );
  /** What the steps ask when there are no questions. */
  const [places] = useState(() => randomNumberWithPity(0, 3, FORMAT_SEQUENCE.length));

  const length = Math.min(
    isReviewExam ? REVIEW_EXAM_STEPS : FORMAT_SEQUENCE.length,
    quizSlots?.length ?? FORMAT_SEQUENCE.length,
  );
  return FORMAT_SEQUENCE.slice(0, length).map((format, index) => {
    const place = places[index] ?? 0;
    const slot = quizSlots?.[index];
    if (format === 'translation') return games.renderTranslationGame(place, true, {slot});
    if (format === 'sorting') {
      const before = FORMAT_SEQUENCE.slice(0, index).filter(other => other === 'sorting');
      const isUsingNative = before.length % 2 === 0;
      return games.renderSortingGame(place, true, isUsingNative, {slot});
    }
    const reads = index === 0 || !slot?.sentenceId ? 'word' : 'sentence';
    return games.renderListeningGame(place, true, slot && {reads, slot});
  });
}
