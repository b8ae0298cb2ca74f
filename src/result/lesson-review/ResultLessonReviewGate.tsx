import type {TermsToPracticeOutcome} from '@/review/terms-to-practice/practiceOutcome';
import {LessonReviewCorrectMistakes} from './LessonReviewCorrectMistakes';
import {type LessonReviewProps, LessonReviewScreen} from './LessonReviewScreen';
import {ViewLessonReviewTermsToPractice} from './ViewLessonReviewTermsToPractice';
import {ViewUnitExamReview} from './ViewUnitExamReview';

export type ResultLessonReviewGateProps = LessonReviewProps & {
  crowns?: number;
  isLessonReviewWithAnimation: boolean;
  termsToPracticeOutcome: TermsToPracticeOutcome | null;
  unitExamReview: {crowns: number; isExamPassed: boolean} | null;
};

/** Each kind of session has its own review. */
export function ResultLessonReviewGate({
  crowns = 0,
  isLessonReviewWithAnimation,
  termsToPracticeOutcome,
  unitExamReview,
  ...session
}: ResultLessonReviewGateProps) {
  const {correctAnswers = [], incorrectAnswers, onPressContinue} = session;
  if (unitExamReview) {
    return (
      <ViewUnitExamReview
        {...unitExamReview}
        correctAnswers={correctAnswers}
        incorrectAnswers={incorrectAnswers}
        onPressContinue={onPressContinue}
      />
    );
  }
  if (termsToPracticeOutcome) {
    return (
      <ViewLessonReviewTermsToPractice
        outcome={termsToPracticeOutcome}
        onPressContinue={onPressContinue}
      />
    );
  }
  if (isLessonReviewWithAnimation && crowns > 0) {
    const {setOfWords: _cards, isReviewTabGame: _isReview, ...lesson} = session;
    return <LessonReviewCorrectMistakes {...lesson} crowns={crowns} />;
  }
  return <LessonReviewScreen {...session} />;
}
