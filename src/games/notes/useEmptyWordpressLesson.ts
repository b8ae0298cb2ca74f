import {useEffect, useRef, useState} from 'react';
import {BugTracker} from '@/backend/errors/bugTracker';
import {fetchSiteWordpressGrammar, fetchSiteWordpressNotes} from '@/content/site/fetchNotes';
import {GAME_TYPES, type GameType} from '@/lib/gameTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectLanguageState} from '@/store/slices/auth';
import {uiSelectors} from '@/store/slices/ui';

/** Notes come after the unit's download and may have failed: then they are fetched once more. */
export function useEmptyWordpressLesson(gameType: GameType, stepCount: number, unit: string) {
  const dispatch = useAppDispatch();
  const {nativeLanguage, targetLanguage} = useAppSelector(selectLanguageState);
  const isUniqueCourse = useAppSelector(uiSelectors.selectIsUniqueCourse);
  const isGrammar = gameType === GAME_TYPES.GRAMMAR;
  const isEmpty = (isGrammar || gameType === GAME_TYPES.CULTURE_NOTE) && stepCount === 0;
  const [isRetrying, setIsRetrying] = useState(isEmpty);
  const hasRefetched = useRef(false);

  async function retry() {
    hasRefetched.current = true;
    setIsRetrying(true);
    const fetchNotes = isGrammar ? fetchSiteWordpressGrammar : fetchSiteWordpressNotes;
    await dispatch(fetchNotes(nativeLanguage, targetLanguage, unit, isUniqueCourse));
    setIsRetrying(false);
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: a change of these two is what it answers
  useEffect(() => {
    if (!isEmpty) return;
    if (!hasRefetched.current) {
      void retry();
    } else if (!isRetrying) {
      BugTracker.notify(
        new Error(
          `Empty ${gameType} lesson: no WordPress content for ${nativeLanguage}${targetLanguage} unit ${unit}`,
        ),
      );
    }
  }, [isEmpty, isRetrying]);

  return {isEmpty, isRetrying, retry};
}
