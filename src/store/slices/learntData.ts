import {
  GAME_CULTURE_NOTE,
  GAME_EXAM_CODE,
  GAME_GRAMMAR_CODE,
  VOCABULARY_LESSON_CODES,
} from '@/lib/gameTypes';
import {padUnitId} from '@/lib/unitIds';
import {crownCount} from './crownCount';
import type {UnitCrowns} from './profileProgress';

type LearntLessons = Record<string, string[]>;

/** What the learner has learnt of each kind: lesson codes by unit ("1"), and the units' device ids ("01"). */
export type LearntData = {
  learntUnits: LearntLessons;
  learntGrammars: LearntLessons;
  learntCultureNotes: LearntLessons;
  learntExams: LearntLessons;
  learntUnitIDs: string[];
  learntGrammarsIDs: string[];
  learntCultureNotesIDs: string[];
  learntExamsIDs: string[];
  haveLearntSomeUnits: boolean;
  haveLearntSomeGrammars: boolean;
  haveLearntSomeCultures: boolean;
  haveLearntMultiExams: boolean;
};

/** These units have no reviews, so they never count as learnt. */
const UNITS_WITHOUT_REVIEW: ReadonlySet<string> = new Set(['51', '52']);

export function shapeLearntData(unitCrowns: UnitCrowns): LearntData {
  const units = Object.entries(unitCrowns)
    .map(([unit, lessons]) => ({unit, id: padUnitId(unit), lessons: lessons ?? {}}))
    .filter(({id}) => !UNITS_WITHOUT_REVIEW.has(id));

  const learn = (codes: readonly number[]) => {
    const byUnit = units.map(({unit, id, lessons}) => {
      const learnt = Object.keys(lessons).filter(
        lesson => codes.includes(Number(lesson)) && crownCount(lessons[lesson]) > 0,
      );
      return {unit, id, learnt};
    });
    return {
      lessons: Object.fromEntries(byUnit.map(({unit, learnt}) => [unit, learnt])),
      ids: byUnit.filter(({learnt}) => learnt.length > 0).map(({id}) => id),
    };
  };

  const vocabulary = learn(VOCABULARY_LESSON_CODES);
  const grammars = learn([GAME_GRAMMAR_CODE]);
  const cultureNotes = learn([GAME_CULTURE_NOTE]);
  const exams = learn([GAME_EXAM_CODE]);
  return {
    learntUnits: vocabulary.lessons,
    learntGrammars: grammars.lessons,
    learntCultureNotes: cultureNotes.lessons,
    learntExams: exams.lessons,
    learntUnitIDs: vocabulary.ids,
    learntGrammarsIDs: grammars.ids,
    learntCultureNotesIDs: cultureNotes.ids,
    learntExamsIDs: exams.ids,
    haveLearntSomeUnits: vocabulary.ids.length > 0,
    haveLearntSomeGrammars: grammars.ids.length > 0,
    haveLearntSomeCultures: cultureNotes.ids.length > 0,
    haveLearntMultiExams: exams.ids.length > 1,
  };
}

export const NOTHING_LEARNT = shapeLearntData({});
