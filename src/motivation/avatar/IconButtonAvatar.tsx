import type {ImageStyle, StyleProp} from 'react-native';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {radius} from '@/ui/theme/tokens';

type IconButtonAvatarProps = {
  image: number;
  /** What a screen reader calls the picture. */
  label: string;
  onPress: () => void;
  isCurrentItemSelected?: boolean;
  /** Laid over the picture while it is selected. */
  customStyle?: StyleProp<ImageStyle>;
  customBorderColor?: string;
  testID?: string;
};

const TILE = 72;

/** A picture to choose. */
export function IconButtonAvatar({
  image,
  label,
  onPress,
  isCurrentItemSelected = false,
  customStyle,
  customBorderColor,
  testID,
}: IconButtonAvatarProps) {
  return (
    <PressableBase
      testID={testID ?? 'IconButtonAvatar.pressable'}
      accessibilityRole="button"
      accessibilityLabel={label}
      isChosen={isCurrentItemSelected}
      isFullWidth={false}
      onPress={() => onPress()}
      style={{borderRadius: radius.md, paddingHorizontal: 0, paddingVertical: 0}}
    >
      <ImageBase
        source={image}
        alt={`${testID ?? 'avatar'} icon`}
        resizeMode="contain"
        style={[
          {
            width: TILE,
            height: TILE,
            borderWidth: 1,
            borderColor: customBorderColor,
            borderRadius: radius.md,
          },
          isCurrentItemSelected && customStyle,
        ]}
      />
    </PressableBase>
  );
}
