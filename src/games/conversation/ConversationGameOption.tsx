import {Pressable, View} from 'react-native';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {useContentDirection} from './contentDirection';

type ConversationGameOptionProps = {
  testID: string;
  hiddenWords: readonly {key: number; word: string; hasBeenSelected: boolean}[];
  onAddWord: (place: number) => void;
  /** The words are transcripts. */
  isTranscriptOn: boolean;
};

/** The hidden words of a dialogue, to choose from. */
export function ConversationGameOption({
  testID,
  hiddenWords,
  onAddWord,
  isTranscriptOn,
}: ConversationGameOptionProps) {
  const {common, neutralsDark, neutralsLight} = useTheme().colors;
  const direction = useContentDirection('target', {isRomanized: isTranscriptOn});
  return (
    <View
      testID={testID}
      style={{
        flexDirection: direction.row,
        flexWrap: 'wrap',
        justifyContent: 'center',
        gap: spacing.sm,
        paddingTop: 14,
        paddingBottom: spacing.base,
      }}
    >
      {hiddenWords.map(({key, word, hasBeenSelected}, place) => (
        <Pressable
          key={key}
          testID={`${testID}.${place + 1}`}
          accessibilityRole="button"
          accessibilityState={{disabled: hasBeenSelected}}
          disabled={hasBeenSelected}
          onPress={() => onAddWord(place)}
          style={({pressed}) => ({
            minHeight: 48,
            minWidth: 48,
            padding: 10,
            alignItems: 'center',
            justifyContent: 'center',
            borderWidth: 2,
            borderRadius: radius.sm,
            borderColor: neutralsLight[200],
            backgroundColor: hasBeenSelected ? neutralsLight[200] : common[50],
            opacity: pressed ? 0.6 : 1,
          })}
        >
          <VUText
            variant="body.md.default"
            color={hasBeenSelected ? neutralsLight[200] : neutralsDark[500]}
          >
            {word}
          </VUText>
        </Pressable>
      ))}
    </View>
  );
}
