import {type StyleProp, type TextStyle, View} from 'react-native';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {type CardVariant, useCardLearnStyles} from '../card/cardLooks';
import {WordByWordPopUp} from '../word-by-word/WordByWordPopUp';

export const DEFAULT = 'default';

type VocabularyTextProps = {
  /** A list of words can be tapped word by word. */
  label?: string | string[];
  labelStyle?: StyleProp<TextStyle>;
  transcript?: string;
  translation?: string;
  translationStyle?: StyleProp<TextStyle>;
  variant?: CardVariant;
  isVolumeShown?: boolean;
  soundPlaying?: boolean;
  /** The default colours, whatever the variant. */
  isReview?: boolean;
  unit?: string;
  lesson?: string;
};

/** A text in the target language over how it sounds and what it means. */
export function VocabularyText({
  label = '',
  labelStyle,
  transcript = '',
  translation = '',
  translationStyle,
  variant = DEFAULT,
  isVolumeShown = false,
  soundPlaying = false,
  isReview = false,
  unit,
  lesson,
}: VocabularyTextProps) {
  const {common} = useTheme().colors;
  const looks = useCardLearnStyles({isVolumeShown});
  const textVariant = isReview ? DEFAULT : variant;
  return (
    <View style={{alignItems: 'flex-start', maxWidth: '95%', paddingVertical: spacing.base}}>
      {typeof label === 'string' ? (
        <VUText
          variant="body.md.default"
          color={soundPlaying ? looks.highlighted : looks.target[textVariant]}
          style={labelStyle}
        >
          {label}
        </VUText>
      ) : (
        <WordByWordPopUp label={label} unit={unit} lesson={lesson} variant={variant} isReview />
      )}
      {transcript ? (
        <VUText
          variant="body.sm.default"
          color={isVolumeShown ? looks.secondary : looks.transcript[textVariant]}
        >
          {transcript}
        </VUText>
      ) : null}
      {translation ? (
        <View style={{marginTop: spacing.xs}}>
          <VUText variant="body.sm.default" color={common[550]} style={translationStyle}>
            {translation}
          </VUText>
        </View>
      ) : null}
    </View>
  );
}
