import {ButtonBase, type ButtonBaseProps} from './ButtonBase';

/** The usual button, as wide as its place. */
export function ButtonLarge({style, ...rest}: ButtonBaseProps) {
  return <ButtonBase {...rest} style={[{width: '100%'}, style]} />;
}
