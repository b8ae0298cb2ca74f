import {VUText} from '@/ui/typography/VUText';
import {WordByWordPopUp} from '../word-by-word/WordByWordPopUp';
import {type CardVariant, useCardLearnStyles} from './cardLooks';

type TextTargetWordByWordProps = {
  /** A list of words can be tapped word by word. */
  label?: string | string[];
  variant?: CardVariant;
  soundPlaying?: unknown;
  isReview?: boolean;
  isVolumeShown?: boolean;
  unit?: string;
  lesson?: string;
  relatedOriginal?: string;
};

export function TextTargetWordByWord({
  label = '',
  variant = 'default',
  soundPlaying,
  isReview,
  isVolumeShown,
  unit,
  lesson,
  relatedOriginal,
}: TextTargetWordByWordProps) {
  const {target, highlighted} = useCardLearnStyles({isReview, isVolumeShown});
  const color = soundPlaying ? highlighted : target[isReview ? 'default' : variant];
  if (typeof label !== 'string') {
    return (
      <WordByWordPopUp
        label={label}
        unit={unit}
        lesson={lesson}
        variant={variant}
        keyword={relatedOriginal}
        isReview={isReview}
      />
    );
  }
  return (
    <VUText variant="body.lg.default" color={color}>
      {label}
    </VUText>
  );
}
