/*
 * Draws the exercise rows of the review tab under one header, each row behind its own condition.
 * The flags come from the caller, except for the feature flag and the state of the review exam,
 * which are read here. Rows that open a list go through onCardPress with a title, a type and a
 * screen name, while the exam row calls onReviewExamPress.
 */
import {useFeatureFlag} from '@/config/flags/useFeatureFlag';
import {ImageAssets} from '@/images/imageAssets';
import {REVIEW, type ReviewType} from '@/lib/reviewTypes';
import {SectionHeader} from '@/motivation/SectionHeader';
import type {ReviewRoutes} from '@/navigation/routeParams';
import {useAppSelector} from '@/store/hooks';
import {selectIsReviewExamCompleted} from '@/store/slices/localSettings';
import {useText} from '@/ui/texts/useLabels';
import {BadgeDot} from './BadgeDot';
import {ListLessonMedium} from './ListLessonMedium';
import {TermsToPracticeBadge} from './TermsToPracticeBadge';

/** Opens one of the lists of the review. */
export type OpenReview = (
  title: string,
  type: ReviewType,
  screen: Extract<keyof ReviewRoutes, `${string}-list`>,
) => void;

type ReviewExercisesProps = {
  /**
   * The caller mounts this component only if at least one of the three flags is true, since the
   * header is drawn regardless of them.
   */
  hasCompletedGrammarGym: boolean;
  isShownFlashCard: boolean;
  isTakenMultiExams: boolean;
  /**
   * The screen it takes is limited by type to the review routes whose names end in "-list".
   */
  onCardPress: OpenReview;
  onReviewExamPress: () => void;
};

export function ReviewExercises({
  hasCompletedGrammarGym,
  isShownFlashCard,
  isTakenMultiExams,
  onCardPress,
  onReviewExamPress,
}: ReviewExercisesProps) {
  const text = useText();
  // The comparison with true keeps the row hidden for any other value, such as a flag that has no
  // value yet. The row also needs learnt units or exams: a learner with only a completed grammar
  // gym doesn't get it.
  const hasTerms = useFeatureFlag('termsToPracticeEnabled') === true;
  // While this is false the exam row carries a red dot in its corner, and the dot goes away once
  // it turns true.
  const isReviewExamCompleted = useAppSelector(selectIsReviewExamCompleted);
  // Held in variables because each text is used twice, as the title of the row and as the title
  // handed to the list it opens.
  const [flashcards, terms] = [text('txt_review_flashcards'), text('txt_terms_to_practice')];
  const grammarGym = text('txt_grammar_gym_title');
  return (
    <>
      <SectionHeader title={text('txt_exercises')} size="medium" />
      {isShownFlashCard ? (
        <ListLessonMedium
          testID="ReviewScene.Flashcards"
          title={flashcards}
          leftIcon={ImageAssets.ICON_FLASH_CARD}
          onPress={() => onCardPress(flashcards, REVIEW.FLASHCARD, 'flash-card-review-list')}
        />
      ) : null}
      {hasTerms && (isShownFlashCard || isTakenMultiExams) ? (
        <ListLessonMedium
          testID="ReviewScene.TermsToPractice"
          title={terms}
          leftIcon={ImageAssets.IC_MISTAKES}
          badge={<TermsToPracticeBadge />}
          onPress={() => onCardPress(terms, REVIEW.TERMS_TO_PRACTICE, 'terms-to-practice-list')}
        />
      ) : null}
      {isTakenMultiExams ? (
        <ListLessonMedium
          testID="ReviewScene.TakeExamButton"
          title={text('txt_review_exam')}
          leftIcon={ImageAssets.NEW_ICON_EXAM}
          cornerBadge={
            isReviewExamCompleted ? null : <BadgeDot variant="red" testID="ReviewScene.ExamDot" />
          }
          onPress={onReviewExamPress}
        />
      ) : null}
      {hasCompletedGrammarGym ? (
        <ListLessonMedium
          testID="ReviewScene.GrammarGym"
          title={grammarGym}
          leftIcon={ImageAssets.IC_GRAMMAR_GYM_96}
          onPress={() => onCardPress(grammarGym, REVIEW.GRAMMAR_GYM, 'grammar-gym-list')}
        />
      ) : null}
    </>
  );
}
