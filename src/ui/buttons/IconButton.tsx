import type {ReactNode} from 'react';
import type {ImageSourcePropType, PressableProps, StyleProp, ViewStyle} from 'react-native';
import {ImageBase} from '../pictures/ImageBase';
import {icon, radius} from '../theme/tokens';
import {PressableBase} from './PressableBase';

export type IconButtonProps = {
  image?: ImageSourcePropType;
  /** Stands in the place of the image. */
  iconElement?: ReactNode;
  /** What a screen reader says. */
  alt?: string;
  /** Of the image. */
  color?: string;
  onPress?: () => void;
  onPointerDown?: PressableProps['onPointerDown'];
  disabled?: boolean;
  testID?: string;
  size?: number;
  imageSize?: number;
  borderColor?: string;
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
};

/** A square button with a picture, framed when it has a `borderColor`. */
export function IconButton({
  image,
  iconElement,
  alt,
  color,
  size = icon.xxl,
  imageSize = icon.md,
  borderColor,
  backgroundColor,
  style,
  ...rest
}: IconButtonProps) {
  return (
    <PressableBase
      accessibilityRole="button"
      accessibilityLabel={alt}
      isFullWidth={false}
      {...rest}
      style={[
        {
          width: size,
          height: size,
          alignItems: 'center',
          justifyContent: 'center',
          borderRadius: size > icon.xxl ? radius.md : radius.base,
        },
        !!borderColor && {borderWidth: 2, borderColor},
        !!backgroundColor && {backgroundColor},
        style,
      ]}
    >
      {iconElement ??
        (image ? (
          <ImageBase
            source={image}
            alt={alt}
            tintColor={color}
            style={{width: imageSize, height: imageSize}}
          />
        ) : null)}
    </PressableBase>
  );
}
