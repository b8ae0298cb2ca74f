import {type ReactNode, useState} from 'react';
import {type ImageSourcePropType, View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';

const PICTURE = {width: 150, height: 150};

type GamesFlashcardImageProps = {
  source: ImageSourcePropType | undefined;
  onPress: () => void;
  /** The star, which places itself in the corner. */
  children?: ReactNode;
};

/** The top of the card. A tap on the picture speaks all of the card. */
export function GamesFlashcardImage({source, onPress, children}: GamesFlashcardImageProps) {
  const {neutralsLight} = useTheme().colors;
  const [isBroken, setIsBroken] = useState(false);
  return (
    <View
      style={{
        borderWidth: 2,
        borderColor: neutralsLight[200],
        borderTopLeftRadius: radius.md,
        borderTopRightRadius: radius.md,
      }}
    >
      <PressableBase
        testID="GamesFlashcardImage.Pressable"
        accessibilityRole="button"
        onPress={onPress}
        style={{alignItems: 'center', paddingVertical: spacing.md}}
      >
        {source && !isBroken ? (
          <ImageBase
            source={source}
            alt="Flashcard game image"
            resizeMode="contain"
            style={PICTURE}
            onError={() => setIsBroken(true)}
          />
        ) : (
          <ImageBase
            source={ImageAssets.ICON_SOUND_NEW}
            alt="sound"
            style={{width: icon.xxxl, height: icon.xxxl}}
          />
        )}
      </PressableBase>
      {children}
    </View>
  );
}
