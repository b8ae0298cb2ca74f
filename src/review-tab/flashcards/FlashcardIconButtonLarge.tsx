import type {ImageSourcePropType} from 'react-native';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';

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
    <PressableBase
      testID={`IconButtonLarge.${status}`}
      accessibilityRole="button"
      accessibilityLabel="sound icon"
      isFullWidth={false}
      onPress={onPress}
      style={{
        padding: spacing.base,
        borderWidth: 2,
        borderColor: secondary[isActive ? 100 : 200],
        borderRadius: radius.md,
        backgroundColor: isActive ? secondary[500] : common[50],
      }}
    >
      <ImageBase source={image} alt="sound icon" style={{width: icon.lg, height: icon.lg}} />
    </PressableBase>
  );
}
