import {selectWeakVocabItems} from '@/review/terms-to-practice/weakVocab';
import {useAppSelector} from '@/store/hooks';
import {BadgePill} from '@/ui/lists/BadgePill';

/** How many words are to be practised; nothing while that is not known. */
export function TermsToPracticeBadge() {
  const count = useAppSelector(selectWeakVocabItems)?.length;
  if (count === undefined) return null;
  return <BadgePill variant={count ? 'Red' : 'Neutral'} text={String(count)} />;
}
