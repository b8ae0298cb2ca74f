import type {ImageSourcePropType} from 'react-native';
import {GhostButton} from '@/ui/buttons/GhostButton';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {icon} from '@/ui/theme/tokens';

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
      {title}
    </GhostButton>
  );
}
