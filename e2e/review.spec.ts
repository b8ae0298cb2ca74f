import {expect, type Page} from '@playwright/test';
import type {AppConsoleHandle} from '@/app/start/connectModules';
import {goOffline, goOnline, leaveFirstResult} from './learner';
import {openLesson, playLesson} from './lessonPlayer';
import {test} from './test';

declare const vantu: AppConsoleHandle;

async function signIn(page: Page, email: string | null) {
  await page.goto('/');
  await expect.poll(() => page.evaluate(() => vantu.navigation.isReady())).toBe(true);
  await page.evaluate(email => {
    vantu.store.dispatch({type: 'IS_SHOW_WELCOME_MODAL', payload: false});
    return vantu.firebase.auth.signIn(email ?? '', 'secret-of-ann');
  }, email);
}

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
  await signIn(other, await page.evaluate(() => vantu.store.getState().auth.currentUser.email));
  await openReviewTab(other);
  await expect(terms(other)).toContainText('1');

  // As a search or a link leaves it that has opened a unit of another course.
  await page.evaluate(() =>
    vantu.store.dispatch({type: 'ui/setIsUniqueCourseSelected', payload: true}),
  );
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

test('the flashcards of the path earn their crowns, also without a network', async ({
  page,
  request,
}) => {
  const ann = {email: 'ann@example.org', password: 'secret-of-ann'};
  const profile = {nativeLanguage: 'en', targetLanguage: 'th'};
  const documents = {'languageProgress/th': {progress: {1: {1: 3, 2: 3, 3: 3, 4: 3}}}};
  await request.post('/_cloud/seed', {data: {learners: [{...ann, profile, documents}]}});
  await signIn(page, ann.email);
  // Until the progress is there, the flashcards are still locked.
  await page.getByText('12/21').waitFor();

  await page.getByTestId('CourseProgression.Unit.1.flashcard_review').click();
  await page.getByRole('button', {name: 'Start'}).click();
  const skip = page.getByTestId('GamesFlashcardFlip.SkipButton');
  await expect(skip).toBeVisible();
  await goOffline(page);
  const review = page.getByTestId('LessonReviewScreen.ContinueButton');
  while (!(await review.isVisible())) {
    if (await skip.isVisible()) await skip.click();
  }
  const crowns = () =>
    page.evaluate(() => vantu.store.getState().profileProgress.unitCrowns[1]?.[10]);
  expect(await crowns()).toBe(3);
  await goOnline(page);
  const inCloud = () =>
    page.evaluate(async () => (await vantu.sdk?.progress.getUserLanguageProgress('th'))?.progress);
  await expect.poll(inCloud).toMatchObject({1: {10: 3}});
});
