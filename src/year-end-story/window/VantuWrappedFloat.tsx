import {useNavigation} from '@react-navigation/native';
import {vantuWrappedImages} from '@/images/vantuWrappedImages';
import {FloatIcon} from '@/ui/buttons/FloatIcon';
import {useText} from '@/ui/texts/useLabels';
import {useIsVantuWrappedEligible} from './useIsVantuWrappedEligible';

/** The way to the story of the year, above the course path. */
export function VantuWrappedFloat() {
  const text = useText();
  const navigation = useNavigation();
  if (!useIsVantuWrappedEligible()) return null;
  return (
    <FloatIcon
      testID="VantuWrappedFloat"
      source={vantuWrappedImages.icVantuWrapped2026}
      alt={text('txt_vantuwrapped_2026')}
      badgeText=""
      isShowBadge={false}
      onPress={() => navigation.navigate('vantu-wrapped-story', {entryPoint: 'learn_float_icon'})}
    />
  );
}
