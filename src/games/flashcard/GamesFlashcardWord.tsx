import {View} from 'react-native';
import {CardLearnContent} from '@/exercise/card/CardLearnContent';
import {
  GamesConversationWordForWord,
  type GamesConversationWordForWordProps,
} from './GamesConversationWordForWord';

type GamesFlashcardWordProps = Omit<GamesConversationWordForWordProps, 'variant'> & {
  testID?: string;
  isLast: boolean;
  onPlay: () => void;
  onSlowPlay: () => void;
};

/** One row of the card: a text that speaks when it is tapped. */
export function GamesFlashcardWord({
  testID,
  isLast,
  onPlay,
  onSlowPlay,
  ...text
}: GamesFlashcardWordProps) {
  const {isPlaying, label, transcript} = text;
  const variant = isPlaying ? 'selected' : 'default';
  return (
    // A selected row has a border of its own, over the one that it shares with its neighbour.
    <View testID={testID} style={isPlaying && {marginTop: -2, zIndex: 1}}>
      <CardLearnContent
        testID={testID}
        variant={variant}
        label={label}
        transcript={transcript || undefined}
        isBottom={isLast}
        isVolumeShown
        isSpeedShown
        soundPlaying={isPlaying}
        onPressFunctions={{
          onContainerPress: onPlay,
          onPlayPress: onPlay,
          onSlowPlayPress: onSlowPlay,
        }}
        contentSlot={<GamesConversationWordForWord {...text} variant={variant} />}
      />
    </View>
  );
}
