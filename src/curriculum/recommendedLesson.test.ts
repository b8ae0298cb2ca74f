/*
 * Checks both ways of finding the next lesson: by the crowns within a level, and by the lesson
 * finished last in the whole course. Units are built from short strings of crowns, one digit for
 * each tile. Unit 61 stands before unit 1 throughout, so the results depend on the order of the
 * list and not on the unit numbers.
 */
import {GAME_TYPES} from '@/lib/gameTypes';
import {
  findRecommendedLesson,
  getNextPathLessonId,
  useGlobalRecommendation,
} from './recommendedLesson';
import {type DisplayUnit, IC_BOOK_CLOSED, type LessonTile} from './tiles/pathTiles';

const tile = (gameType: string, crowns: number): LessonTile => ({
  gameType,
  icon: gameType === GAME_TYPES.LESSON ? IC_BOOK_CLOSED : gameType,
  title: gameType,
  crowns,
  maxCrowns: 3,
});

/** Lessons 1 and 2, speaking and exam; "3-0-" is three crowns for the first, none for the others. */
const unit = (unitNumber: number, crowns: string): DisplayUnit => ({
  image: 0,
  title: '',
  unitNumber,
  lessons: ['lesson', 'lesson', 'speaking', 'exam'].map((gameType, i) =>
    tile(gameType, Number(crowns[i])),
  ),
});

// The pairs are indexes into the units and their lessons. With 3033 and 0300 the last finished
// tile is [1, 1], so the open one after it wins over the earlier gap at [0, 1]. With 3033 and 3333
// nothing is open after the last finished tile, and the search starts again and finds [0, 1].
test.each([
  // Crowns of two units, and the place of the lesson to take next.
  ['0000', '0000', [0, 0]],
  ['3000', '0000', [0, 1]],
  ['0030', '0000', [0, 3]],
  ['3333', '0000', [1, 0]],
  ['3033', '0300', [1, 2]],
  ['3033', '3333', [0, 1]],
  ['3333', '3333', undefined],
])('in a level with crowns %s and %s the next lesson is %j', (first, second, expected) => {
  const found = findRecommendedLesson([unit(61, first), unit(1, second)]);
  expect(found && [found.unitIndex, found.lessonIndex]).toEqual(expected);
});

test('islands beside the path are never next and never progress', () => {
  const island = {...unit(1, '0000'), lessons: [tile('culture_note', 0), tile('exam', 0)]};
  expect(findRecommendedLesson([island])).toEqual({unitIndex: 0, lessonIndex: 1});
  // If the finished culture note counted as progress, the search would go on to the second unit.
  // It is skipped, so the open exam before it stays next.
  const doneIsland = {...island, lessons: [tile('exam', 0), tile('culture_note', 3)]};
  expect(findRecommendedLesson([doneIsland, unit(2, '0000')])?.unitIndex).toBe(0);
});

describe('with one recommendation for the whole course', () => {
  const levels = [
    {id: 'beginner', labelKey: '', units: ['61', '1']},
    {id: 'intermediate', labelKey: '', units: ['2']},
  ];
  // These tiles give lesson 2 of unit 1 crowns, but `unitCrowns` below has none for it. A result
  // of [1, 2] therefore shows that the search without an anchor reads `unitCrowns`.
  const units = [unit(61, '3333'), unit(1, '3303')];
  const recommendAfter = (lastCompletedLesson: {unit: number; lesson: number} | null) => {
    const {recommendedLessonId: next, recommendedLevelIndex} = useGlobalRecommendation({
      allUnitIdsInOrder: ['61', '1', '2'],
      curriculumLevels: levels,
      filteredAnchorLevelUnits: units,
      isAnchorFlagEnabled: true,
      lastCompletedLesson,
      unitCrowns: {61: {1: 3, 2: 3, 3: 3, 4: 3}, 1: {1: 3}},
    });
    return [next && [next.unit, next.lesson], recommendedLevelIndex];
  };

  test.each([
    ['a repeated lesson leads on to the one after it', {unit: 61, lesson: 1}, [[61, 2], 0]],
    ['an exam leads to the next unit', {unit: 61, lesson: 7}, [[1, 1], 0]],
    ['the last lesson of a level leads to the next level', {unit: 1, lesson: 7}, [[2, 1], 1]],
    ['a lesson without crowns is no anchor', {unit: 1, lesson: 5}, [[1, 2], 0]],
    ['a lesson outside the level is no anchor', {unit: 9, lesson: 1}, [[1, 2], 0]],
    ['a new learner starts at the first open lesson', null, [[1, 2], 0]],
  ])('%s', (_, anchor, expected) => {
    expect(recommendAfter(anchor)).toEqual(expected);
  });

  test('the last lesson of the course leads nowhere', () => {
    // The course list ends with unit 1, so no unit follows its exam.
    expect(getNextPathLessonId(units, [61, 1], {unit: 1, lesson: 7})).toBeUndefined();
  });
});
