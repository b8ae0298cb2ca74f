import type {TextStyle} from 'react-native';
import {ButtonBase, type ButtonBaseProps} from './ButtonBase';
import {ButtonLarge} from './ButtonLarge';

export type WideButtonProps = ButtonBaseProps &
  Pick<TextStyle, 'fontWeight'> & {
    wide?: boolean;
  };

type MainButtonProps = WideButtonProps &
  Pick<TextStyle, 'fontSize'> & {
    isDisabled?: boolean;
    backgroundColor?: string;
  };

/** The main action of a screen. */
export function MainButton({
  wide = false,
  fontSize,
  fontWeight,
  isDisabled,
  backgroundColor,
  style,
  textStyle,
  ...rest
}: MainButtonProps) {
  const Button = wide ? ButtonLarge : ButtonBase;
  return (
    <Button
      disabled={isDisabled}
      {...rest}
      style={[!!backgroundColor && {backgroundColor}, style]}
      textStyle={[!!fontSize && {fontSize}, !!fontWeight && {fontWeight}, textStyle]}
    />
  );
}
