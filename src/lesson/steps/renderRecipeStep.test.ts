import {type RecipeRenderers, renderRecipeStep} from './renderRecipeStep';

const renderQuizGame = jest.fn();
const renderers = {renderQuizGame} as Partial<RecipeRenderers> as RecipeRenderers;

test('the first word of a lesson can be asked for', () => {
  const step = {game: 'quiz', content: {type: 'word', position: 0}} as const;
  renderRecipeStep(step, renderers);
  expect(renderQuizGame).toHaveBeenCalledWith(0);
});

test.each([
  {game: 'conversation', content: {type: 'dialogue'}},
  {game: 'listening', content: {type: 'dialogue'}},
  {game: 'matching', content: {type: 'word', options: [0, 2, 3]}},
  {game: 'quiz', content: {type: 'word'}},
  {game: 'sorting', content: {type: 'sentence', position: 0}},
] as const)('a step that lacks something is named instead of played: %j', step => {
  expect(() => renderRecipeStep(step, renderers)).toThrow(
    `Unplayable recipe step ${JSON.stringify(step)}`,
  );
});
