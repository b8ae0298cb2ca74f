/*
 * Checks the row in which the gym's tile lands, with and without speaking or a tutor tile in the
 * way. Each unit is flattened to a line of text with one entry for each row.
 */
import {attachGrammarGymNodeToUnits} from './grammarGymIsland';
import {attachIslandTile, type DisplayUnit, type LessonTile} from './pathTiles';

const tile = (gameType: string): LessonTile => ({
  gameType,
  icon: '',
  title: '',
  crowns: 0,
  maxCrowns: 3,
});
const unitWith = (lessons: string[]): DisplayUnit => ({
  image: 0,
  lessons: lessons.map(tile),
  title: '',
  unitNumber: 1,
});
/**
 * Rows below the last lesson are kept in `trailingPathRows`, so they follow the lessons here.
 */
const islandsOf = ({lessons, trailingPathRows = []}: DisplayUnit) =>
  [...lessons.map(({secondTile}) => secondTile), ...trailingPathRows].map(
    island => island?.gameType ?? '-',
  );
const [L, S] = ['lesson', 'speaking'];

// In the last case the tutor holds row 5, so the gym moves to row 7, though the lessons end at row
// 5.
test.each([
  ['after speaking', [L, L, L, L, S, L, L], false, '- - - - - grammar_gym -'],
  ['below the tutor', [L, L, L, L, S, L, L, L], true, '- - - - - ai_tutor - grammar_gym'],
  ['without speaking', [L, L, L, L, L, L], false, '- - - - - grammar_gym'],
  ['below the last lesson', [L, L, L, L, S, L], true, '- - - - - ai_tutor - grammar_gym'],
])('the gym stands %s', (_, lessons, hasTutor, islands) => {
  const bare = unitWith(lessons);
  const unit = hasTutor ? attachIslandTile(bare, 5, tile('ai_tutor')) : bare;
  const [first, second] = attachGrammarGymNodeToUnits({
    units: [unit, unit],
    unitIds: ['12', '13'],
    gymUnitIds: new Set(['12']),
    getProgress: () => ({crowns: 3, isGhost: false}),
    title: 'Gym',
  });
  expect(first && islandsOf(first).join(' ')).toBe(islands);
  // Unit 13 has no gym and must come back as the same object, not a copy.
  expect(second).toBe(unit);
});
