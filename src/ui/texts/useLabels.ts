import {useAppSelector} from '@/store/hooks';
import {selectGlobalLabels} from '@/store/slices/global';
import {formatLabel, type LabelArgument} from './formatLabel';
import {getLabel} from './getLabel';
import type {CountedKey, LabelKey} from './labels';
import {getPluralPair, pluralLabel} from './pluralLabel';

/** The whole dictionary, for code that reads keys as they stand; a key without a text gives nothing. */
export const useLabels = () => useAppSelector(selectGlobalLabels);

/** Texts in the learner's language, filled in: `const text = useText(); text('txt_download_language', 'Thai')`. */
export function useText() {
  const labels = useLabels();
  return (key: LabelKey | undefined, ...args: readonly LabelArgument[]) =>
    formatLabel(getLabel(labels, key), ...args);
}

/** The same for a text that differs for one and many: `countedText('txt_days', 1)`. */
export function useCountedText() {
  const labels = useLabels();
  return (key: CountedKey, count: number, ...args: readonly LabelArgument[]) =>
    pluralLabel(getPluralPair(labels, key), count, ...args);
}
