import {View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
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
              ? ImageAssets.ICON_SOUND_NEW_ACTIVE
              : ImageAssets.ICON_SOUND_NEW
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
            isSlowSound && isPlaying ? ImageAssets.SNAIL_ICON_ACTIVE : ImageAssets.SNAIL_ICON_NEW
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
