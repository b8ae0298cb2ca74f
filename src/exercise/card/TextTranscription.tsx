import {spacing} from '@/ui/theme/tokens';
import {type CardVariant, useCardLearnStyles} from './cardLooks';
import {RelatedText} from './RelatedText';

type TextTranscriptionProps = {
  transcript: string;
  variant?: CardVariant;
  isVolumeShown?: boolean;
  isReview?: boolean;
  relatedTranscript?: string;
};

export function TextTranscription({
  transcript,
  variant = 'default',
  isVolumeShown,
  isReview,
  relatedTranscript,
}: TextTranscriptionProps) {
  const looks = useCardLearnStyles({isReview, isVolumeShown});
  return (
    <RelatedText
      text={transcript}
      related={relatedTranscript}
      variant="body.md.default"
      color={isVolumeShown ? looks.secondary : looks.transcript[isReview ? 'default' : variant]}
      style={{marginBottom: spacing.xs}}
    />
  );
}
