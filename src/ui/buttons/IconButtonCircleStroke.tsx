import {colorTokens} from '../theme/colors';
import {icon, spacing} from '../theme/tokens';
import {IconButton, type IconButtonProps} from './IconButton';

/** A large picture in a frame. */
export function IconButtonCircleStroke({
  testID,
  label,
  ...rest
}: Pick<IconButtonProps, 'image' | 'onPress' | 'testID'> & {label?: string}) {
  return (
    <IconButton
      {...rest}
      testID={testID && `${testID}.button`}
      alt={label}
      size={icon.xxxl + spacing.base}
      imageSize={icon.xxxl}
      borderColor={colorTokens.neutralsLight[200]}
      backgroundColor={colorTokens.common[50]}
    />
  );
}
