import {View} from 'react-native';
import {IconButtonSmall} from '@/exercise/answers/IconButtonSmall';
import {ImageAssets} from '@/images/imageAssets';
import {LoadingSpinner} from '@/ui/feedback/LoadingSpinner';
import {useText} from '@/ui/texts/useLabels';

/** While there is nothing to play, or not yet. */
export function GrammarGymUnavailable({
  isLoading,
  onClose,
}: {
  isLoading: boolean;
  onClose: () => void;
}) {
  const text = useText();
  return (
    <>
      <LoadingSpinner isLoading={isLoading} inline backgroundColor="transparent" />
      {/* Above the spinner: nobody has to wait for a slow network. */}
      <View style={{zIndex: 1000, alignSelf: 'flex-start'}}>
        <IconButtonSmall
          testID="GrammarGym.Unavailable.Close"
          image={ImageAssets.NEW_ICON_CLOSE}
          alt={text('btn_close')}
          onPress={onClose}
        />
      </View>
    </>
  );
}
