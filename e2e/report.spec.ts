import {expect} from '@playwright/test';
import type {AppConsoleHandle} from '@/app/start/connectModules';
import {goOffline, goOnline, reportError} from './learner';
import {openLesson, playLesson} from './lessonPlayer';
import {test} from './test';

declare const vantu: AppConsoleHandle;

/** What every JPEG begins with. */
const jpeg = /^\/9j\//;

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
  await expect.poll(() => page.evaluate(() => vantu.sdk?.offline.isOnline)).toBe(true);
  await send.click();
  await expect(page.getByTestId('ErrorReportModal')).toBeHidden();
  const {mails} = await (await page.request.get('/_cloud/state')).json();
  expect(mails).toHaveLength(1);
  expect(mails[0].text).toContain('    It means goodbye');
  expect(mails[0].text).toMatch(/ Word ID: \w+\n Sentence ID: \w+/);
  expect(mails[0].attachment).toMatch(jpeg);
});

test('who leaves the very first lesson is asked why', async ({page}) => {
  await openLesson(page, {gameType: 'lesson', lesson: '01'});
  const params = {gameType: 'lesson', unit: '01', lesson: '01', isPostSignupFirstLesson: true};
  await page.evaluate(
    params => vantu.navigation.navigate('games', {screen: 'games', params}),
    params,
  );
  await page.getByTestId('GameNavigationBar.CloseButton').click();
  const quit = page.getByRole('button', {name: 'Quit & Send feedback'});
  await quit.waitFor();
  // Nothing is chosen yet, least of all what lies behind the question.
  await page.keyboard.press('Enter');
  await quit.click();
  await page.getByText("It's too hard or confusing").click();
  // "back" closes the form, not the question.
  await page.keyboard.press('Escape');
  await page.getByTestId('ErrorReportOptions.ContinueButton').click();
  await page.getByRole('textbox').press('Escape');
  await expect(page.getByRole('textbox')).toBeHidden();
  await page.getByTestId('ErrorReportOptions.ContinueButton').click();
  await page.getByRole('textbox').fill('So many letters');
  await page.getByTestId('ErrorReportForm.SendFeedbackButton').click();
  await expect(page.getByTestId(/^CourseProgression/).first()).toBeVisible();
  await expect(page.getByText('Thank you for your feedback!')).toBeVisible();
  const {events, mails} = await (await page.request.get('/_cloud/state')).json();
  expect(JSON.stringify(events)).toContain('So many letters');
  expect(mails).toEqual([]);
});

test.describe('from each kind of game', () => {
  test.use({hasTouch: true});

  const verdictFlag = 'BottomNavAnswerFeedback.InfoIcon';

  test('a report names what the game shows, with its picture', async ({page}) => {
    await openLesson(page, {gameType: 'lesson', lesson: '01'});
    const card = page.getByTestId('IconButtonSmallStroke.TranslationButton');
    const reports: Record<string, string> = {card: (await reportError(page, card)).text};
    await playLesson(page, '01', undefined, async game => {
      if (reports[game]) return;
      const {text, attachment} = await reportError(page, page.getByTestId(verdictFlag));
      expect(attachment).toMatch(jpeg);
      reports[game] = text;
    });
    const phrase = / (Word|Sentence) ID: a01\w+/;
    expect(reports).toEqual({
      card: expect.stringMatching(phrase),
      quiz: expect.stringMatching(phrase),
      listening: expect.stringMatching(phrase),
      sorting: expect.stringMatching(phrase),
      translation: expect.stringMatching(phrase),
      conversation: expect.stringMatching(phrase),
    });
  });

  test('a report from a writing lesson names the character', async ({page}) => {
    await openLesson(page, {gameType: 'writing'});
    let report = '';
    await playLesson(page, '01', undefined, async () => {
      report ||= (await reportError(page, page.getByTestId(verdictFlag))).text;
    });
    expect(report).toMatch(/ Word ID: \S+/);
  });

  test('a report from the grammar notes names the page', async ({page}) => {
    await openLesson(page, {gameType: 'grammar'});
    const {text} = await reportError(page, page.getByRole('button', {name: 'report-flag-outline'}));
    expect(text).toMatch(/ Wordpress Slug: \S+/);
  });
});
