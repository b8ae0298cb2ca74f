import type {ReactNode} from 'react';
import type {ImageSourcePropType} from 'react-native';
import {ImageBase} from '../pictures/ImageBase';
import {useTheme} from '../theme/theme';
import {icon, radius} from '../theme/tokens';
import {PressableBase} from './PressableBase';

/** A small square button with an icon in a thin frame. */
export function ButtonIconSmallStroke({
  image,
  iconElement,
  onPress,
  isDisabled = false,
  accessibilityLabel,
  testID,
}: {
  image?: ImageSourcePropType;
  iconElement?: ReactNode;
  onPress?: () => void;
  isDisabled?: boolean;
  accessibilityLabel?: string;
  testID?: string;
}) {
  const {background} = useTheme().colors;
  return (
    <PressableBase
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      disabled={isDisabled}
      onPress={onPress}
      isFullWidth={false}
      style={{
        width: icon.xxl,
        height: icon.xxl,
        alignItems: 'center',
        justifyContent: 'center',
        borderWidth: 2,
        borderColor: background[100],
        borderRadius: radius.base,
      }}
    >
      {iconElement ??
        (image ? (
          <ImageBase
            source={image}
            style={{width: icon.sm, height: icon.sm}}
            tintColor={background[isDisabled ? 300 : 700]}
          />
        ) : null)}
    </PressableBase>
  );
}
