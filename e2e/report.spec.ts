import {expect} from '@playwright/test';
import {goOffline, goOnline} from './learner';
import {openLesson} from './lessonPlayer';
import {test} from './test';

test('a report that found no network keeps its text, and later arrives with a picture', async ({
  page,
}) => {
  await openLesson(page, {gameType: 'lesson', lesson: '01'});
  await page.getByTestId('IconButtonSmallStroke.TranslationButton').click();
  await page.getByTestId('ErrorReportModal.reportButton').click();

  const next = page.getByTestId('ErrorReportOptions.ContinueButton');
  await expect(next).toBeDisabled();
  await page.getByText('Mistranslation').click();
  await next.click();
  await expect(page.getByRole('img', {name: 'error report screenshot'})).toBeVisible();
  const words = page.getByRole('textbox');
  await words.fill('It means goodbye');

  await goOffline(page);
  const send = page.getByTestId('ErrorReportForm.SendFeedbackButton');
  await send.click();
  await expect(page.getByText(/Reason: You're offline/).last()).toBeInViewport();
  await expect(words).toHaveValue('It means goodbye');

  await goOnline(page);
  await expect(async () => {
    await send.click({timeout: 1000});
    await expect(page.getByTestId('ErrorReportModal')).toBeHidden({timeout: 3000});
  }).toPass();
  const {mails} = await (await page.request.get('/_cloud/state')).json();
  expect(mails).toHaveLength(1);
  expect(mails[0].text).toContain('    It means goodbye');
  expect(mails[0].text).toMatch(/ Word ID: \w+\n Sentence ID: \w+/);
  // What every JPEG begins with.
  expect(mails[0].attachment).toMatch(/^\/9j\//);
});
