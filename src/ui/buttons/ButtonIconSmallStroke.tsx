import {colorTokens} from '../theme/colors';
import {icon} from '../theme/tokens';
import {IconButton, type IconButtonProps} from './IconButton';

/** A small picture in a thin frame. */
export function ButtonIconSmallStroke({
  isDisabled = false,
  accessibilityLabel,
  ...rest
}: Pick<IconButtonProps, 'image' | 'iconElement' | 'onPress' | 'testID'> & {
  isDisabled?: boolean;
  accessibilityLabel?: string;
}) {
  const {background} = colorTokens;
  return (
    <IconButton
      {...rest}
      alt={accessibilityLabel}
      disabled={isDisabled}
      imageSize={icon.sm}
      color={background[isDisabled ? 300 : 700]}
      borderColor={background[100]}
    />
  );
}
