import type {Labels} from '@/ui/texts/labels';
import {colorTokens} from '@/ui/theme/colors';
import {
  type AnswerFeedbackVariant,
  BottomNavAnswerFeedbackVariant as Variant,
} from '../frame/bottomKinds';

type ScoreBand = {
  label?: string;
  speakingVariant?: AnswerFeedbackVariant;
  color: string;
};

const {error, info, success} = colorTokens;

export function getScoreLabelAndColor(score: number | undefined, labels: Labels): ScoreBand {
  const rounded = Math.ceil(Number(score ?? Number.NaN));
  if (Number.isNaN(rounded)) return {color: error[400]};
  if (rounded >= 91) {
    return {
      speakingVariant: Variant.SUCCESS,
      label: labels.speaking_txt_perfect,
      color: success[500],
    };
  }
  if (rounded >= 31) {
    const label = rounded <= 60 ? labels.speaking_txt_good : labels.speaking_txt_fair;
    return {speakingVariant: Variant.WARNING, label, color: info[380]};
  }
  return {speakingVariant: Variant.ERROR, label: labels.speaking_txt_poor, color: error[400]};
}
