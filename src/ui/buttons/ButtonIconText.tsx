import {ImageAssets} from '@/images/imageAssets';
import {ImageBase} from '../pictures/ImageBase';
import {useTheme} from '../theme/theme';
import {icon, radius, spacing} from '../theme/tokens';
import {ButtonBase} from './ButtonBase';

/** Takes back what was just done. */
export function ButtonIconText({
  text,
  onPress,
  showIcon = false,
  testID,
}: {
  text?: string;
  onPress?: () => void;
  showIcon?: boolean;
  testID?: string;
}) {
  const {blueLight} = useTheme().colors;
  return (
    <ButtonBase
      testID={testID}
      onPress={onPress}
      startIcon={
        showIcon ? (
          <ImageBase
            source={ImageAssets.IC_ARROW_REDO_OUTLINE}
            alt="redo button icon"
            style={{width: icon.md, height: icon.md, marginRight: spacing.xs}}
          />
        ) : null
      }
      textStyle={{color: blueLight[700]}}
      style={{
        alignSelf: 'center',
        backgroundColor: blueLight[50],
        borderRadius: radius.sm,
        padding: spacing.sm,
        marginTop: spacing.base,
        marginBottom: spacing.xs,
      }}
    >
      {text}
    </ButtonBase>
  );
}
