import {useFocusEffect, useNavigation} from '@react-navigation/native';
import {useCallback} from 'react';
import {ScrollView, View} from 'react-native';
import {useShownSpan} from '@/backend/useShownSpan';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {useReviewCategoryData} from '@/content/review/useReviewCategoryData';
import {useReviewExamNavigation} from '@/content/review/useReviewExamNavigation';
import {
  selectHasVisibleLearntExamsForCurriculum,
  selectHasVisibleLearntUnitsForCurriculum,
} from '@/content/selectors/learntContent';
import {selectCourseLearnedStatus} from '@/content/selectors/uniqueCourse';
import {SectionHeader} from '@/motivation/SectionHeader';
import {VANTU_SCREENS} from '@/navigation/vantuScreens';
import {REVIEW_ANALYTICS} from '@/review/reviewAnalytics';
import {fetchTermsToPracticeCount} from '@/review/terms-to-practice/weakVocabSync';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {shapedAllLearntData} from '@/store/learnerActions';
import {TopAppBar} from '@/ui/navigation/TopAppBar';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {ListLessonMedium} from './ListLessonMedium';
import {type OpenReview, ReviewExercises} from './ReviewExercises';
import {ReviewTabEmpty} from './ReviewTabEmpty';

/** The way to everything that repeats what was learnt; it shows only what the learner has. */
export function ReviewScreen() {
  useShownSpan(VANTU_SCREENS.ReviewScene);
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const text = useText();
  const {common} = useTheme().colors;
  const library = useReviewCategoryData();
  const hasLearntUnits = useAppSelector(selectHasVisibleLearntUnitsForCurriculum);
  const hasLearntExams = useAppSelector(selectHasVisibleLearntExamsForCurriculum);
  const isUniqueCourseLearnt = useAppSelector(selectCourseLearnedStatus);
  const isLearntMultiExams = hasLearntUnits || isUniqueCourseLearnt || hasLearntExams;
  const reviewExam = useReviewExamNavigation(navigation, isLearntMultiExams);
  const hasExercises = hasLearntUnits || hasLearntExams;

  useFocusEffect(
    useCallback(() => {
      dispatch(shapedAllLearntData());
      void dispatch(fetchTermsToPracticeCount());
    }, [dispatch]),
  );

  const open: OpenReview = (screen, type, title) =>
    navigation.navigate('review-root', {screen, params: {title, type}});

  function startReviewExam() {
    const isUniqueCourse = reviewExam.handleOnPress?.() ?? false;
    dispatch(
      logEvent(AnalyticsEventName.START_REVIEW, {
        is_unique_course: isUniqueCourse,
        review_type: REVIEW_ANALYTICS.REVIEW_TYPE.REVIEW_EXAM,
      }),
    );
  }

  return (
    <View testID="ReviewScene" style={{flex: 1, backgroundColor: common[50]}}>
      <TopAppBar
        title={text('random_test_review_btn')}
        testID="ReviewScene.TopAppBar"
        hasStandardNavHeight
      />
      {hasExercises || library.length > 0 ? (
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
              onPress={() => open(route, type, title)}
            />
          ))}
        </ScrollView>
      ) : (
        <ReviewTabEmpty isLearntMultiExams={isLearntMultiExams} />
      )}
    </View>
  );
}
