import {expect} from '@playwright/test';
import type {AppConsoleHandle} from '@/app/start/connectModules';
import {openLesson, playLesson} from './lessonPlayer';
import {test} from './test';

declare const vantu: AppConsoleHandle;

test.use({hasTouch: true});

test('a vocabulary lesson goes on after wrong answers, which it then asks once more', async ({
  page,
}) => {
  await openLesson(page, {gameType: 'lesson', lesson: '01'});
  const played = await playLesson(
    page,
    '01',
    judged => judged % 3 > 0,
    // A screen reader would also find a button that the verdict covers.
    () => expect(page.getByRole('button', {name: 'Continue'})).toHaveCount(1),
  );
  const judged = played.filter(step => step.isRight !== undefined);
  expect(judged.map(step => step.isRight)).toContain(false);
  expect(new Set(played.map(step => step.game))).toEqual(
    new Set(['card', 'quiz', 'matching', 'listening', 'sorting', 'translation', 'conversation']),
  );

  const askedIn = (steps: typeof played) => steps.map(({game, heard}) => ({game, heard}));
  const mistakes = askedIn(played.filter(step => step.isRight === false));
  expect(mistakes).toContainEqual({game: 'listening', heard: expect.any(String)});
  await page.getByText(`Correct my mistakes (${mistakes.length})`).click();
  await expect(page.getByTestId('GameContainer')).toBeVisible();
  const corrected = await playLesson(page, '01');
  expect(askedIn(corrected)).toEqual(mistakes);
});

test('a writing lesson ends when all its letters are written', async ({page}) => {
  await openLesson(page, {gameType: 'writing'});
  const written = await playLesson(page, '01');
  expect(written.length).toBeGreaterThan(2);
  expect(written.every(step => step.isRight)).toBe(true);
  await expect(page.getByTestId('ResultScene')).toBeVisible();
});

test('an exam asks fourteen questions, and ends at the third wrong answer', async ({page}) => {
  await openLesson(page, {gameType: 'exam', unit: '02'});
  const failed = await playLesson(page, '02', () => false);
  expect(failed.length).toBeLessThan(14);
  expect(failed.filter(step => !step.isRight)).toHaveLength(3);
});

test('a lesson on the device needs neither network nor sound', async ({page}) => {
  await openLesson(page, {gameType: 'lesson', lesson: '02'});
  await page.evaluate(() => {
    vantu.store.dispatch({type: 'userPreference/setIsEffectEnabled', payload: false});
    vantu.store.dispatch({type: 'userPreference/setIsSoundAutoPlayOn', payload: false});
  });
  await page.context().setOffline(true);
  const played = await playLesson(page, '01');
  expect(played.length).toBeGreaterThan(12);
  const wrong = played.filter(step => step.isRight === false);
  expect(wrong).toEqual([]);
});

test("the browser's back button asks before a lesson is left, and leaves the page from the first screen", async ({
  page,
}) => {
  await openLesson(page, {gameType: 'lesson', lesson: '01'});
  await page.getByTestId('GameContinueButton').click();
  await page.goBack();
  await page.getByTestId('QuitModal.QuitButton').click();
  await expect(page.getByTestId('GameContainer')).toBeHidden();
  // The question's window goes last, and takes the press until then.
  await expect(page.locator('[aria-modal]')).toBeHidden();
  await page.goBack();
  await expect(page).toHaveURL('about:blank');
});
