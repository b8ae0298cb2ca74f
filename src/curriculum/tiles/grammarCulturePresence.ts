import {padUnitId} from '@/lib/unitIds';
import type {WordpressNotes} from '@/store/slices/grammarAndCulture';
import type {DisplayUnit, LessonTile} from './pathTiles';

/** Grammar and culture notes are pages of the content site, and not every unit has them. */
export type GrammarCulturePresence = {hasCultureNote: boolean; hasGrammar: boolean};
/** By device unit id, "01"; a unit that is missing has neither. */
export type GrammarCulturePresenceByUnit = Record<string, GrammarCulturePresence>;

type Post = {slug?: string; postTitle?: string} | null;
/** Lists or records of posts by unit id. */
export type TitlesCheckAnswer = Record<string, Post[] | Record<string, Post> | null>;

/** The units for which the site has at least one page, by device id. */
export const getAvailableUnitIds = (answer: TitlesCheckAnswer): Set<string> =>
  new Set(
    Object.entries(answer)
      .filter(([, posts]) => Object.values(posts ?? {}).some(post => post?.slug || post?.postTitle))
      .map(([unitId]) => padUnitId(unitId)),
  );

/** What the pages on the device tell; it serves while the site can't be asked. */
export const getCachedGrammarCulturePresence = (
  unitIds: readonly string[],
  grammarPosts: WordpressNotes | null | undefined,
  cultureNotes: WordpressNotes | null | undefined,
): GrammarCulturePresenceByUnit =>
  Object.fromEntries(
    unitIds.map(padUnitId).map(unit => [
      unit,
      {
        hasCultureNote: Boolean(cultureNotes?.[`${unit}01`]),
        hasGrammar: Boolean(grammarPosts?.[`${unit}01`]),
      },
    ]),
  );

/** Takes away the tiles that have no page. They are told by their titles. */
export const applyGrammarCulturePresence = (
  tiles: LessonTile[],
  {hasCultureNote, hasGrammar}: Partial<GrammarCulturePresence>,
  grammarTitle: string,
  cultureTitle: string,
): LessonTile[] =>
  tiles
    .filter(({title}) => hasGrammar || title !== grammarTitle)
    .map(tile => {
      if (hasCultureNote || tile.secondTile?.title !== cultureTitle) return tile;
      const {secondTile: _, ...alone} = tile;
      return alone;
    });

export const applyGrammarCulturePresenceToUnits = ({
  cultureTitle,
  curriculumDisplayUnits,
  grammarCulturePresenceByUnit,
  grammarTitle,
  selectedLevelUnitIds,
}: {
  cultureTitle: string;
  curriculumDisplayUnits: DisplayUnit[];
  grammarCulturePresenceByUnit: GrammarCulturePresenceByUnit;
  grammarTitle: string;
  /** The same units as `curriculumDisplayUnits`, in the same order. */
  selectedLevelUnitIds: readonly string[];
}): DisplayUnit[] =>
  curriculumDisplayUnits.map((unit, i) => ({
    ...unit,
    lessons: applyGrammarCulturePresence(
      unit.lessons,
      grammarCulturePresenceByUnit[padUnitId(selectedLevelUnitIds[i] ?? '')] ?? {},
      grammarTitle,
      cultureTitle,
    ),
  }));
