import {colorTokens} from '../theme/colors';
import {spacing} from '../theme/tokens';
import {IconButton, type IconButtonProps} from './IconButton';

/** A framed picture whose colours can show that it is active. */
export function IconButtonSmallStroke({
  isDisabled = false,
  ...rest
}: Pick<IconButtonProps, 'image' | 'onPress' | 'borderColor' | 'backgroundColor' | 'alt'> & {
  isDisabled?: boolean;
}) {
  return (
    <IconButton
      borderColor={colorTokens.neutralsLight[200]}
      backgroundColor={colorTokens.common[50]}
      {...rest}
      testID="IconButtonSmallStroke.TranslationButton"
      disabled={isDisabled}
      style={{marginVertical: spacing.sm}}
    />
  );
}
