import {
  type GrammarGymSection,
  getGymForUnit,
  parseGrammarGymFile,
  toWorkoutGames,
} from './grammarGymFile';

const exercise = (id: string) => ({
  id,
  correct: 'is',
  wrong: ['are'],
  fullAnswer: 'This is a cat',
  translation: '',
  promptTranslation: '',
  feedback: '',
});
const shared = {
  kind: 'new',
  topic: 'To be',
  description: '',
  teach: {heading: 'To be', rule: 'One is, many are.', example: null, table: [], tips: []},
};
const formForge = (id: string, count: number, changes = {}) => ({
  ...shared,
  id,
  type: 'form_forge',
  exercises: Array.from({length: count}, (_, index) => ({
    ...exercise(`${id}-${index + 1}`),
    beforeGap: 'This ',
    afterGap: ' a cat',
    mode: 'whole_word',
    ...changes,
  })),
});
const laneSort = (labels: string[]) => ({
  ...shared,
  id: 'lanes',
  type: 'lane_sort',
  lanes: labels.map(label => ({label})),
  exercises: [{...exercise('card'), prompt: 'cat'}],
});
const file = (...sections: unknown[]) => ({
  schemaVersion: 4,
  language: 'es',
  updatedAt: '',
  gyms: [{unit: 1, id: 'gym', title: '', sections}],
});

it('keeps what can be played', () => {
  const future = {id: 'later', type: 'word_race', rounds: 3};
  const gyms = parseGrammarGymFile(file(future, formForge('empty', 0), laneSort(['is', 'are'])));
  expect(gyms.map(({sections}) => sections.map(({id}) => id))).toEqual([['lanes']]);
  expect(parseGrammarGymFile(file(future))).toEqual([]);
  expect(getGymForUnit([...gyms, ...gyms.map(gym => ({...gym, id: 'second'}))], 1)?.id).toBe('gym');
});

it.each([
  ['gyms.0.sections.1.lanes: Lane labels must be unique', laneSort(['is', 'is'])],
  ["gyms.0.sections.1.exercises.0.correct: 'is' is not a lane", laneSort(['am', 'are'])],
  ['gyms.0.sections.1.lanes: ', laneSort(['is'])],
  ['gyms.0.sections.1.teach: ', {...formForge('a', 1), teach: undefined}],
  [
    'gyms.0.sections.1.teach.example: ',
    {...formForge('a', 1), teach: {...shared.teach, example: undefined}},
  ],
  ['gyms.0.sections.1.exercises.0.wrong: ', formForge('a', 1, {wrong: []})],
  ['gyms.0.sections.1.exercises.0.wrong: ', formForge('a', 1, {wrong: [...'abcdef']})],
  ['gyms.0.sections.1.type: ', {id: 'a'}],
])('refuses the whole file, naming the place: %s', (problem, section) => {
  expect(() => parseGrammarGymFile(file(formForge('fine', 1), section))).toThrow(
    `Invalid Grammar Gym file at ${problem}`,
  );
});

it('refuses a file of another version', () => {
  expect(() => parseGrammarGymFile({...file(), schemaVersion: 5})).toThrow('at schemaVersion: ');
});

it.each([
  [
    [5, 1],
    ['a.1 a-1 a-2 a-3', 'b.1 b-1', 'a.2 a-4 a-5'],
  ],
  [
    [4, 3],
    ['a.1 a-1 a-2', 'b.1 b-1 b-2', 'a.2 a-3 a-4', 'b.2 b-3'],
  ],
])('plays sections of %j exercises in turns', ([first = 0, second = 0], games) => {
  const sections = [formForge('a', first), formForge('b', second)] as GrammarGymSection[];
  expect(
    toWorkoutGames(sections, 2).map(({id, exercises}) =>
      [id, ...exercises.map(exercise => exercise.id)].join(' '),
    ),
  ).toEqual(games);
});
