import type {ImageSourcePropType, StyleProp, ViewStyle} from 'react-native';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {icon, radius} from '@/ui/theme/tokens';

type IconButtonSmallProps = {
  testID?: string;
  image?: ImageSourcePropType;
  onPress?: () => void;
  alt?: string;
  color?: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

export function IconButtonSmall({image, alt, color, style, ...rest}: IconButtonSmallProps) {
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
          borderRadius: radius.base,
          alignItems: 'center',
          justifyContent: 'center',
        },
        style,
      ]}
    >
      {image ? (
        <ImageBase
          source={image}
          alt={alt}
          tintColor={color}
          style={{width: icon.md, height: icon.md}}
        />
      ) : null}
    </PressableBase>
  );
}
