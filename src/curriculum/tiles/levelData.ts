/*
 * Sums up how many lessons and crowns the learner has earned in each level, out of how many, with
 * a percentage and an icon. `generateLevelData` counts a level in two passes through
 * `calculateLevelProgress`: one for the lessons that its units share, one for grammar in the units
 * that have it. Crowns are resolved by `resolveLessonCrowns`, so a lesson can also count through
 * an equivalent unit that the course no longer shows.
 */
import type {ImageSourcePropType} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {
  GAME_EXAM_CODE,
  GAME_GRAMMAR_CODE,
  GAME_SPEAKING_CODE,
  GAME_WRITING_CODE,
  VOCABULARY_LESSON_CODES,
} from '@/lib/gameTypes';
import {padUnitId} from '@/lib/unitIds';
import type {CurriculumLevel} from '@/store/slices/curriculum';
import type {EquivalentUnitGroup, UnitCrowns} from '@/store/slices/profileProgress';
import type {GrammarCulturePresenceByUnit} from './grammarCulturePresence';
import {resolveLessonCrowns} from './lessonCrowns';
import {MAX_CROWNS_PER_LESSON} from './pathTiles';

/** What the learner has done of one level. */
export type LevelData = {
  id: string;
  labelKey: string;
  totalLessons: number;
  earnedLessons: number;
  totalCrowns: number;
  earnedCrowns: number;
  /** Whole percent of the lessons. */
  percentOfProgress: number;
  icon?: ImageSourcePropType;
};

/**
 * Keyed by level id. A level with an id that isn't listed gets no icon.
 */
export const levelIconsById: Readonly<
  Record<string, {active: ImageSourcePropType; disabled: ImageSourcePropType}>
> = {
  beginner: {
    active: ImageAssets.ICON_LESSON_LEVEL_1,
    disabled: ImageAssets.ICON_LESSON_LEVEL_1_DISABLED,
  },
  intermediate: {
    active: ImageAssets.ICON_LESSON_LEVEL_2,
    disabled: ImageAssets.ICON_LESSON_LEVEL_2_DISABLED,
  },
  upper_intermediate: {
    active: ImageAssets.ICON_LESSON_LEVEL_3,
    disabled: ImageAssets.ICON_LESSON_LEVEL_3_DISABLED,
  },
  advanced: {
    active: ImageAssets.ICON_LESSON_LEVEL_4,
    disabled: ImageAssets.ICON_LESSON_LEVEL_4_DISABLED,
  },
  expert: {
    active: ImageAssets.ICON_LESSON_LEVEL_5,
    disabled: ImageAssets.ICON_LESSON_LEVEL_5_DISABLED,
  },
};

const GRAMMAR = String(GAME_GRAMMAR_CODE);

/** The lesson codes of a unit's path, in its order. */
export const getLessonIdsForUnit = (hasSpeaking: boolean, hasWriting: boolean): string[] =>
  [
    ...VOCABULARY_LESSON_CODES,
    ...(hasSpeaking ? [GAME_SPEAKING_CODE] : []),
    ...(hasWriting ? [GAME_WRITING_CODE] : []),
    GAME_GRAMMAR_CODE,
    GAME_EXAM_CODE,
  ].map(String);

/**
 * A lesson is earned from its first crown, its own or a borrowed one: crowns of 3, 0 and 1 make
 * two lessons and four crowns. Without `curriculumUnitIds` no equivalent unit counts as shown, so
 * crowns are borrowed from units that the course still has too.
 */
export function calculateLevelProgress(
  levelUnitIds: readonly string[],
  lessonCodes: readonly string[],
  unitCrowns: UnitCrowns,
  equivalentUnitGroups: readonly EquivalentUnitGroup[] = [],
  curriculumUnitIds: ReadonlySet<string> = new Set(),
) {
  const earned = levelUnitIds
    .flatMap(unitId =>
      lessonCodes.map(
        code =>
          resolveLessonCrowns(unitCrowns, equivalentUnitGroups, unitId, code, curriculumUnitIds)
            .crowns,
      ),
    )
    .filter(crowns => crowns > 0);
  return {
    earnedCrowns: earned.reduce((sum, crowns) => sum + crowns, 0),
    earnedLessons: earned.length,
  };
}

/** Grammar counts as a lesson where a unit has it, but its crowns don't count. */
export function generateLevelData({
  curriculumLevels = [],
  equivalentUnitGroups = [],
  grammarCulturePresenceByUnit = {},
  hasSpeaking = false,
  hasWriting = false,
  selectedLevelId = 'beginner',
  unitCrowns = {},
}: {
  curriculumLevels?: readonly CurriculumLevel[];
  equivalentUnitGroups?: readonly EquivalentUnitGroup[];
  grammarCulturePresenceByUnit?: GrammarCulturePresenceByUnit;
  hasSpeaking?: boolean;
  hasWriting?: boolean;
  selectedLevelId?: string;
  unitCrowns?: UnitCrowns;
}): LevelData[] {
  // Grammar is taken out because the codes left here are multiplied by the number of units, and
  // not every unit has grammar.
  const codes = getLessonIdsForUnit(hasSpeaking, hasWriting).filter(code => code !== GRAMMAR);
  // Holds the units of all levels, so that a unit shown in another level lends no crowns. The ids
  // are compared as written, without padding.
  const curriculumUnitIds = new Set(curriculumLevels.flatMap(({units}) => units ?? []));
  const progressOf = (unitIds: readonly string[], lessonCodes: readonly string[]) =>
    calculateLevelProgress(
      unitIds,
      lessonCodes,
      unitCrowns,
      equivalentUnitGroups,
      curriculumUnitIds,
    );

  return curriculumLevels.map(({id, labelKey, units = []}) => {
    // Presence is keyed by padded ids, so unit "1" is looked up as "01". A unit without an entry
    // counts as having no grammar.
    const withGrammar = units.filter(
      unitId => grammarCulturePresenceByUnit[padUnitId(unitId)]?.hasGrammar,
    );
    // Two units with six codes each, one of them with grammar, make 2 * 6 + 1 = 13 lessons.
    const totalLessons = units.length * codes.length + withGrammar.length;
    const lessons = progressOf(units, codes);
    const earnedLessons = lessons.earnedLessons + progressOf(withGrammar, [GRAMMAR]).earnedLessons;
    // The selected level keeps its active icon even when nothing in it is earned.
    const isDisabled = earnedLessons === 0 && id !== selectedLevelId;
    // With 5 of 13 lessons earned the percentage is 38. A level without lessons gets 0, because
    // the `&&` stops before 0 is divided by 0.
    return {
      id,
      labelKey,
      totalLessons,
      earnedLessons,
      totalCrowns: units.length * codes.length * MAX_CROWNS_PER_LESSON,
      earnedCrowns: lessons.earnedCrowns,
      percentOfProgress: totalLessons && Math.round((earnedLessons / totalLessons) * 100),
      icon: levelIconsById[id]?.[isDisabled ? 'disabled' : 'active'],
    };
  });
}
