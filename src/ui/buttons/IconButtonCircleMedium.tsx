import {type ImageSourcePropType, View} from 'react-native';
import {ImageBase} from '../pictures/ImageBase';
import {useTheme} from '../theme/theme';
import {icon, radius, spacing} from '../theme/tokens';
import {PressableBase} from './PressableBase';

export function IconButtonCircleMedium({
  icon: picture,
  onPress,
  testID,
}: {
  icon: ImageSourcePropType;
  onPress?: () => void;
  testID?: string;
}) {
  const {neutralsDark} = useTheme().colors;
  const alt = `${testID || 'circle'} button icon`;
  return (
    <PressableBase
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={alt}
      onPress={onPress}
      style={{width: icon.xl, height: icon.xl, borderRadius: radius.round}}
    >
      <View
        style={{
          position: 'absolute',
          top: 0,
          left: 0,
          width: icon.xl,
          height: icon.xl,
          borderRadius: radius.lg,
          backgroundColor: neutralsDark[400],
          opacity: 0.08,
        }}
      />
      <ImageBase
        source={picture}
        alt={alt}
        style={{
          position: 'absolute',
          top: spacing.sm,
          left: spacing.sm,
          width: icon.md,
          height: icon.md,
        }}
      />
    </PressableBase>
  );
}
