import {DEFAULT_LABELS} from '@/store/defaults/defaultLabels';
import type {EquivalentUnitGroup} from '@/store/slices/profileProgress';
import {applyGrammarCulturePresenceToUnits, getAvailableUnitIds} from './grammarCulturePresence';
import {resolveLessonCrowns} from './lessonCrowns';
import {generateLevelData} from './levelData';
import {attachIslandTile, getIslandTileAtRow} from './pathTiles';
import {attachOnPressToUnits} from './tilePresses';
import {buildUnitLabels, transformCurriculumToUnitData} from './unitPath';

const levelOf = (...units: string[]) => ({id: 'beginner', labelKey: '', units});

const buildLevel = (unitCrowns = {}, options = {hasSpeaking: true, hasWriting: true}) =>
  transformCurriculumToUnitData({
    level: levelOf('61', '1'),
    globalLabels: DEFAULT_LABELS,
    unitLabels: buildUnitLabels(DEFAULT_LABELS),
    unitCrowns,
    options: {hasFlashcards: false, ...options},
  });

test('a unit shows the lessons that its language has, without the pages that it lacks', () => {
  const [unit] = applyGrammarCulturePresenceToUnits({
    cultureTitle: 'Culture Note',
    grammarTitle: 'Grammar',
    curriculumDisplayUnits: buildLevel({}, {hasSpeaking: true, hasWriting: false}),
    grammarCulturePresenceByUnit: {'61': {hasCultureNote: true, hasGrammar: false}},
    selectedLevelUnitIds: ['61', '1'],
  });
  expect(unit?.title).toBe('Greetings');
  expect(unit?.lessons.map(({gameType}) => gameType)).toEqual([
    ...Array(4).fill('lesson'),
    'speaking',
    'exam',
  ]);
  expect(unit?.lessons[1]?.secondTile?.gameType).toBe('culture_note');
});

test('a unit has a page when the site names at least one', () => {
  const answer = {
    '1': [{slug: ''}, {postTitle: 'Tones'}],
    '02': {a: {slug: 'x'}},
    3: [{}],
    4: null,
  };
  expect([...getAvailableUnitIds(answer)].sort()).toEqual(['01', '02']);
});

test.each([
  // Own crowns, crowns of the partner unit, whether the course shows the partner, and the result.
  [2, 3, false, {crowns: 2, isGhost: false}],
  [0, 3, false, {crowns: 3, isGhost: true}],
  [0, 3, true, {crowns: 0, isGhost: false}],
  [0, 0, false, {crowns: 0, isGhost: false}],
])('%i own crowns and %i in an equal unit (shown: %s) give %j', (own, other, isShown, expected) => {
  const groups: EquivalentUnitGroup[] = [{unitIds: ['1', '90']}];
  const shown = new Set(isShown ? ['1', '90'] : ['1']);
  const crowns = {1: {'1': own}, 90: {'1': other}};
  expect(resolveLessonCrowns(crowns, groups, '1', '1', shown)).toEqual(expected);
});

test('an island below the last lesson keeps its row', () => {
  const [unit] = buildLevel();
  const [first] = unit?.lessons ?? [];
  if (!unit || !first) throw new Error('The level has no unit');
  const rows = unit.lessons.length;
  const withIsland = attachIslandTile(unit, rows + 2, first);
  expect(withIsland.trailingPathRows).toEqual([null, null, first]);
  expect(getIslandTileAtRow(withIsland, rows + 2)).toBe(first);
  expect(getIslandTileAtRow(withIsland, rows)).toBeUndefined();
});

test('a level counts lessons and crowns; grammar gives lessons only', () => {
  const [level] = generateLevelData({
    curriculumLevels: [levelOf(...Array.from({length: 10}, (_, i) => String(i + 1)))],
    grammarCulturePresenceByUnit: Object.fromEntries(
      ['01', '02', '03'].map(unit => [unit, {hasGrammar: true, hasCultureNote: false}]),
    ),
    hasSpeaking: true,
    hasWriting: true,
    unitCrowns: {1: {1: 3, 8: 2}, 9: {8: 3}},
  });
  expect(level).toMatchObject({
    totalLessons: 73,
    totalCrowns: 210,
    earnedLessons: 2,
    earnedCrowns: 3,
    percentOfProgress: 3,
  });
});

describe('a tap on a tile', () => {
  const crowns = {61: {1: 3, 2: 3}};
  const press = (unitIndex: number, row: number, island = false) => {
    const done: unknown[] = [];
    const units = attachOnPressToUnits({
      units: buildLevel(crowns),
      selectedLevelUnitIds: ['61', '1'],
      interceptTilePress: ({gameType}) => gameType === 'exam' && done.push('intercepted') > 0,
      onLessonSelect: ({lessonId, isRecommended}) => done.push('select', lessonId, isRecommended),
      onRequestSkipLesson: ({unitId}) => done.push('skip', unitId),
    });
    const tile = units[unitIndex]?.lessons[row];
    (island ? tile?.secondTile : tile)?.onPress?.();
    return done;
  };

  test.each([
    ['takes the recommended lesson', press(0, 2), ['select', '03', true]],
    ['repeats an earlier one', press(0, 0), ['select', '01', false]],
    ['asks before it skips a lesson', press(0, 3), ['skip', '61']],
    ['asks before it skips a unit', press(1, 0), ['skip', '1']],
    ['judges an island by its row', press(0, 1, true), ['select', undefined, false]],
    ['may be taken over', press(0, 7), ['intercepted']],
  ])('%s', (_, done, expected) => {
    expect(done).toEqual(expected);
  });
});
