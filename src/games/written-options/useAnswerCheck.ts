import {useImperativeHandle, useState} from 'react';
import {rejectEmptySelection} from '@/lesson/answers/answerState';
import {useReviewExamAnswerData} from '@/lesson/answers/useReviewExamAnswerData';
import type {ListeningGameProps} from '@/lesson/contract';
import {SENTENCE_ID} from '@/lib/constants';
import type {GAME_TYPES} from '@/lib/gameTypes';
import {useAppDispatch} from '@/store/hooks';
import {uiActions} from '@/store/slices/ui';
import type {Recording} from '../useRecording';

type StepProps = Pick<
  ListeningGameProps,
  | 'currentGameData'
  | 'gameIndex'
  | 'ref'
  | 'selectedAnswer'
  | 'onSelectAnswer'
  | 'onClearAnswer'
  | 'onFinish'
  | 'setIsCorrectAnswer'
>;

export type AskedItem = {
  /** Names the recording, too. */
  id: string;
  /** The option that is right. */
  text: string;
  /** What the answer is recorded under: the word's id, or its place in the lesson. */
  wordId?: string;
  position: number;
};

/** The way of an answer among written options: the first press checks it, the second goes on. */
export function useAnswerCheck(
  step: StepProps,
  gameId: typeof GAME_TYPES.LISTENING | typeof GAME_TYPES.TRANSLATION,
  asked: AskedItem,
  optionIds: string[],
  recording: Recording,
) {
  const {currentGameData, gameIndex, selectedAnswer, onFinish} = step;
  const dispatch = useAppDispatch();
  const [isChecked, setIsChecked] = useState(false);
  const isCorrect = selectedAnswer === asked.text;
  const {correctAnswerWord, correctAnswerSentence} = useReviewExamAnswerData({
    currentGameData,
    gameIndex: asked.position,
    wordId: asked.wordId,
  });

  useImperativeHandle(step.ref, () => ({
    onContinueHandler() {
      if (isChecked) {
        recording.cancelAnswerReplay();
        onFinish(true);
        return;
      }
      const {lesson, unit} = currentGameData;
      const check = {gameId, gameIndex, lesson, unit};
      if (rejectEmptySelection(selectedAnswer, check, step.onClearAnswer)) return;
      setIsChecked(true);
      recording.playAnswerFeedback(isCorrect, asked.id);
      if (!isCorrect) onFinish(false);
      step.setIsCorrectAnswer(isCorrect, {
        word: correctAnswerWord,
        sentence: correctAnswerSentence,
      });
    },
    onErrorIconPress() {
      dispatch(uiActions.updateErrorReportPhrases([{id: optionIds, name: SENTENCE_ID}]));
    },
  }));

  return {
    isChecked,
    isCorrect,
    /** For automated runs. */
    reveal() {
      step.onSelectAnswer(asked.text);
      setIsChecked(true);
      recording.playRightAnswerEffect();
    },
  };
}
