/*
 * Decides what the review tab shows by asking the store what has been learnt, then draws exercise
 * rows, library rows or an empty state. The same open callback serves both the exercises and the
 * library, so each list is reached through the 'review-root' navigator with a title and a type.
 * The review exam takes its own path through useReviewExamNavigation, followed by an analytics
 * event.
 */
import {useNavigation} from '@react-navigation/native';
import {ScrollView} from 'react-native';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {
  selectHasVisibleLearntExamsForCurriculum,
  selectHasVisibleLearntUnitsForCurriculum,
} from '@/content/selectors/learntContent';
import {selectCourseLearnedStatus} from '@/content/selectors/uniqueCourse';
import {SectionHeader} from '@/motivation/SectionHeader';
import {REVIEW_ANALYTICS} from '@/review/reviewAnalytics';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {useText} from '@/ui/texts/useLabels';
import {spacing} from '@/ui/theme/tokens';
import {useCompletedGrammarGyms} from '../grammar-gyms/useCompletedGrammarGyms';
import {ListLessonMedium} from './ListLessonMedium';
import {type OpenReview, ReviewExercises} from './ReviewExercises';
import {ReviewTabEmpty} from './ReviewTabEmpty';
import {useReviewCategoryData} from './useReviewCategoryData';
import {useReviewExamNavigation} from './useReviewExamNavigation';

/** The exercises and the library; only what the learner has something for. */
export function ReviewContent() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const text = useText();
  const library = useReviewCategoryData();
  const hasLearntUnits = useAppSelector(selectHasVisibleLearntUnitsForCurriculum);
  const hasLearntExams = useAppSelector(selectHasVisibleLearntExamsForCurriculum);
  const isUniqueCourseLearnt = useAppSelector(selectCourseLearnedStatus);
  // Wider than hasExercises below, because it counts the unique course too. With only that course
  // learnt and no grammar gym completed, this is true while hasExercises is false. It switches the
  // exam handler on and picks the look of the empty state.
  const isLearntMultiExams = hasLearntUnits || isUniqueCourseLearnt || hasLearntExams;
  // Its handleOnPress is null while isLearntMultiExams is false. The exam row needs
  // hasLearntExams, which makes that flag true, so a visible row has a handler.
  const reviewExam = useReviewExamNavigation(navigation, isLearntMultiExams);
  const hasCompletedGrammarGym = useCompletedGrammarGyms().length > 0;
  const hasExercises = hasLearntUnits || hasLearntExams || hasCompletedGrammarGym;

  // The title travels as a route param, so the opened list receives the same text as the row that
  // was pressed.
  const open: OpenReview = (title, type, screen) =>
    navigation.navigate('review-root', {screen, params: {title, type}});

  // The handler runs first because its result goes into the event. It navigates by itself,
  // possibly back to the lessons, and the event is logged in that case as well. A null handler
  // counts as false.
  function startReviewExam() {
    const isUniqueCourse = reviewExam.handleOnPress?.() ?? false;
    dispatch(
      logEvent(AnalyticsEventName.START_REVIEW, {
        is_unique_course: isUniqueCourse,
        review_type: REVIEW_ANALYTICS.REVIEW_TYPE.REVIEW_EXAM,
      }),
    );
  }

  // Both parts must be missing. A completed grammar gym alone is enough to keep the normal page,
  // even with an empty library.
  if (!hasExercises && library.length === 0) {
    return <ReviewTabEmpty isLearntMultiExams={isLearntMultiExams} />;
  }
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{
        gap: spacing.sm,
        paddingHorizontal: spacing.md,
        paddingBottom: spacing.lg,
      }}
    >
      {hasExercises ? (
        <ReviewExercises
          hasCompletedGrammarGym={hasCompletedGrammarGym}
          isShownFlashCard={hasLearntUnits}
          isTakenMultiExams={hasLearntExams}
          onCardPress={open}
          onReviewExamPress={startReviewExam}
        />
      ) : null}
      {library.length > 0 ? <SectionHeader title={text('txt_library')} size="medium" /> : null}
      {library.map(({image, route, title, type}) => (
        <ListLessonMedium
          key={type}
          testID={`ReviewScene.${type}`}
          title={title}
          leftIcon={image}
          onPress={() => open(title, type, route)}
        />
      ))}
    </ScrollView>
  );
}
