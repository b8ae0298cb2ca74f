import {expect, type Page} from '@playwright/test';
import type {AppConsoleHandle} from '@/app/start/connectModules';
import {test} from './test';

declare const vantu: AppConsoleHandle;

const WORDS = /words%2F1\.json/;

/** Opens the first unit for somebody who has only chosen a course. */
async function openFirstUnit(page: Page) {
  await page.goto('/');
  await page.waitForFunction(
    () => Object.keys(vantu.store.getState().global.languageCourses).length > 0,
  );
  await page.evaluate(() => {
    vantu.store.dispatch({type: 'update_native_language', nativeLanguage: 'en'});
    vantu.store.dispatch({type: 'update_target_language', targetLanguage: 'th'});
    vantu.navigation.navigate('download-screen', {unit: '01', isLessonRelated: true});
  });
}

const onDevice = (page: Page) =>
  page.evaluate(() => vantu.store.getState().offlineContent.downloadedUnits);

test('a failed download ends in a notice, and another try opens the lesson', async ({page}) => {
  await page.route(WORDS, route => route.abort());
  await openFirstUnit(page);
  const notice = page.getByTestId('RequestTimeOut');
  // Four attempts with a pause of up to two seconds after every other one.
  await expect(notice).toBeVisible({timeout: 10_000});
  expect(await onDevice(page)).toEqual([]);

  await page.unroute(WORDS);
  await notice.getByText('Retry').click();
  await expect.poll(() => onDevice(page)).toEqual(['01']);
  await expect
    .poll(() => page.evaluate(() => vantu.navigation.getCurrentRoute()?.name))
    .toBe('games');
});
