import {expect} from '@playwright/test';
import type {AppConsoleHandle} from '@/app/start/connectModules';
import {goOffline, goOnline, leaveFirstResult, readCultureNote, startAsLearner} from './learner';
import {openLesson, playLesson} from './lessonPlayer';
import {test} from './test';

declare const vantu: AppConsoleHandle;

test('what a first lesson earns without network is on the path, and then in the cloud', async ({
  page,
  request,
}) => {
  await openLesson(page, {unit: '01', lesson: '01'});
  await goOffline(page);
  await playLesson(page, '01');

  const earned = () =>
    page.evaluate(() => {
      const {profile, profileProgress, currentStreak} = vantu.store.getState();
      return {
        bananas: profile.bananas,
        progress: profileProgress.unitCrowns,
        streak: currentStreak.currentStreak,
      };
    });
  const goOn = page.getByTestId(/^LessonReview.+\.ContinueButton$/);
  await expect(goOn).toBeVisible();
  expect(await earned()).toEqual({bananas: 0, progress: {}, streak: 0});
  await goOn.click();
  const points = page.getByTestId('ResultStatsList.BananaPoints');
  await expect(points).toContainText(/^\+[12]\d0/);
  const shown = parseInt(await points.innerText(), 10);
  await leaveFirstResult(page);

  const {bananas, progress, streak} = await earned();
  expect(bananas).toBe(shown);
  expect(streak).toBe(1);
  await expect(page.getByTestId('CourseProgression.NavigationBar.Streak')).toHaveText('1');

  await goOnline(page);
  const inCloud = async () => {
    const {documents} = await (await request.get('/_cloud/state')).json();
    const path = Object.keys(documents).find(name => name.endsWith('languageProgress/th'));
    return path && documents[path];
  };
  await expect.poll(inCloud).toMatchObject({bananas, progress});
  await page.reload();
  await expect(page.getByTestId('CourseProgression.NavigationBar.Streak')).toHaveText('1');
  expect(await earned()).toEqual({bananas, progress, streak});
});

test('a result that the app dies on counts at the next start, and brings its badge', async ({
  page,
}) => {
  const context = page.context();
  await startAsLearner(page);
  // Recording waits for an answer, as with a bad connection.
  await context.route(/recordStreakActivity/, () => {});
  await readCultureNote(page);
  await expect(page.getByTestId('ResultScene')).toBeVisible();
  await page.close({runBeforeUnload: false});

  await context.unrouteAll({behavior: 'ignoreErrors'});
  const next = await context.newPage();
  await next.goto('/');
  await expect(next.getByTestId('CourseProgression.NavigationBar.Streak')).toHaveText('1');
  const inCloud = () =>
    next.evaluate(async () => (await vantu.sdk?.progress.getUserLanguageProgress('th'))?.progress);
  await expect.poll(inCloud).toEqual({1: {9: 3}});
  const badges = () =>
    next.evaluate(async () => (await vantu.sdk?.profile.getUserData())?.profile?.achievements);
  await expect.poll(badges).toContainEqual({name: 'BeginnerJourney', earned: true});
});
