import {expect} from '@playwright/test';
import type {AppConsoleHandle} from '@/app/start/connectModules';
import {startAsLearner} from './learner';
import {test} from './test';

declare const vantu: AppConsoleHandle;

test.use({hasTouch: true, viewport: {width: 360, height: 640}});

test('a dialogue is played to its end, and each turn begins with its first answer', async ({
  page,
}) => {
  await startAsLearner(page);
  await expect(page.getByTestId(/^CourseProgression/).first()).toBeVisible();
  await page.evaluate(() => {
    vantu.store.dispatch({type: 'userPreference/setIsSoundAutoPlayOn', payload: false});
    vantu.navigation.navigate('download-screen', {chatbot: '01'});
  });
  const answers = page.getByTestId('GamesChatAnswer.AnswerRow');
  const end = page.getByTestId('ChatbotAnswerLayout.ContinueButton');
  await expect(answers.first()).toBeVisible();
  while (!(await end.isVisible())) {
    await expect(answers.first()).toBeInViewport({ratio: 0.5});
    await answers.last().tap();
    await page.getByTestId('ChatbotAnswerLayout.SendButton').tap();
  }
  await end.tap();
  await expect(page.getByTestId('ResultScene')).toBeVisible();
});
