import {type DisplayUnit, IC_BOOK_CLOSED, type LessonTile} from '@/curriculum/tiles/pathTiles';
import {
  flattenUnitsToJourneyItems,
  getDirectionToTarget,
  getTargetOffset,
  type PathTarget,
} from './journeyLayout';

const tile = (gameType: string, crowns = 0): LessonTile => ({
  gameType,
  icon: IC_BOOK_CLOSED,
  title: gameType,
  crowns,
  maxCrowns: 3,
});
const unit = (unitNumber: number, lessons: LessonTile[], more: Partial<DisplayUnit> = {}) => ({
  image: 0,
  title: `Unit ${unitNumber}`,
  unitNumber,
  lessons,
  ...more,
});
const rowsOf = (units: DisplayUnit[], recommended?: {unitIndex: number; lessonIndex: number}) =>
  flattenUnitsToJourneyItems(units, recommended).items.flatMap(item =>
    item.type === 'row' ? item.rowData : [],
  );

test('each unit has a header, its rows and a closing row, and the recommended row is found', () => {
  const eight = Array.from({length: 8}, () => tile('lesson', 3));
  const {items, recommendedFlatIndex} = flattenUnitsToJourneyItems(
    [unit(61, eight), unit(62, eight)],
    {unitIndex: 1, lessonIndex: 2},
  );
  expect(items.map(({key}) => key).slice(9, 12)).toEqual([
    'unit-0-path-segment-end',
    'header-1',
    'unit-1-lesson-1',
  ]);
  expect(items[(recommendedFlatIndex ?? 0) + 1]?.key).toBe('unit-1-lesson-4');
});

test('the line is coloured up to the recommended lesson', () => {
  const rows = rowsOf([unit(1, [tile('lesson', 3), tile('lesson'), tile('exam')])], {
    unitIndex: 0,
    lessonIndex: 1,
  });
  expect(rows.map(({state, toState}) => `${state} ${toState}`)).toEqual([
    'complete inProgress',
    'inProgress incomplete',
    'incomplete incomplete',
    'incomplete incomplete',
  ]);
});

test('an island takes its colour from the lesson beside it, below the last one from the end of the unit', () => {
  const island = tile('grammar_gym');
  const beside = {...tile('lesson', 1), secondTile: tile('culture_note')};
  const rows = rowsOf([
    unit(3, [tile('lesson'), beside], {trailingPathRows: [null, island]}),
    unit(4, [tile('lesson'), {...tile('lesson'), secondTile: tile('culture_note')}]),
  ]);
  const islands = rows.flatMap(({tileTwo}) => tileTwo ?? []);
  expect(islands.map(({testID, blockVariant}) => [testID, blockVariant])).toEqual([
    ['CourseProgression.Unit.3.culture_note', 'tileGreen'],
    ['CourseProgression.Unit.3.grammar_gym', 'tilePink'],
    ['CourseProgression.Unit.4.culture_note', 'inactive'],
  ]);
});

test('a unit sums the crowns of its lessons, not of grammar and islands', () => {
  const lessons = [{...tile('lesson', 2), secondTile: tile('culture_note', 3)}, tile('grammar', 3)];
  const [header] = flattenUnitsToJourneyItems([unit(1, lessons)], undefined).items;
  expect(header).toMatchObject({crowns: '2/3', hasProgress: true, isComplete: false});
});

const target = (fields: Partial<PathTarget>): PathTarget => ({
  itemCount: 25,
  overrideFlatIndex: null,
  recommendedFlatIndex: null,
  noHighlightScrollTarget: 'start',
  ...fields,
});

test.each([
  ['a row on the first screen needs no scrolling', {recommendedFlatIndex: 5}, 0],
  ['a lower row comes to the middle', {recommendedFlatIndex: 10}, 16 + 1120 - 294],
  ['a unit that a link asks for comes to the top', {overrideFlatIndex: 10}, 16 + 1120],
  ['a finished level shows its end', {noHighlightScrollTarget: 'end' as const}, Infinity],
])('%s', (_, fields, expected) => {
  expect(getTargetOffset(target(fields), 700)).toBe(expected);
});

test.each([
  [{recommendedFlatIndex: 10}, 1120 + 112, 'up'],
  [{recommendedFlatIndex: 10}, 1120 + 111, null],
  [{recommendedFlatIndex: 10}, 1120 - 700, 'down'],
  [{}, 225, 'up'],
  [{}, 224, null],
  [{noHighlightScrollTarget: 'end' as const}, 3000 - 700 - 225, 'down'],
  [{noHighlightScrollTarget: 'end' as const}, 3000 - 700 - 224, null],
])('from %j at %i the button points %s', (fields, scrollPosition, expected) => {
  const scroll = {scrollPosition, viewportHeight: 700, contentHeight: 3000};
  expect(getDirectionToTarget(target(fields), scroll)).toBe(expected);
});
