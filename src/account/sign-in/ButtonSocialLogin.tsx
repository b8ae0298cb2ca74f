import type {ImageSourcePropType} from 'react-native';
import {GhostButton} from '@/ui/buttons/GhostButton';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

/** One way to sign in, as wide as the screen. */
export function ButtonSocialLogin({
  testID,
  title,
  image,
  onPress,
}: {
  testID: string;
  title: string;
  image?: ImageSourcePropType;
  onPress: () => void;
}) {
  const {common} = useTheme().colors;
  return (
    <GhostButton
      wide
      variant="social"
      testID={testID}
      onPress={onPress}
      startIcon={
        image ? (
          <ImageBase
            source={image}
            alt="auth provider icon"
            style={{width: icon.md, height: icon.md}}
          />
        ) : null
      }
    >
      <VUText variant="label.md" color={common[700]}>
        {title}
      </VUText>
    </GhostButton>
  );
}
