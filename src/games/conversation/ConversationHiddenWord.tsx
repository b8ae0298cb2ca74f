import {View} from 'react-native';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {useContentDirection} from './contentDirection';
import {
  GamesConversationOptions,
  type GamesConversationOptionsProps,
  SLOT_HEIGHT,
} from './GamesConversationOptions';

export type ConversationHiddenWordProps = GamesConversationOptionsProps & {
  message: string;
  /** The message is a transcript. */
  isRomanizedMessage?: boolean;
};

/** A sentence with a slot wherever the hidden word stands. */
export function ConversationHiddenWord({
  message,
  isRomanizedMessage,
  ...slot
}: ConversationHiddenWordProps) {
  const {neutralsDark} = useTheme().colors;
  const direction = useContentDirection('target', {isRomanized: isRomanizedMessage});
  return (
    <View
      style={{
        flexDirection: direction.row,
        flexWrap: 'wrap',
        gap: spacing.xs,
      }}
    >
      {message.split(' ').map((word, place) =>
        word === slot.hiddenWord ? (
          // biome-ignore lint/suspicious/noArrayIndexKey: a sentence may repeat a word
          <GamesConversationOptions key={place} {...slot} />
        ) : (
          // A correction below a slot must not push the words off its line.
          // biome-ignore lint/suspicious/noArrayIndexKey: the same
          <View key={place} style={{height: SLOT_HEIGHT, justifyContent: 'center'}}>
            <VUText variant="body.md.default" color={neutralsDark[400]} style={direction.text}>
              {word}
            </VUText>
          </View>
        ),
      )}
    </View>
  );
}
