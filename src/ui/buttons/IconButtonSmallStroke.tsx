import {type ImageSourcePropType, View} from 'react-native';
import {ImageBase} from '../pictures/ImageBase';
import {useTheme} from '../theme/theme';
import {icon, radius, spacing} from '../theme/tokens';
import {PressableBase} from './PressableBase';

type IconButtonSmallStrokeProps = {
  image?: ImageSourcePropType;
  onPress?: () => void;
  borderColor?: string;
  backgroundColor?: string;
  isDisabled?: boolean;
  alt?: string;
};

export function IconButtonSmallStroke({
  image,
  onPress,
  borderColor,
  backgroundColor,
  isDisabled = false,
  alt,
}: IconButtonSmallStrokeProps) {
  const {common, neutralsLight} = useTheme().colors;
  return (
    <PressableBase
      testID="IconButtonSmallStroke.TranslationButton"
      accessibilityLabel={alt}
      disabled={isDisabled}
      onPress={onPress}
      style={{
        width: icon.xxl,
        height: icon.xxl,
        alignItems: 'center',
        justifyContent: 'center',
        borderWidth: 2,
        borderColor: borderColor ?? neutralsLight[200],
        borderRadius: radius.base,
        marginVertical: spacing.sm,
      }}
    >
      <View
        style={{
          width: icon.xxl,
          height: icon.xxl,
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: backgroundColor ?? common[50],
          borderRadius: radius.md,
        }}
      >
        {image ? (
          <ImageBase source={image} alt={alt} style={{width: icon.md, height: icon.md}} />
        ) : null}
      </View>
    </PressableBase>
  );
}
