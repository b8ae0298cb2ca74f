import {ButtonBase} from './ButtonBase';
import {ButtonLarge} from './ButtonLarge';
import type {WideButtonProps} from './MainButton';

/** A button that stays in the background. */
export function GhostButton({wide = false, fontWeight, textStyle, ...rest}: WideButtonProps) {
  const Button = wide ? ButtonLarge : ButtonBase;
  return <Button variant="ghost" {...rest} textStyle={[!!fontWeight && {fontWeight}, textStyle]} />;
}
