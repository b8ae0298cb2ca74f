import {type ImageSourcePropType, View, type ViewStyle} from 'react-native';
import {namedImages} from '@/images/namedImages';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius} from '@/ui/theme/tokens';

type GamesFlashcardAudioProps = {
  onPressFunctions?: {onPlayPress?: () => void; onSlowPlayPress?: () => void};
  soundPlaying?: unknown;
  isSelected?: boolean;
  isVolumeShown?: boolean;
  isSpeedShown?: boolean;
  /** The slow button was pressed last. */
  isSlowSound?: boolean;
  setIsSlowSound?: (isSlow: boolean) => void;
};

/** The play button of a card and the slow one under it. */
export function GamesFlashcardAudio({
  onPressFunctions: {onPlayPress, onSlowPlayPress} = {},
  soundPlaying,
  isSelected = false,
  isVolumeShown = false,
  isSpeedShown = false,
  isSlowSound = false,
  setIsSlowSound,
}: GamesFlashcardAudioProps) {
  const isPlaying = !!soundPlaying;
  const hasSlow = isSpeedShown && !!onSlowPlayPress;
  return (
    <View>
      {isVolumeShown ? (
        <SoundButton
          testID="GamesFlashcardAudio.Play"
          alt="sound"
          image={
            isPlaying && !isSlowSound
              ? namedImages.ICON_SOUND_NEW_ACTIVE
              : namedImages.ICON_SOUND_NEW
          }
          isBlue={!isSlowSound && (isPlaying || isSelected)}
          onPress={onPlayPress}
          style={
            hasSlow && {borderBottomWidth: 0, borderBottomLeftRadius: 0, borderBottomRightRadius: 0}
          }
        />
      ) : null}
      {hasSlow ? (
        <SoundButton
          testID="GamesFlashcardAudio.SlowPlay"
          alt="slow speech"
          image={
            isSlowSound && isPlaying ? namedImages.SNAIL_ICON_ACTIVE : namedImages.SNAIL_ICON_NEW
          }
          isBlue={isSlowSound}
          onPress={() => {
            onSlowPlayPress?.();
            setIsSlowSound?.(true);
          }}
          style={{borderTopLeftRadius: 0, borderTopRightRadius: 0}}
        />
      ) : null}
    </View>
  );
}

function SoundButton({
  image,
  alt,
  isBlue,
  style,
  ...rest
}: {
  image: ImageSourcePropType;
  alt: string;
  isBlue: boolean;
  testID: string;
  onPress?: () => void;
  style: ViewStyle | false;
}) {
  const {blueLight, neutralsLight} = useTheme().colors;
  return (
    <PressableBase
      accessibilityRole="button"
      accessibilityLabel={alt}
      isFullWidth={false}
      {...rest}
      style={[
        {
          width: icon.xxl,
          height: icon.xxl,
          alignItems: 'center',
          justifyContent: 'center',
          borderWidth: 2,
          borderColor: isBlue ? blueLight[700] : neutralsLight[200],
          borderRadius: radius.base,
        },
        style,
      ]}
    >
      <ImageBase source={image} alt={alt} style={{width: 25, height: 25}} />
    </PressableBase>
  );
}
