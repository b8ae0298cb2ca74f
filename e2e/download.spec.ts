import {expect, type Page} from '@playwright/test';
import type {AppConsoleHandle} from '@/app/start/connectModules';
import {startAsLearner} from './learner';
import {test} from './test';

declare const vantu: AppConsoleHandle;

const WORDS = /words%2F1\.json/;

const onDevice = (page: Page) =>
  page.evaluate(() => vantu.store.getState().offlineContent.downloadedUnits);

test('a failed download soon ends in a notice, and another try goes on', async ({page}) => {
  await page.route(WORDS, route => route.abort());
  await startAsLearner(page);
  await page.evaluate(() =>
    vantu.navigation.navigate('download-screen', {unit: '01', lesson: '01', isLessonRelated: true}),
  );
  const notice = page.getByTestId('RequestTimeOut');
  await expect(notice).toBeVisible();
  expect(await onDevice(page)).toEqual([]);

  // Who has followed a link comes back to it, also when another page has taken the error away.
  await page.evaluate(() => vantu.navigation.navigate('unit-search'));
  await expect(notice).toBeHidden();
  await page.evaluate(() => {
    vantu.store.dispatch({type: 'ui/setTriggerError', payload: {code: '', message: ''}});
    vantu.navigation.goBack();
  });
  await expect(notice).toBeVisible();

  await page.unroute(WORDS);
  await notice.getByText('Retry').click();
  await expect.poll(() => onDevice(page)).toEqual(['01']);
  await expect
    .poll(() => page.evaluate(() => vantu.navigation.getCurrentRoute()?.name))
    .not.toBe('download-screen');
});

test('a download that failed after it was left troubles no later screen', async ({page}) => {
  const failure = 'Failed to fetch storage content';
  const failLate = () =>
    page.evaluate(message => {
      vantu.store.dispatch({type: 'ui/setTriggerError', payload: {code: 'DownloadError', message}});
      return vantu.store.getState().ui.currentError.message;
    }, failure);
  await startAsLearner(page);
  await page.evaluate(() => vantu.navigation.navigate('settings-root'));
  await expect(page.getByTestId('ProfileSettings.Logout')).toBeVisible();
  expect(await failLate()).toBe(failure);
  await page.getByTestId('ProfileSettings.Logout').click();
  await expect(page.getByTestId('LogoutModal')).toBeVisible();
  await expect(page.getByText(failure)).toHaveCount(0);
  await page.keyboard.press('Escape');

  // The words never come, so the screen stays.
  await page.route(WORDS, () => {});
  await page.evaluate(() =>
    vantu.navigation.navigate('download-screen', {unit: '01', lesson: '01', isLessonRelated: true}),
  );
  await expect(page.getByText('Preparing Lessons 23%')).toBeVisible();
  await expect(page.getByTestId('RequestTimeOut')).toBeHidden();
});
