import type {ImageSourcePropType} from 'react-native';
import {IconButton} from '@/ui/buttons/IconButton';
import {colorTokens} from '@/ui/theme/colors';
import {icon, spacing} from '@/ui/theme/tokens';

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
  return (
    <IconButton
      testID={testID ?? 'IconButtonLarge.pressable'}
      alt={`${testID ?? 'large'} button ${status ? 'active' : 'idle'}`}
      image={status ? activeIcon : idleIcon}
      onPress={onPressSound}
      size={icon.xxxl}
      imageSize={status ? icon.xxxl : icon.lg}
      borderColor={status ? undefined : colorTokens.neutralsLight[200]}
      style={{alignSelf: 'center', marginVertical: spacing.sm, padding: 0}}
    />
  );
}
