import {expect, type Page} from '@playwright/test';
import type {AppConsoleHandle} from '@/app/start/connectModules';
import {startAsLearner} from './learner';
import {test} from './test';

declare const vantu: AppConsoleHandle;
declare const vantuDevice: {openLink: (link: string) => void};

const linkTo = (screen: string) => `vantu://open?screen=${screen}&status=active`;

const expectRoute = (page: Page, name: string) =>
  expect.poll(() => page.evaluate(() => vantu.navigation.getCurrentRoute()?.name)).toBe(name);

test('a link opens its screen also when the app was closed before', async ({page}) => {
  await startAsLearner(page);
  // One screen of each navigator
  for (const [screen, opened = screen] of [
    ['leaderboard'],
    ['profile_screen'],
    ['notifications-screen'],
    ['profile-details'],
    ['grammar-review-list'],
    ['dialog-list'],
    ['course'],
    ['unit&screen_param_unit=1', 'learn_screen'],
    ['ai-tutor-lesson-list', 'ai-tutor-onboarding'], // for who has not met her yet
    ['review-detail-scene', 'review_screen'],
    ['vocabulary-review-scene&screen_param_unit=0', 'learn_screen'],
  ]) {
    await page.goto(`/?link=${encodeURIComponent(linkTo(screen ?? ''))}`);
    await expectRoute(page, opened ?? '');
  }
});

test('another course chosen above a lesson leads to its path', async ({page}) => {
  await startAsLearner(page);
  await page.evaluate(() =>
    vantu.navigation.navigate('download-screen', {unit: '01', lesson: '01'}),
  );
  await page.getByTestId('GameContainer').waitFor();
  await page.evaluate(link => vantuDevice.openLink(link), linkTo('course'));
  await page.getByTestId('ListOption-es').click();
  await page.getByTestId('LearnWithVantuScreen.ContinueButton').click();
  await expectRoute(page, 'learn_screen');
  await expect(page.getByTestId('CourseProgression.Unit.1.Lesson.1')).toBeInViewport();
});

test('a link opens a lesson of its own course, and below it those of a unique course stay themselves', async ({
  page,
}) => {
  await startAsLearner(page);
  await page.evaluate(() =>
    vantu.navigation.navigate('course-download-screen', {unit: '01', isUniqueCourse: true}),
  );
  await page.getByTestId('LessonOverview.UnitBottomSectionRow.1').click();
  const phrase = page.getByText('Hello, my name is Tom.');
  await phrase.waitFor();
  const lesson = 'download-screen&screen_param_unit=1&screen_param_lesson=1';
  await page.evaluate(link => vantuDevice.openLink(link), linkTo(lesson));
  await expect(page.getByText('I eat eggs every morning.')).toBeVisible();
  const quit = async () => {
    await page.keyboard.press('Escape');
    await page.getByTestId('QuitModal.QuitButton').click();
    // The question's window takes the key until it has gone.
    await expect(page.locator('[aria-modal]')).toBeHidden();
  };
  await quit();
  await expect(phrase).toBeVisible();
  await quit();
  await expect(page.getByText('First Words in Thai')).toBeVisible();
});

test('the texts follow a new language also when nobody presses "Save"', async ({page}) => {
  await startAsLearner(page);
  const choose = async (language: string) => {
    await page.getByTestId('CourseProgression.NavigationBar.FlagIcon').click();
    await page.getByTestId('CourseSelectorHeader.NativeLanguage').click();
    await page.getByTestId(`LanguageSelectorLayout.ListOption.${language}`).click();
  };
  await choose('es');
  await page.evaluate(link => vantuDevice.openLink(link), linkTo('leaderboard'));
  await expect(page.getByText('Clasificación')).toBeVisible();

  await page.goto('/');
  await choose('en');
  await page.reload();
  await expect(page.getByRole('tab', {name: 'Profile'})).toBeVisible();
});

test('the dark layer below a sheet of the profile stays away from the tab that a link opens', async ({
  page,
}) => {
  await startAsLearner(page);
  await page.getByRole('tab', {name: 'Profile'}).click();
  await page.getByTestId('StatisticsSection.Banana').click();
  await expect(page.getByTestId('BackdropView')).toBeVisible();
  await page.evaluate(link => vantuDevice.openLink(link), linkTo('review_screen'));
  await expectRoute(page, 'review_screen');
  await expect(page.getByTestId('BackdropView')).toBeHidden();
});
