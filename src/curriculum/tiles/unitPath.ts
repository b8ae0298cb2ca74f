import {transparentUnitCoverImages} from '@/images/transparentUnitCoverImages';
import {GAME_TYPES, LESSON_CODE_BY_GAME_TYPE, VOCABULARY_LESSON_CODES} from '@/lib/gameTypes';
import {unitNumber} from '@/lib/unitIds';
import type {CurriculumLevel} from '@/store/slices/curriculum';
import type {EquivalentUnitGroup, UnitCrowns} from '@/store/slices/profileProgress';
import {getLabel} from '@/ui/texts/getLabel';
import type {LabelKey, Labels} from '@/ui/texts/labels';
import {resolveLessonCrowns} from './lessonCrowns';
import {
  attachSecondTile,
  type DisplayUnit,
  IC_BOOK_CLOSED,
  IC_EXAM_FILL,
  IC_FLASHCARDS_FILL,
  IC_GRAMMAR_FILL,
  IC_SPEAKING_FILL,
  IC_WEB_FILL,
  IC_WRITING_FILL,
  type LessonTile,
  MAX_CROWNS_PER_LESSON,
} from './pathTiles';

type TileKind = {code: number | undefined; gameType: string; icon: string; titleKey: LabelKey};

const CORE_LESSONS: TileKind[] = VOCABULARY_LESSON_CODES.map(code => ({
  code,
  gameType: GAME_TYPES.LESSON,
  icon: IC_BOOK_CLOSED,
  titleKey: `lesson_overview_lesson_${code}` as LabelKey,
}));
const kindOf = (gameType: string, icon: string, titleKey: LabelKey): TileKind => ({
  code: LESSON_CODE_BY_GAME_TYPE[gameType],
  gameType,
  icon,
  titleKey,
});
const CULTURE_NOTE = kindOf(GAME_TYPES.CULTURE_NOTE, IC_WEB_FILL, 'txt_culture_note');
const FLASHCARDS = kindOf(GAME_TYPES.FLASHCARD_REVIEW, IC_FLASHCARDS_FILL, 'txt_review_flashcards');
const SPEAKING = kindOf(GAME_TYPES.SPEAKING, IC_SPEAKING_FILL, 'lesson_txt_speaking');
const WRITING = kindOf(GAME_TYPES.WRITING, IC_WRITING_FILL, 'game_writing_nav_writing');
const GRAMMAR = kindOf(GAME_TYPES.GRAMMAR, IC_GRAMMAR_FILL, 'btt_grammar_in_this_unit');
const EXAM = kindOf(GAME_TYPES.EXAM, IC_EXAM_FILL, 'lesson_txt_exam');

// Only odd rows have room for an island; in others it is not drawn.
const CULTURE_NOTE_ROW = 1;
const FLASHCARDS_ROW = 3;

type UnitInput = {
  unitId: string;
  globalLabels: Labels;
  unitCrowns: UnitCrowns;
  groups: readonly EquivalentUnitGroup[];
  displayedUnitIds: ReadonlySet<string>;
};

function buildTile(
  {code, gameType, icon, titleKey}: TileKind,
  {unitId, globalLabels, unitCrowns, groups, displayedUnitIds}: UnitInput,
): LessonTile {
  return {
    gameType,
    icon,
    title: getLabel(globalLabels, titleKey),
    maxCrowns: MAX_CROWNS_PER_LESSON,
    ...resolveLessonCrowns(unitCrowns, groups, unitId, String(code), displayedUnitIds),
  };
}

type CoreLessonsInput = UnitInput & {coreLessons: LessonTile[]};

export const attachCultureNoteToCoreLessons = ({coreLessons, ...unit}: CoreLessonsInput) =>
  attachSecondTile(coreLessons, CULTURE_NOTE_ROW, buildTile(CULTURE_NOTE, unit));

export const attachFlashcardNodeToCoreLessons = ({coreLessons, ...unit}: CoreLessonsInput) =>
  attachSecondTile(coreLessons, FLASHCARDS_ROW, buildTile(FLASHCARDS, unit));

const UNIT_TITLE_KEY = 'units_txt_unit';

type UnitTitles = Readonly<Record<string, string | undefined>>;

/** The titles of all units by curriculum id. */
export const buildUnitLabels = (labels: Labels): UnitTitles =>
  Object.fromEntries(
    Object.entries(labels)
      .filter(([key]) => key.startsWith(UNIT_TITLE_KEY))
      .map(([key, title]) => [Number(key.slice(UNIT_TITLE_KEY.length)), title]),
  );

function getCoverImage(unitId: string) {
  const image = transparentUnitCoverImages[unitId];
  if (!image) console.debug(`Unit ${unitId} has no cover picture`);
  return image ?? (transparentUnitCoverImages['1'] as number);
}

type LevelInput = {
  level: CurriculumLevel;
  globalLabels: Labels;
  unitLabels: UnitTitles;
  unitCrowns: UnitCrowns;
  equivalentUnitGroups?: readonly EquivalentUnitGroup[];
  displayedUnitIds?: ReadonlySet<string>;
  options: {hasFlashcards: boolean; hasSpeaking: boolean; hasWriting: boolean};
};

/** The units of a level with their tiles, as the course path shows them. */
export function transformCurriculumToUnitData({
  level,
  globalLabels,
  unitLabels,
  unitCrowns,
  equivalentUnitGroups: groups = [],
  displayedUnitIds = new Set(),
  options: {hasFlashcards, hasSpeaking, hasWriting},
}: LevelInput): DisplayUnit[] {
  return (level.units ?? []).map(unitId => {
    const unit: UnitInput = {unitId, globalLabels, unitCrowns, groups, displayedUnitIds};
    const tile = (kind: TileKind) => buildTile(kind, unit);

    let coreLessons = CORE_LESSONS.map(tile);
    coreLessons = attachCultureNoteToCoreLessons({coreLessons, ...unit});
    if (hasFlashcards) coreLessons = attachFlashcardNodeToCoreLessons({coreLessons, ...unit});
    return {
      image: getCoverImage(unitId),
      lessons: [
        ...coreLessons,
        ...(hasSpeaking ? [tile(SPEAKING)] : []),
        ...(hasWriting ? [tile(WRITING)] : []),
        tile(GRAMMAR),
        tile(EXAM),
      ],
      title: unitLabels[unitId] || unitId,
      unitNumber: unitNumber(unitId),
    };
  });
}
