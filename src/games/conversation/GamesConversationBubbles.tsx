import {View} from 'react-native';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {ConversationHiddenWord, type ConversationHiddenWordProps} from './ConversationHiddenWord';
import {LTR_DIRECTION, useContentDirection} from './contentDirection';
import {isSameWord} from './dialogueRules';

export type GamesConversationBubblesProps = Omit<ConversationHiddenWordProps, 'hiddenWord'> & {
  /** The word that a slot stands for; without it the whole line can be read. */
  hiddenWord?: string;
  transcript?: string | null;
  translation?: string;
  isTranslationOn: boolean;
  /** The translation of the line that is heard or filled stands out. */
  isTranslationEmphasized?: boolean;
};

/** What a line says. */
export function GamesConversationBubbles({
  hiddenWord,
  transcript,
  translation,
  isTranslationOn,
  isTranslationEmphasized = false,
  ...sentence
}: GamesConversationBubblesProps) {
  const {blueDark, common} = useTheme().colors;
  const {message, isRomanizedMessage, isShowResults, selectedWord} = sentence;
  const target = useContentDirection('target', {isRomanized: isRomanizedMessage});
  const native = useContentDirection('native');
  const hasCorrection = isShowResults && !!hiddenWord && !isSameWord(hiddenWord, selectedWord);
  return (
    <View style={{flexShrink: 1}}>
      {hiddenWord ? (
        <ConversationHiddenWord {...sentence} hiddenWord={hiddenWord} />
      ) : (
        <VUText variant="body.md.default" color={common[700]} style={target.text}>
          {message}
        </VUText>
      )}
      {transcript ? (
        <VUText variant="body.sm.default" color={common[700]} style={LTR_DIRECTION.text}>
          {transcript}
        </VUText>
      ) : null}
      {isTranslationOn && translation ? (
        <VUText
          variant="body.sm.default"
          color={isTranslationEmphasized ? blueDark[500] : common[550]}
          style={[native.text, hasCorrection && {marginTop: spacing.xs}]}
        >
          {translation}
        </VUText>
      ) : null}
    </View>
  );
}
