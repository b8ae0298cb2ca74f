import {Pressable, View} from 'react-native';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {isSameWord} from './dialogueRules';

export const SLOT_HEIGHT = 30;

export type GamesConversationOptionsProps = {
  hiddenWord: string;
  /** What the learner has put there. */
  selectedWord?: string;
  isShowResults?: boolean;
  /** The next word goes here. */
  currentHighlight?: boolean;
  onPlaceholderPress?: () => void;
};

/** The slot of a hidden word. A tap takes the word out again. */
export function GamesConversationOptions({
  hiddenWord,
  selectedWord,
  isShowResults = false,
  currentHighlight = false,
  onPlaceholderPress,
}: GamesConversationOptionsProps) {
  const {blueLight, common, greenDark, greenLight, neutralsDark, neutralsLight, redDark, redLight} =
    useTheme().colors;
  const text = useText();
  const isRight = isSameWord(hiddenWord, selectedWord);
  const isWaiting = currentHighlight && !isShowResults;
  const open = {
    border: isWaiting || selectedWord ? blueLight[700] : neutralsLight[200],
    fill: common[50],
    text: neutralsDark[400],
  };
  const checked = isRight
    ? {border: greenLight[500], fill: greenLight[100], text: greenDark[600]}
    : {border: redLight[500], fill: redLight[100], text: redDark[600]};
  const look = isShowResults ? checked : open;
  const verdict = isRight
    ? text('txt_game_correct')
    : `${text('txt_game_incorrect')}, ${text('txt_game_answer_correct')} ${hiddenWord}`;
  const said = selectedWord || text('txt_exercise_feedback_answer');
  return (
    <View>
      <Pressable
        testID="GamesConversationOptions.Pressable"
        // An empty slot is no button, for a tap on it plays the line.
        accessibilityRole={selectedWord ? 'button' : 'image'}
        accessibilityLabel={isShowResults ? `${said}, ${verdict}` : said}
        disabled={!selectedWord || !onPlaceholderPress}
        onPress={onPlaceholderPress}
        hitSlop={spacing.sm}
        style={{
          minWidth: 50,
          minHeight: SLOT_HEIGHT,
          paddingHorizontal: spacing.sm,
          alignItems: 'center',
          justifyContent: 'center',
          borderWidth: 2,
          borderRadius: radius.sm,
          borderStyle: selectedWord ? 'solid' : 'dashed',
          borderColor: look.border,
          backgroundColor: look.fill,
        }}
      >
        {selectedWord ? (
          <VUText variant="body.md.default" color={look.text}>
            {selectedWord}
          </VUText>
        ) : null}
      </Pressable>
      {isShowResults && !isRight ? (
        <VUText aria-hidden variant="target.xs" color={redDark[400]} style={{textAlign: 'center'}}>
          {hiddenWord}
        </VUText>
      ) : null}
    </View>
  );
}
