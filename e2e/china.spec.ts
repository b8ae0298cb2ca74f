import {expect, type Page} from '@playwright/test';
import type {AppConsoleHandle} from '@/app/start/connectModules';
import type {RecordedResult} from '@/result/recording/recordResult';
import {answerSurvey} from './learner';
import {test} from './test';

declare const vantu: AppConsoleHandle;

const lesson: RecordedResult = {
  attemptId: 'a1',
  gameType: 'lesson',
  mode: 'lesson-completed',
  unit: '61',
  lesson: '01',
  mistakes: 0,
  correctAnswers: [],
  incorrectAnswers: [],
  bananaPoints: 200,
  finishedAtUtc: Date.now(),
  lessonName: 'lesson',
};

// A language that the local cloud has no texts in.
test.use({locale: 'zh-CN'});

test('in China a newcomer agrees, chooses a course and learns without an account', async ({
  page,
  request,
}) => {
  await request.post('/_cloud/seed', {data: {country: 'CN'}});
  // The backend may be out of reach there.
  await page.route('/health', route => route.abort());
  await page.goto('/');
  await page.getByTestId('ChinaModal.Agree').click();
  await page.getByTestId('IntroScreen.StartButton').click();
  await page.getByTestId('ListOption-th').click();
  await page.getByTestId('LearnWithVantuScreen.ContinueButton').click();
  await answerSurvey(page);
  await page.getByTestId('LearningPlan.SaveButton').click();
  await expect(page.getByTestId(/^CourseProgression/).first()).toBeVisible();
  await expect(page.getByText('Greetings')).toBeVisible();
  await page.getByTestId('CourseProgression.Unit.61.Lesson.1').click();
  await page.getByRole('button', {name: 'Start'}).click();
  await expect(page.getByText('สวัสดี').first()).toBeVisible();

  // As if the app had ended on the result of that lesson.
  await page.evaluate(result => {
    const payload = {uid: '', targetLanguage: 'th', result};
    vantu.store.dispatch({type: 'offline_mode/keep_result', payload});
  }, lesson);
  await page.reload();
  await expect(page.getByTestId('CourseProgression.NavigationBar.Streak')).toHaveText('1');

  // Nothing but the device knows what is learned in each course.
  const crowns = page.getByText('3/18');
  await expect(crowns).toBeVisible();
  await chooseCourse(page, 'es');
  await expect(page.getByTestId(/^CourseProgression/).first()).toBeVisible();
  await expect(crowns).toBeHidden();
  await chooseCourse(page, 'th');
  await expect(crowns).toBeVisible();

  // Nor does the next start go back to the device's language.
  await page.getByRole('button', {name: 'language flag'}).click();
  await page.getByTestId('CourseSelectorHeader.NativeLanguage').click();
  await page.getByText('Español').click();
  await page.getByRole('button', {name: 'Save'}).click();
  await expect(page.getByText('Quiero aprender')).toBeVisible();
  await page.reload();
  await expect(page.getByText('Saludos')).toBeVisible();
});

async function chooseCourse(page: Page, language: string) {
  await page.getByRole('button', {name: 'language flag'}).click();
  await page.getByTestId(`ListOption-${language}`).click();
  await page.getByTestId('LearnWithVantuScreen.ContinueButton').click();
}
