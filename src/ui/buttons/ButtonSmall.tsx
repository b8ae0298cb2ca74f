import {spacing} from '../theme/tokens';
import {ButtonBase, type ButtonBaseProps} from './ButtonBase';

export function ButtonSmall({style, ...rest}: ButtonBaseProps) {
  return <ButtonBase {...rest} style={[{padding: spacing.base}, style]} />;
}
