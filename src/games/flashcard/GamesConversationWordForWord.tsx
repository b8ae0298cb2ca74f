import {View} from 'react-native';
import {type CardVariant, useCardLearnStyles} from '@/exercise/card/cardLooks';
import {RelatedText} from '@/exercise/card/RelatedText';
import {WordByWordPopUp} from '@/exercise/word-by-word/WordByWordPopUp';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

export type GamesConversationWordForWordProps = {
  /** A list of words can be tapped word by word. */
  label: string | string[];
  transcript?: string;
  translation?: string;
  variant: CardVariant;
  isPlaying: boolean;
  /** The word that a sentence is about stands out in all its lines. */
  related?: {text: string; transcript: string; translation: string};
  unit: string;
  lesson: string;
};

/** A text in the target language over how it sounds and what it means. */
export function GamesConversationWordForWord({
  label,
  transcript,
  translation,
  variant,
  isPlaying,
  related,
  unit,
  lesson,
}: GamesConversationWordForWordProps) {
  const {highlighted, secondary, target} = useCardLearnStyles({isVolumeShown: true});
  return (
    <View style={{flex: 1, gap: spacing.xs, paddingRight: spacing.sm}}>
      {typeof label === 'string' ? (
        <VUText variant="target.lg.default" color={isPlaying ? highlighted : target[variant]}>
          {label}
        </VUText>
      ) : (
        <WordByWordPopUp
          label={label}
          unit={unit}
          lesson={lesson}
          variant={variant}
          keyword={related?.text}
        />
      )}
      {transcript ? (
        <RelatedText
          text={transcript}
          related={related?.transcript}
          variant="body.md.default"
          color={secondary}
        />
      ) : null}
      {translation ? (
        <RelatedText
          text={translation}
          related={related?.translation}
          variant="body.sm.default"
          color={secondary}
        />
      ) : null}
    </View>
  );
}
