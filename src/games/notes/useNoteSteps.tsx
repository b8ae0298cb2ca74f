import {
  selectWordpressCultureNotes,
  selectWordpressGrammars,
} from '@/content/selectors/unitContent';
import {GRAMMAR_PAGES} from '@/content/site/noteKinds';
import type {GameElement, GameStepContext, GrammarStepContext} from '@/exercise/contract';
import {getFormattedCultureNoteUnitID, getFormattedUnitAndLessonID} from '@/lib/contentIds';
import {GAME_TYPES} from '@/lib/gameTypes';
import {padToTwoDigits} from '@/lib/unitIds';
import {useAppSelector} from '@/store/hooks';
import {selectLanguageState} from '@/store/slices/auth';
import {uiSelectors} from '@/store/slices/ui';
import {CultureNoteScreen} from './CultureNoteScreen';
import {GrammarScreen} from './GrammarScreen';

/** One step for each page, all with the same screen, which turns the pages itself. */
export function useGrammarElement(context: GrammarStepContext): GameElement[] {
  const isUniqueCourse = useAppSelector(uiSelectors.selectIsUniqueCourse);
  const {nativeLanguage, targetLanguage} = useAppSelector(selectLanguageState);
  const notes = useAppSelector(state => selectWordpressGrammars(state, isUniqueCourse));
  const keyOf = (page: number) =>
    getFormattedUnitAndLessonID(
      context.unit,
      padToTwoDigits(page),
      nativeLanguage,
      targetLanguage,
      isUniqueCourse,
    );
  const pages = GRAMMAR_PAGES.flatMap(page => notes?.[keyOf(page)] ?? []);

  return pages.map(() => ({
    gameId: GAME_TYPES.GRAMMAR,
    element: (
      <GrammarScreen
        gameContentArray={pages}
        currentGameIndex={context.currentGameIndex}
        onPressErrorReportIcons={context.onPressErrorReportIcons}
        setCurrentGameIndex={context.setCurrentGameIndex}
        setResultMode={context.setResultMode}
      />
    ),
  }));
}

export function useCultureElement({
  unit,
  advanceToNextGame,
  setResultMode,
}: GameStepContext): GameElement[] {
  const isUniqueCourse = useAppSelector(uiSelectors.selectIsUniqueCourse);
  const {nativeLanguage, targetLanguage} = useAppSelector(selectLanguageState);
  const notes = useAppSelector(state => selectWordpressCultureNotes(state, isUniqueCourse));
  const key = getFormattedCultureNoteUnitID(unit, nativeLanguage, targetLanguage, isUniqueCourse);
  const html = notes?.[key]?.html;
  if (!html) return [];

  return [
    {
      element: (
        <CultureNoteScreen
          html={html}
          setResultMode={setResultMode}
          onFinish={() => advanceToNextGame(true)}
        />
      ),
    },
  ];
}
