import {
  selectHasTermsToPractice,
  selectTermsToPracticeBadgeText,
} from '@/review/terms-to-practice/weakVocab';
import {useAppSelector} from '@/store/hooks';
import {BadgePill} from '@/ui/lists/BadgePill';

/** How many words are to be practised; nothing while that is not known. */
export function TermsToPracticeBadge() {
  const text = useAppSelector(selectTermsToPracticeBadgeText);
  const hasTerms = useAppSelector(selectHasTermsToPractice);
  return text === null ? null : <BadgePill variant={hasTerms ? 'Red' : 'Neutral'} text={text} />;
}
