import {expect} from '@playwright/test';
import type {AppConsoleHandle} from '@/app/start/connectModules';
import {test} from './test';

declare const vantu: AppConsoleHandle;

test('two taps on the path download a unit and open its next lesson', async ({page}) => {
  await page.goto('/');
  await page.waitForFunction(
    () => Object.keys(vantu.store.getState().global.languageCourses).length > 0,
  );
  await page.evaluate(async () => {
    await vantu.firebase.auth.createUser('ann@example.org', 'secret-of-ann');
    await vantu.initializeSdk();
    const {dispatch} = vantu.store;
    dispatch({type: 'update_native_language', nativeLanguage: 'en'});
    dispatch({type: 'update_target_language', targetLanguage: 'th'});
    dispatch({type: 'FETCH_UNIT_CROWNS', payload: {crowns: {1: {1: 3, 2: 1}}}});
    dispatch({type: 'IS_SHOW_WELCOME_MODAL', payload: false});
    dispatch({type: 'save_auth'});
  });

  await page.getByTestId('CourseProgression.Unit.1.Lesson.3').click();
  const sheet = 'CourseProgression.LessonConfirmation.Modal';
  await expect(page.getByTestId(sheet)).toContainText('Lesson 3');
  await page.getByTestId(`${sheet}.PrimaryButton`).click();

  await expect
    .poll(() => page.evaluate(() => vantu.navigation.getCurrentRoute()))
    .toMatchObject({
      name: 'games',
      params: {gameType: 'lesson', unit: '01', lesson: '03', recommended: true},
    });
  expect(await page.evaluate(() => vantu.store.getState().offlineContent.downloadedUnits)).toEqual([
    '01',
  ]);
});
