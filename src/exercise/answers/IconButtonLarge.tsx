import {type ImageSourcePropType, View} from 'react-native';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';

type IconButtonLargeProps = {
  /** The sound plays. */
  status: boolean;
  activeIcon: ImageSourcePropType;
  idleIcon: ImageSourcePropType;
  onPressSound: () => void;
  testID?: string;
};

/** The big sound button of the listening game. */
export function IconButtonLarge({
  status,
  activeIcon,
  idleIcon,
  onPressSound,
  testID,
}: IconButtonLargeProps) {
  const {neutralsLight} = useTheme().colors;
  const alt = `${testID ?? 'large'} button ${status ? 'active' : 'idle'}`;
  const side = status ? icon.xxxl : icon.lg;
  return (
    <View style={{alignItems: 'center', marginVertical: spacing.sm}}>
      <PressableBase
        testID={testID ?? 'IconButtonLarge.pressable'}
        accessibilityRole="button"
        accessibilityLabel={alt}
        isFullWidth={false}
        onPress={onPressSound}
        style={{
          width: icon.xxxl,
          height: icon.xxxl,
          borderRadius: radius.md,
          alignItems: 'center',
          justifyContent: 'center',
          paddingHorizontal: 0,
          paddingVertical: 0,
          borderWidth: status ? 0 : 2,
          borderColor: neutralsLight[200],
        }}
      >
        <ImageBase
          source={status ? activeIcon : idleIcon}
          alt={alt}
          style={{width: side, height: side}}
        />
      </PressableBase>
    </View>
  );
}
