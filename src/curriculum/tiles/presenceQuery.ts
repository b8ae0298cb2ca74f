import {queryOptions, useQuery} from '@tanstack/react-query';
import {useMemo} from 'react';
import {
  selectWordpressCultureNotes,
  selectWordpressGrammars,
} from '@/content/selectors/unitContent';
import {fetchWordpressContent} from '@/content/site/fetchWordpressContent';
import {selectWordpressRequestTimeoutMs} from '@/content/site/requestTimeout';
import {padUnitId} from '@/lib/unitIds';
import {VANTU_WEBSITE_URL} from '@/platform/addresses';
import {useAppSelector} from '@/store/hooks';
import {
  type GrammarCulturePresenceByUnit,
  getAvailableUnitIds,
  getCachedGrammarCulturePresence,
  type TitlesCheckAnswer,
} from './grammarCulturePresence';

type Course = {nativeLanguage: string; targetLanguage: string; unitIds: readonly string[]};
type Request = Course & {timeoutMs: number};

/** Asks the content site which units have grammar and culture notes. */
export async function fetchUnitGrammarCulturePresence({
  nativeLanguage,
  targetLanguage,
  timeoutMs,
  unitIds,
}: Request): Promise<GrammarCulturePresenceByUnit> {
  const units = [...new Set(unitIds.map(padUnitId))];
  if (!nativeLanguage || !targetLanguage || units.length === 0) return {};

  const fetchAvailable = async (postType: string) => {
    const query = new URLSearchParams({
      nativeLanguage,
      postType,
      targetLanguage,
      unitIds: units.join(','),
    });
    return fetchWordpressContent<TitlesCheckAnswer>(
      `${VANTU_WEBSITE_URL}/titlesCheck.php?${query}`,
      timeoutMs,
    );
  };
  const [cultureNotes, grammar] = await Promise.all([
    fetchAvailable('culture_note'),
    fetchAvailable('app_grammar'),
  ]);
  if (!cultureNotes || !grammar) throw new Error('titlesCheck failed');

  const withCultureNote = getAvailableUnitIds(cultureNotes);
  const withGrammar = getAvailableUnitIds(grammar);
  return Object.fromEntries(
    units.map(unit => [
      unit,
      {hasCultureNote: withCultureNote.has(unit), hasGrammar: withGrammar.has(unit)},
    ]),
  );
}

export const grammarAndCulturePresenceQueryOptions = (request: Request) => {
  const {nativeLanguage, targetLanguage, unitIds, timeoutMs} = request;
  return queryOptions({
    queryKey: [
      'courseProgression',
      'unitGrammarCulturePresence',
      nativeLanguage,
      targetLanguage,
      unitIds,
      timeoutMs,
    ],
    queryFn: () => fetchUnitGrammarCulturePresence(request),
    enabled: Boolean(nativeLanguage && targetLanguage && unitIds.length > 0),
    retry: false,
    // Offline the failure has to come at once: then the pages on the device decide.
    networkMode: 'always',
    refetchOnReconnect: true,
  });
};

function usePresenceQuery(course: Course) {
  const timeoutMs = useAppSelector(selectWordpressRequestTimeoutMs);
  return useQuery(grammarAndCulturePresenceQueryOptions({...course, timeoutMs}));
}

/** Which units have grammar and culture notes; until the site answers, those whose pages are on the device. */
export function useGrammarAndCulturePresenceQuery(course: Course): GrammarCulturePresenceByUnit {
  const {data} = usePresenceQuery(course);
  const grammarPosts = useAppSelector(selectWordpressGrammars);
  const cultureNotes = useAppSelector(selectWordpressCultureNotes);
  const {unitIds} = course;
  return useMemo(
    () => data ?? getCachedGrammarCulturePresence(unitIds, grammarPosts, cultureNotes),
    [data, unitIds, grammarPosts, cultureNotes],
  );
}

/** The site has answered or failed, so the tiles of the path stay as they are. */
export const useIsGrammarAndCulturePresenceFetched = (course: Course): boolean =>
  usePresenceQuery(course).isFetched;

export const useIsGrammarAndCulturePresenceLoaded = (course: Course): boolean =>
  usePresenceQuery(course).data !== undefined;
