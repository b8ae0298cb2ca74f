import {View} from 'react-native';
import {namedImages} from '@/images/namedImages';
import {SoundButton} from './SoundButton';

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
