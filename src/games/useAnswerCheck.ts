import {useImperativeHandle, useState} from 'react';
import {rejectEmptySelection} from '@/exercise/answers/answerState';
import {useReviewExamAnswerData} from '@/exercise/answers/useReviewExamAnswerData';
import type {QuizGameProps} from '@/exercise/contract';
import type {ErrorReportPhrase} from '@/lib/errorReportIds';
import type {GameType} from '@/lib/gameTypes';
import {useAppDispatch} from '@/store/hooks';
import {uiActions} from '@/store/slices/ui';
import type {Recording} from './useRecording';

type StepProps = Pick<
  QuizGameProps,
  | 'currentGameData'
  | 'gameIndex'
  | 'ref'
  | 'selectedAnswer'
  | 'onSelectAnswer'
  | 'onClearAnswer'
  | 'onFinish'
  | 'setIsCorrectAnswer'
>;

type AskedItem = {
  /** Names the recording, too. */
  id: string;
  /** The option that is right. */
  text: string;
  /** What the answer is recorded under: the word's id, or its place in the lesson. */
  wordId?: string;
  position: number;
};

/** The way of a chosen answer: the first press of the main button checks it, the second goes on. */
export function useAnswerCheck(
  {currentGameData, gameIndex, ref, selectedAnswer, ...step}: StepProps,
  {
    gameId,
    asked,
    isCorrect,
    options,
    recording,
  }: {
    gameId: GameType;
    asked: AskedItem;
    isCorrect: boolean;
    /** For error reports. */
    options: ErrorReportPhrase;
    recording: Recording;
  },
) {
  const dispatch = useAppDispatch();
  const [isChecked, setIsChecked] = useState(false);
  const {correctAnswerWord, correctAnswerSentence} = useReviewExamAnswerData({
    currentGameData,
    gameIndex: asked.position,
    wordId: asked.wordId,
  });

  useImperativeHandle(ref, () => ({
    onContinueHandler() {
      if (isChecked) {
        recording.cancelAnswerReplay();
        step.onFinish(true);
        return;
      }
      const {lesson, unit} = currentGameData;
      const check = {gameId, gameIndex, lesson, unit};
      if (rejectEmptySelection(selectedAnswer, check, step.onClearAnswer)) return;
      setIsChecked(true);
      recording.playAnswerFeedback(isCorrect, asked.id);
      if (!isCorrect) step.onFinish(false);
      step.setIsCorrectAnswer(isCorrect, {
        word: correctAnswerWord,
        sentence: correctAnswerSentence,
      });
    },
    onErrorIconPress() {
      dispatch(uiActions.updateErrorReportPhrases([options]));
    },
  }));

  return {
    isChecked,
    /** For automated runs. */
    reveal() {
      step.onSelectAnswer(asked.text);
      setIsChecked(true);
      recording.playRightAnswerEffect();
    },
  };
}
