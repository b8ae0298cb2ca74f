import {isIOS} from '@/platform/platformConstant';
import {ButtonBase, type ButtonBaseProps} from './ButtonBase';

type VUButtonProps = Omit<ButtonBaseProps, 'children' | 'disabled'> & {
  children?: string | number;
  isEnabled?: boolean;
  disableUpperCase?: boolean;
};

/** A button with a small label, in capitals on Android. */
export function VUButton({
  children,
  isEnabled = true,
  disableUpperCase = isIOS,
  ...rest
}: VUButtonProps) {
  return (
    <ButtonBase labelVariant="label.sm" disabled={!isEnabled} {...rest}>
      {disableUpperCase ? children : String(children ?? '').toUpperCase()}
    </ButtonBase>
  );
}
