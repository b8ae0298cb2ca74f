import {useFocusEffect} from '@react-navigation/native';
import type {NativeStackScreenProps} from '@react-navigation/native-stack';
import {useCallback} from 'react';
import {logScreenViewEvent} from '@/config/analytics/logEvent';
import {ScreenNames} from '@/config/analytics/vocabulary';
import {useReviewUnits} from '@/curriculum/useReviewUnits';
import {REVIEW} from '@/lib/reviewTypes';
import type {ReviewRoutes} from '@/navigation/routeParams';
import {buildUnitRows, useWeakVocabByUnit} from '@/review/terms-to-practice/weakVocab';
import {useAppDispatch} from '@/store/hooks';
import {BadgePill} from '@/ui/lists/BadgePill';
import {HOCReviewList} from '../frame/HOCReviewList';
import {ListReviewSmall} from '../lists/ListReviewSmall';
import {ReviewRows} from '../lists/ReviewRows';
import {TermsToPracticeHeaderCard} from './TermsToPracticeHeaderCard';

/** The units whose words the learner got wrong lately. */
export function TermsToPracticeOverview({
  navigation,
}: NativeStackScreenProps<ReviewRoutes, 'terms-to-practice-list'>) {
  const dispatch = useAppDispatch();
  const {curriculumUnitIds, getTitleForUnit} = useReviewUnits();
  const {grouped, total} = useWeakVocabByUnit();

  useFocusEffect(
    useCallback(() => {
      dispatch(logScreenViewEvent(ScreenNames.TERMS_TO_PRACTICE));
    }, [dispatch]),
  );

  return (
    <HOCReviewList type={REVIEW.TERMS_TO_PRACTICE}>
      <ReviewRows
        data={buildUnitRows(grouped, curriculumUnitIds, getTitleForUnit)}
        ListHeaderComponent={<TermsToPracticeHeaderCard count={total} />}
        renderItem={({item: {count, title, unitId}}) => (
          <ListReviewSmall
            testID={`TermsToPractice.Unit.${unitId}`}
            title={title}
            badge={<BadgePill variant="Neutral" text={String(count)} />}
            onPress={() => navigation.navigate('terms-to-practice-unit', {title, unitId})}
          />
        )}
      />
    </HOCReviewList>
  );
}
