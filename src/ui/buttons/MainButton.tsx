import {ButtonBase, type ButtonBaseProps} from './ButtonBase';
import {ButtonLarge} from './ButtonLarge';

export type WideButtonProps = ButtonBaseProps & {wide?: boolean};

/** The main action of a screen. */
export function MainButton({
  wide = false,
  isDisabled,
  backgroundColor,
  style,
  ...rest
}: WideButtonProps & {isDisabled?: boolean; backgroundColor?: string}) {
  const Button = wide ? ButtonLarge : ButtonBase;
  return (
    <Button
      disabled={isDisabled}
      {...rest}
      style={[!!backgroundColor && {backgroundColor}, style]}
    />
  );
}
