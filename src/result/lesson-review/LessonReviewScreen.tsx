import {ScrollView} from 'react-native';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {useText} from '@/ui/texts/useLabels';
import {spacing} from '@/ui/theme/tokens';
import {lessonReviewMetrics} from './lessonReviewMetrics';
import {ReviewButtonBar} from './ReviewButtonBar';
import {
  ReviewExamLessonReviewList,
  type ReviewExamLessonReviewListProps,
} from './ReviewExamLessonReviewList';

export type LessonReviewProps = Pick<
  ReviewExamLessonReviewListProps,
  | 'unit'
  | 'lesson'
  | 'isReviewTabGame'
  | 'incorrectAnswers'
  | 'correctAnswers'
  | 'setOfWords'
  | 'dialogueAnswer'
> & {
  onPressContinue: () => void;
  onCorrectMistakes?: () => void;
};

/** The review of a session without crowns to celebrate. */
export function LessonReviewScreen({
  onPressContinue,
  onCorrectMistakes,
  ...session
}: LessonReviewProps) {
  const text = useText();
  const {totalIncorrectAnswers, isShowCorrectMistakesBtn} = lessonReviewMetrics(
    session.dialogueAnswer,
    session.incorrectAnswers,
  );
  const [title, description] = session.isReviewTabGame
    ? [text('txt_lesson_end_making_progress'), text('txt_desc_lesson_end_reviewed')]
    : [text('txt_lessonReview_title'), text('txt_lessonReview_desc')];
  return (
    <VUSafeContainerView testID="LessonReviewScreen" style={{paddingBottom: 0}}>
      <ScrollView style={{flex: 1}} contentContainerStyle={{paddingVertical: spacing.md}}>
        <ReviewExamLessonReviewList
          {...session}
          title={title ?? ''}
          description={description ?? ''}
          incorrectTitle={text('txt_lesson_end_incorrect')}
          correctTitle={text('txt_lesson_end_correct')}
          totalIncorrectAnswers={totalIncorrectAnswers}
        />
      </ScrollView>
      <ReviewButtonBar
        testID="LessonReviewScreen.ContinueButton"
        onPressContinue={onPressContinue}
        correctMistakes={
          isShowCorrectMistakesBtn && onCorrectMistakes
            ? {count: totalIncorrectAnswers, onPress: onCorrectMistakes}
            : undefined
        }
      />
    </VUSafeContainerView>
  );
}
