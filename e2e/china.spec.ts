import {expect} from '@playwright/test';
import {answerSurvey} from './learner';
import {test} from './test';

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
});
