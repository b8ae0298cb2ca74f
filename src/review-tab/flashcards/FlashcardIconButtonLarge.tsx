import type {ImageSourcePropType} from 'react-native';
import {IconButton} from '@/ui/buttons/IconButton';
import {useTheme} from '@/ui/theme/theme';
import {icon} from '@/ui/theme/tokens';

/** The sound button of a card; active while the sound plays. */
export function FlashcardIconButtonLarge({
  image,
  status,
  onPress,
}: {
  image: ImageSourcePropType;
  status: 'active' | 'idle';
  onPress: () => void;
}) {
  const {common, secondary} = useTheme().colors;
  const isActive = status === 'active';
  return (
    <IconButton
      testID={`IconButtonLarge.${status}`}
      image={image}
      alt="sound icon"
      size={icon.xxxl}
      imageSize={icon.lg}
      borderColor={secondary[isActive ? 100 : 200]}
      backgroundColor={isActive ? secondary[500] : common[50]}
      onPress={onPress}
    />
  );
}
