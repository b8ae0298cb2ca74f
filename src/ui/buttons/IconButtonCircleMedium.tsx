import {colorTokens} from '../theme/colors';
import {icon, radius} from '../theme/tokens';
import {IconButton, type IconButtonProps} from './IconButton';

/** A picture on a faint disc. */
export function IconButtonCircleMedium({
  icon: image,
  testID,
  onPress,
}: Pick<IconButtonProps, 'testID' | 'onPress'> & {icon: IconButtonProps['image']}) {
  return (
    <IconButton
      image={image}
      alt={`${testID || 'circle'} button icon`}
      testID={testID}
      onPress={onPress}
      size={icon.xl}
      backgroundColor={colorTokens.alpha[8]}
      style={{borderRadius: radius.round}}
    />
  );
}
