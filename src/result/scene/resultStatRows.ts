import type {ImageSourcePropType} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import type {LabelKey, Labels} from '@/ui/texts/labels';

export type StatsVariant = 'lesson' | 'exam-pass' | 'exam-fail' | 'terms-to-practice';

export type ResultStatCounts = {
  bananaPoints: number;
  vocabularyWordCount?: number | null;
  termsToPracticeCount?: number | null;
  termsClearedCount?: number;
};

export type ResultStatRow = {
  key: string;
  image: ImageSourcePropType;
  label: string;
  testID: string;
  value: string;
};

/** What the learner has gained, a row for each kind. */
export function buildResultStatRows({
  variant,
  bananaPoints,
  vocabularyWordCount,
  termsToPracticeCount,
  termsClearedCount = 0,
  labels,
}: ResultStatCounts & {variant: StatsVariant; labels: Labels}): ResultStatRow[] {
  const row = (key: string, image: number, label: LabelKey, count: number): ResultStatRow => ({
    key,
    image,
    label: labels[label] ?? '',
    testID: `ResultStatsList.${key.charAt(0).toUpperCase()}${key.slice(1)}`,
    value: count > 0 ? `+${count}` : String(count),
  });
  const points = row(
    'bananaPoints',
    ImageAssets.NEW_ICON_BANANA_BIG,
    'txt_desc_banana_points',
    bananaPoints,
  );
  const cleared = (label: LabelKey) =>
    row('termsCleared', ImageAssets.IC_TERMS_PRACTICED, label, termsClearedCount);
  const toPractice = row(
    'termsToPractice',
    ImageAssets.IC_MISTAKES,
    'txt_desc_terms_to_practice',
    termsToPracticeCount ?? 0,
  );
  if (variant === 'terms-to-practice') {
    return [points, cleared('txt_desc_terms_cleared'), toPractice];
  }

  const rows = variant === 'exam-fail' ? [] : [points];
  if (variant === 'lesson') {
    if (vocabularyWordCount) {
      rows.push(
        row(
          'myVocabulary',
          ImageAssets.REVIEW_VOCABULARY,
          'txt_my_vocabulary',
          vocabularyWordCount,
        ),
      );
    }
  } else if (termsClearedCount) rows.push(cleared('txt_desc_terms_reinforced'));
  if (termsToPracticeCount) rows.push(toPractice);
  return rows;
}
