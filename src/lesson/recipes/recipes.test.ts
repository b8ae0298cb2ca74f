import type {LessonRecipe, RecipeStep} from '@/store/slices/lessonRecipes';
import {recipeCandidates, resolveLessonRecipeAssignment, unitPosition} from './assignment';
import {builtInRecipe, chooseRecipe} from './chooseRecipe';
import {keepPlayableRecipes} from './keepPlayableRecipes';
import {isScoredStep, RecipeStepSchema} from './recipeSchemas';

const quiz = (position: number): RecipeStep => ({game: 'quiz', content: {type: 'word', position}});
const quizzes = (count: number) => Array.from({length: count}, (_, index) => quiz(index % 4));
const recipe = (steps: RecipeStep[]): LessonRecipe => ({id: 'own-name', steps});

test('the built-in recipe grows with the words of the lesson', () => {
  const sizeAt = (words: number) => {
    const {steps} = builtInRecipe(words);
    return [steps.length, steps.filter(isScoredStep).length];
  };
  expect([4, 5, 6, 9].map(sizeAt)).toEqual([
    [16, 9],
    [19, 11],
    [23, 14],
    [23, 14],
  ]);
});

test.each([
  [{game: 'sorting', content: {type: 'sentence', position: 0}}],
  [{game: 'conversation', content: {type: 'dialogue'}}],
  [{game: 'listening', content: {type: 'dialogue'}}],
  [{game: 'matching', content: {type: 'word', options: [0, 2, 3]}}],
  [{game: 'flashcard', content: {type: 'word', position: 1.5}}],
  [{game: 'dictation', content: {type: 'word', position: 1}}],
])('no game can play %j', step => {
  expect(RecipeStepSchema.safeParse(step).success).toBe(false);
});

test('a fetched recipe loses the steps that cannot be played, and with too few goes itself', () => {
  const listening = {game: 'listening', content: {type: 'word', position: 3}, minWords: 5};
  const {recipes, report} = keepPlayableRecipes({
    good: {id: 'a', steps: [listening, {game: 'dictation'}, ...quizzes(6)]},
    thin: {id: 'b', steps: quizzes(6)},
  });
  expect(Object.keys(recipes)).toEqual(['good']);
  expect(recipes.good?.steps[0]).toEqual({
    game: 'listening',
    content: {type: 'word'},
    minWords: 5,
  });
  expect(report).toMatch(/^Lesson recipes: dropped 1 steps, rejected 1 recipes\nrecipes\[good\]/);
  expect(keepPlayableRecipes({good: {id: 'a', steps: quizzes(7)}}).report).toBeUndefined();
});

test('an assignment names units by their place on the path, and the closest one wins', () => {
  const units = ['61', '62', '1', '2'];
  expect([unitPosition('01', units), unitPosition('62', units), unitPosition('9', units)]).toEqual([
    '3',
    '2',
    undefined,
  ]);
  const assignment = {byLesson: {'03': {'1': 'x'}}, byUnit: {'3': 'x'}, default: 'y'};
  expect(recipeCandidates(assignment, '3', '01')).toEqual([
    {id: 'x', source: 'remote-lesson'},
    {id: 'y', source: 'remote-default'},
  ]);
  expect(recipeCandidates(assignment, undefined, '01')).toEqual([
    {id: 'y', source: 'remote-default'},
  ]);

  const resolve = (value: unknown) =>
    resolveLessonRecipeAssignment(
      {schema_version: 1, default_value: value, rules: []},
      {appId: 'app', appVersion: '1.0.0', platform: 'android'},
      {default: 'fallback'},
    );
  expect(resolve({default: 'vocab-2', byUnit: {1: 'a'}})).toMatchObject({default: 'vocab-2'});
  expect(resolve({default: 'x', byUnit: {1: 'a', '01': 'b'}})).toEqual({default: 'fallback'});
  expect(resolve({default: 'Upper'})).toEqual({default: 'fallback'});
});

test('a lesson plays the first recipe that it has the content for', () => {
  const candidates = [
    {id: 'gone', source: 'remote-lesson'},
    {id: 'long', source: 'remote-default'},
  ] as const;
  const counts = {words: 5, sentences: 4};
  const stored = {long: recipe([...quizzes(7), quiz(5)])};

  const chosen = chooseRecipe(candidates, stored, counts);
  expect(chosen.recipe).toMatchObject({id: 'long', source: 'remote-default'});
  expect(chosen.recipe.steps).toHaveLength(7);
  expect(chosen.report).toBe(
    [
      'Lesson recipe at 5 words, 4 sentences:',
      'remote-lesson gone: not on this device',
      'remote-default own-name: steps[7] quiz position 5 past 5 words',
    ].join('\n'),
  );

  const tooThin = chooseRecipe(candidates, {long: recipe(quizzes(6))}, counts);
  expect(tooThin.recipe.source).toBe('built-in');
  expect(tooThin.report).toContain('playing the built-in recipe');
  expect(chooseRecipe(candidates, {}, counts).report).toBeUndefined();
});
