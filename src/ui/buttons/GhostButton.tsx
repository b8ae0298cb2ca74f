import type {StyleProp, TextStyle} from 'react-native';
import {ButtonBase, type ButtonBaseProps} from './ButtonBase';

type GhostButtonProps = Omit<ButtonBaseProps, 'endIcon' | 'textStyle'> & {
  wide?: boolean;
  fontWeight?: TextStyle['fontWeight'];
  textStyle?: StyleProp<TextStyle>;
};

/** A button that stays in the background. */
export function GhostButton({
  wide = false,
  variant = 'ghost',
  fontWeight,
  textStyle,
  style,
  ...rest
}: GhostButtonProps) {
  return (
    <ButtonBase
      {...rest}
      variant={variant}
      style={[wide && {width: '100%'}, style]}
      textStyle={[!!fontWeight && {fontWeight}, textStyle]}
    />
  );
}
