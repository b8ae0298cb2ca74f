import {VUText} from '@/ui/typography/VUText';
import {type CardVariant, useCardLearnStyles} from './cardLooks';

export type TextTargetWordByWordProps = {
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
}: TextTargetWordByWordProps) {
  const {target, highlighted} = useCardLearnStyles({isReview, isVolumeShown});
  const color = soundPlaying ? highlighted : target[isReview ? 'default' : variant];
  // PENDING: a list of words opens its translations word by word.
  return (
    <VUText variant="body.lg.default" color={color}>
      {typeof label === 'string' ? label : label.join(' ')}
    </VUText>
  );
}
