import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import type {RootState} from '@/store/rootReducer';
import {grammarAndCultureSelectors, type WordByWordEntry} from '@/store/slices/grammarAndCulture';

/** Reads the words of one language that were translated before. */
export const getWordByWordData =
  (targetLanguageCode: string) =>
  (state: RootState): WordByWordEntry[] | undefined => {
    const all = grammarAndCultureSelectors.selectWordByWords(state);
    const entries = all?.[targetLanguageCode];
    leaveBreadcrumb(
      'Content: word by word check',
      {
        hasEntry: !!all,
        itemsCount: Array.isArray(entries) ? entries.length : 0,
        targetLanguageCode,
        contentPreview: JSON.stringify(all ?? []).slice(0, 500),
      },
      'process',
    );
    return entries;
  };
