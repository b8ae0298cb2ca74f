import {ImageAssets} from '@/images/imageAssets';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {useText} from '@/ui/texts/useLabels';
import {EmptyNotice} from '../frame/EmptyNotice';

export function MyVocabularyNoneSaved({onBackButtonPress}: {onBackButtonPress: () => void}) {
  const text = useText();
  return (
    <EmptyNotice
      picture={ImageAssets.VANTU_HUGS_STAR}
      title={text('txt_nothing_saved')}
      description={text('txt_nothing_saved_body')}
    >
      <ButtonLarge
        testID="MyVocabularyNoneSaved.SeeVocabulary"
        variant="primary"
        onPress={onBackButtonPress}
      >
        {text('btn_see_vocabulary')}
      </ButtonLarge>
    </EmptyNotice>
  );
}
