import {expect, type Page} from '@playwright/test';
import type {AppConsoleHandle} from '@/app/start/connectModules';
import {leaveFirstResult} from './learner';
import {openLesson, playLesson} from './lessonPlayer';
import {test} from './test';

declare const vantu: AppConsoleHandle;

// Two whole lessons.
test.describe.configure({timeout: 240_000});

const openReviewTab = (page: Page) => page.getByTestId('BottomNavigationBar.ReviewTab').click();
const terms = (page: Page) => page.getByTestId('ReviewScene.TermsToPractice');

const leaveReview = (page: Page) =>
  page.getByTestId(/^(LessonReview|ViewLessonReview).+ContinueButton$/).click();

test('mistakes wait on all devices of the learner until a practice has cleared them', async ({
  page,
  browser,
  baseURL,
}) => {
  await openLesson(page, {unit: '01', lesson: '01'});
  await playLesson(page, '01', judgedSteps => judgedSteps > 0);
  await leaveReview(page);
  await leaveFirstResult(page);
  await openReviewTab(page);
  await expect(terms(page)).toContainText('1');

  const other = await browser.newPage({baseURL, serviceWorkers: 'block'});
  await other.goto('/');
  await expect.poll(() => other.evaluate(() => vantu.navigation.isReady())).toBe(true);
  const email = await page.evaluate(() => vantu.store.getState().auth.currentUser.email);
  await other.evaluate(email => {
    vantu.store.dispatch({type: 'IS_SHOW_WELCOME_MODAL', payload: false});
    return vantu.firebase.auth.signIn(email ?? '', 'secret-of-ann');
  }, email);
  await openReviewTab(other);
  await expect(terms(other)).toContainText('1');

  await terms(page).click();
  await page.getByTestId('TermsToPractice.Unit.1').click();
  await page.getByTestId('TermsToPracticeUnit.startExercise').click();
  await expect(page.getByTestId('GameContainer')).toBeVisible();
  await playLesson(page, '01');
  await leaveReview(page);
  await page.getByTestId('ResultScene.ContinueButton').click();
  // Its unit has no weak words left, so the list of units is back in place of the unit's page.
  await expect(page.getByTestId('TermsToPracticeHeaderCard')).toContainText('0');

  await other.getByTestId('BottomNavigationBar.LearnTab').click();
  await openReviewTab(other);
  await expect(terms(other)).toContainText('0');
});
