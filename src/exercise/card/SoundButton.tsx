import type {ImageSourcePropType, ViewStyle} from 'react-native';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius} from '@/ui/theme/tokens';

type SoundButtonProps = {
  image: ImageSourcePropType;
  alt: string;
  isBlue: boolean;
  testID: string;
  onPress?: () => void;
  style: ViewStyle | false;
};

/** One of the buttons beside a text that can be heard. */
export function SoundButton({image, alt, isBlue, style, ...rest}: SoundButtonProps) {
  const {blueLight, neutralsLight} = useTheme().colors;
  return (
    <PressableBase
      accessibilityRole="button"
      accessibilityLabel={alt}
      isFullWidth={false}
      {...rest}
      style={[
        {
          width: icon.xxl,
          height: icon.xxl,
          alignItems: 'center',
          justifyContent: 'center',
          borderWidth: 2,
          borderColor: isBlue ? blueLight[700] : neutralsLight[200],
          borderRadius: radius.base,
        },
        style,
      ]}
    >
      <ImageBase source={image} alt={alt} style={{width: 25, height: 25}} />
    </PressableBase>
  );
}
