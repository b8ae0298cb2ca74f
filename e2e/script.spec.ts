import {expect, type Page} from '@playwright/test';
import {holdBack, startAsLearner} from './learner';
import {listenIn} from './lessonPlayer';
import {test} from './test';

declare const latestSound: string | undefined;

test.use({serviceWorkers: 'allow'});

const readLatestSound = (page: Page) =>
  page.evaluate(() => (typeof latestSound === 'string' ? latestSound : ''));

const isOnDevice = (page: Page, file: string) =>
  page.evaluate(
    path =>
      new Promise<boolean>(resolve => {
        const opening = indexedDB.open('files');
        opening.onsuccess = () => {
          const count = opening.result.transaction('stats').objectStore('stats').count(path);
          count.onsuccess = () => resolve(count.result > 0);
        };
      }),
    `/vantu/files/${file}`,
  );

test('a course on the device has its alphabet, to see and to hear', async ({context, page}) => {
  await listenIn(page);
  await startAsLearner(page);
  await page.getByRole('tab', {name: 'Profile'}).click();
  await page.getByTestId('ProfileScene.NavigationBar.RightIcon').click();
  await page.getByTestId('ProfileSettings.OfflineLearning').click();
  await page.getByTestId('OfflineDownloadScreen.DownloadButton').click();
  await expect.poll(() => isOnDevice(page, 'script_audio/ho-nokhuk.mp3')).toBe(true);
  await page.evaluate(() => navigator.serviceWorker.ready);

  await context.setOffline(true);
  await page.reload();
  await page.getByTestId('BottomNavigationBar.ScriptTab').click();
  await page.getByRole('button', {name: 'ฮ hɔɔ nók-hûuk'}).click();
  const sheet = page.getByTestId('ScriptScreen.DetailSheet');
  await expect(sheet).toContainText('Tone class:');
  await sheet.getByRole('button', {name: 'Play sound'}).click();
  await expect.poll(() => readLatestSound(page)).toContain('/script_audio/');
  await sheet.getByRole('button', {name: 'Close'}).click();
  await expect(sheet).toBeHidden();
});

test('a letter that comes late is not heard over another one', async ({page}) => {
  await listenIn(page);
  await startAsLearner(page);
  const letThrough = await holdBack(page, /sounds\.zip/);
  await page.getByTestId('BottomNavigationBar.ScriptTab').click();
  const sheet = page.getByTestId('ScriptScreen.DetailSheet');
  const play = async (letter: RegExp) => {
    await page.getByRole('button', {name: letter}).click();
    await sheet.getByRole('button', {name: 'Play sound'}).click();
  };
  await play(/^ฮ /);
  await sheet.getByRole('button', {name: 'Close'}).click();
  await play(/^อ /);
  letThrough();
  await expect.poll(() => readLatestSound(page)).toContain('/o-ang.mp3');
});
