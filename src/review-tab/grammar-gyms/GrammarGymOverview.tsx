import type {NativeStackScreenProps} from '@react-navigation/native-stack';
import {useOpenGrammarGym} from '@/grammar-gym/rewards/useOpenGrammarGym';
import type {ReviewRoutes} from '@/navigation/routeParams';
import {useText} from '@/ui/texts/useLabels';
import {HOCReviewList} from '../frame/HOCReviewList';
import {ListReviewSmall} from '../lists/ListReviewSmall';
import {ReviewRows} from '../lists/ReviewRows';
import {useCompletedGrammarGyms} from './useCompletedGrammarGyms';

/** The completed gyms, to be played again. */
export function GrammarGymOverview({
  route,
}: NativeStackScreenProps<ReviewRoutes, 'grammar-gym-list'>) {
  const text = useText();
  const openGrammarGym = useOpenGrammarGym();
  return (
    <HOCReviewList type={route.params?.type}>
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
