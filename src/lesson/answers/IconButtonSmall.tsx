import type {ImageSourcePropType} from 'react-native';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {icon, radius} from '@/ui/theme/tokens';

type IconButtonSmallProps = {
  testID?: string;
  image?: ImageSourcePropType;
  onPress?: () => void;
  alt?: string;
  color?: string;
};

export function IconButtonSmall({testID, image, onPress, alt, color}: IconButtonSmallProps) {
  return (
    <PressableBase
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={alt}
      isFullWidth={false}
      onPress={onPress}
      style={{
        width: icon.xxl,
        height: icon.xxl,
        borderRadius: radius.base,
        alignItems: 'center',
        justifyContent: 'center',
      }}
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
