import {useOpenGrammarGym} from '@/grammar-gym/rewards/useOpenGrammarGym';
import {REVIEW} from '@/lib/reviewTypes';
import {useText} from '@/ui/texts/useLabels';
import {HOCReviewList} from '../frame/HOCReviewList';
import {ListReviewSmall} from '../lists/ListReviewSmall';
import {ReviewRows} from '../lists/ReviewRows';
import {useCompletedGrammarGyms} from './useCompletedGrammarGyms';

/** The completed gyms, to be played again. */
export function GrammarGymOverview() {
  const text = useText();
  const openGrammarGym = useOpenGrammarGym();
  return (
    <HOCReviewList type={REVIEW.GRAMMAR_GYM}>
      <ReviewRows
        data={useCompletedGrammarGyms()}
        renderItem={({item: {pathUnitId, topic, unit, unitId}}) => (
          <ListReviewSmall
            testID={`GrammarGymList.Unit.${unit}`}
            title={topic}
            subtitle={`${text('unitLevel_txt_unit')} ${unit}`}
            onPress={() => openGrammarGym({pathUnitId, source: 'review', unitId})}
          />
        )}
      />
    </HOCReviewList>
  );
}
