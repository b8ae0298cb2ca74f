import {expect, type Page} from '@playwright/test';
import type {AppConsoleHandle} from '@/app/start/connectModules';
import {
  goOffline,
  goOnline,
  leaveFirstResult,
  readCultureNote,
  signInAgain,
  startAsLearner,
} from './learner';
import {test} from './test';

declare const vantu: AppConsoleHandle;

const DAY_MS = 86_400_000;
const MORNING = Date.parse('2026-03-09T08:00:00Z');

test.use({timezoneId: 'UTC'});

/** Every way on from a result, whatever it has to celebrate or to ask. */
const WAYS_ON =
  /^(AchievementModal\.CloseButton|ChallengeInviteScreen\.DismissButton|NotificationPermissionPromptLaterBtn|.+Screen\.ContinueButton|ResultScene\.ContinueButton)$/;

const tasks = (page: Page) => page.getByTestId('OnboardingChecklistFloat');

async function learnOnDay(page: Page, day: number) {
  await page.clock.setSystemTime(MORNING + (day - 1) * DAY_MS);
  await page.reload();
  await expect(tasks(page)).toBeVisible();
  await readCultureNote(page);
  const isBack = () =>
    page.evaluate(() => vantu.navigation.getCurrentRoute()?.name === 'learn_screen');
  while (!(await isBack())) {
    const way = page.getByTestId(WAYS_ON).filter({visible: true}).last();
    await way.click({timeout: 1000}).catch(() => {});
  }
}

test('the last of the first tasks bring one streak saver', async ({page, request}) => {
  const learner = {
    email: 'ann@example.org',
    password: 'secret-of-ann',
    profile: {targetLanguage: 'th', nativeLanguage: 'en'},
    documents: {
      'languageProgress/th': {progress: {1: {1: 3, 2: 3, 3: 3, 4: 3}}},
      'private/onboardingChecklist': {
        createdAt: MORNING,
        steps: {learn8Words: true, saveFavorite: true, unitExam: true},
      },
    },
  };
  await page.clock.install({time: MORNING});
  await request.post('/_cloud/seed', {data: {learners: [learner]}});
  await signInAgain(page);
  await page.evaluate(() => vantu.navigation.navigate('home', undefined, {pop: true}));
  await expect(tasks(page)).toContainText('3/6');

  await tasks(page).click();
  await page.getByTestId('ModalOnboardingChecklist.flashcards').click();
  await page.getByRole('button', {name: 'View Flashcards'}).click();
  await page.getByTestId(/StartExercise$/).click();
  const skip = page.getByTestId('GamesFlashcardFlip.SkipButton');
  await skip.waitFor();
  while (await skip.isVisible()) await skip.click();

  for (const day of [1, 2, 3]) await learnOnDay(page, day);
  await expect(tasks(page)).toContainText('6/6');
  const savers = () =>
    page.evaluate(
      () => vantu.store.getState().currentStreak.streaks?.streakSaver?.earnedStreakSaver ?? 0,
    );
  const before = await savers();
  await tasks(page).click();
  await page.getByRole('button', {name: 'Collect reward'}).click();
  await page.getByTestId('RewardScreen.ContinueButton').click();
  await expect(tasks(page)).toBeHidden();
  await expect.poll(savers).toBe(before + 1);
});

test('tasks that were done without a network are ticked off', async ({page}) => {
  await startAsLearner(page);
  await expect(tasks(page)).toContainText('0/6');
  await goOffline(page);
  await readCultureNote(page);
  await leaveFirstResult(page);
  await expect(tasks(page)).toContainText('1/6');

  // Two lessons with new words make eight, which the backend counts.
  await page.evaluate(async () => {
    for (const lessonId of [1, 2]) {
      await vantu.sdk?.progress.batchUpdateProgressData('th', {
        bananaPoints: {addedPoints: 100, currentPoints: 0},
        coins: {addedCoins: 0, currentCoins: 0},
        weekNumber: 11,
        weeklyGraph: {addedPoints: 100, currentDayPoints: 0, dayNumber: 0},
        lessonCrowns: {crowns: 3, isUniqueCourse: false, lessonId, nativeLanguage: 'en', unitId: 1},
        onboardingChecklist: {addLearn8WordCount: true},
      });
    }
  });
  await goOnline(page);
  await expect(tasks(page)).toContainText('2/6');
});
