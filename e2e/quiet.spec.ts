import {expect, type Page} from '@playwright/test';
import type {AppConsoleHandle} from '@/app/start/connectModules';
import {signInWithProfile, waitForHome} from './learner';
import {test} from './test';

declare const vantu: AppConsoleHandle;

const QUIET_MS = 3000;

const readProfile = (page: Page) =>
  page.evaluate(async () => (await vantu.sdk?.profile.getUserData())?.profile);

test('a device that nobody touches asks the backend for nothing', async ({page}) => {
  const asked: string[] = [];
  page.on('request', request => {
    const method = /-service\..*\/v\d\/(\w+)/.exec(request.url())?.[1];
    if (method && request.method() !== 'OPTIONS') asked.push(method);
  });
  const expectQuiet = () =>
    expect(async () => {
      asked.length = 0;
      await page.waitForTimeout(QUIET_MS);
      expect(asked).toEqual([]);
    }).toPass({timeout: 60_000});

  await signInWithProfile(page, {targetLanguage: 'th', nativeLanguage: 'en'});
  await expect.poll(() => page.evaluate(() => vantu.sdk?.websocket.isConnected())).toBe(true);
  await expectQuiet();

  // The backend knows neither.
  await page.evaluate(() => {
    const {dispatch, getState} = vantu.store;
    dispatch({type: 'IS_USER_RATED_APP', payload: true});
    const achievements = getState().achievements.map(badge => ({...badge, earned: true}));
    dispatch({type: 'update_achievement', payload: achievements});
  });
  await page.evaluate(() => vantu.sdk?.profile.updateName('Ann'));
  await expectQuiet();

  await page.reload();
  await waitForHome(page);
  await expect
    .poll(() => readProfile(page))
    .toMatchObject({
      ratingModalShownAt: expect.anything(),
      achievements: expect.arrayContaining([{name: 'Comet', earned: true}]),
    });
  await expectQuiet();
});
