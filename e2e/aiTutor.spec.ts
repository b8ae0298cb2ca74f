import {expect, type Page, type Route} from '@playwright/test';
import type {AppConsoleHandle} from '@/app/start/connectModules';
import {CourseContent} from '../local-cloud/content/courseContent';
import {TutorCourse} from '../local-cloud/tutor/lesson/tutorCourse';
import {signInAgain, startAsLearner, startWithTutorIslands, waitForHome} from './learner';
import {test} from './test';

declare const vantu: AppConsoleHandle;
declare const vantuDevice: {openLink: (link: string) => void};
declare function speak(mp3: string): Promise<void>;
declare function isListening(): boolean;

const CONTENT = 'sample-course/content';
const course = new TutorCourse(CONTENT, new CourseContent(CONTENT));

/** As long as the tutor may take to say that she has not understood. */
const PATIENCE = {timeout: 9000};

test.use({
  permissions: ['microphone'],
  launchOptions: async ({launchOptions}, use) => {
    const args = [
      '--use-fake-device-for-media-stream',
      '--allow-loopback-in-peer-connection', // or there is no way to the room without a network
    ];
    await use({...launchOptions, args: [...(launchOptions.args ?? []), ...args]});
  },
});

/** A microphone that hears what `say` says, in place of the browser's own, which only beeps. */
async function giveMicrophone(page: Page) {
  await page.addInitScript(() => {
    const context = new AudioContext();
    const microphone = context.createMediaStreamDestination();
    const tracks: MediaStreamTrack[] = [];
    navigator.mediaDevices.getUserMedia = async () => {
      const stream = microphone.stream.clone();
      tracks.push(...stream.getTracks());
      return stream;
    };
    Object.assign(window, {
      isListening: () => tracks.some(({readyState}) => readyState === 'live'),
      speak: async (mp3: string) => {
        const bytes = Uint8Array.from(atob(mp3), letter => letter.charCodeAt(0));
        const source = context.createBufferSource();
        source.buffer = await context.decodeAudioData(bytes.buffer);
        source.connect(microphone);
        source.start();
      },
    });
  });
}

async function say(page: Page, text = '') {
  const line = course.recordedLines().find(line => line.text === text);
  const mp3 = Buffer.from(line?.mp3 ?? []).toString('base64');
  await page.evaluate(mp3 => speak(mp3), mp3);
}

/** Who begins before the tutor listens has to say it again. */
async function sayUntil(page: Page, text: string | undefined, isHeard: () => Promise<void>) {
  await expect(async () => {
    await say(page, text);
    await isHeard();
  }).toPass();
}

/** Gives the lesson's row in the list. */
async function beginToTalk(page: Page) {
  await giveMicrophone(page);
  await startAsLearner(page);
  await page.evaluate(() => vantu.store.dispatch({type: 'complete_onboarding', payload: true}));
  await page.getByTestId('BottomNavigationBar.AiTutorTab').click();
  const lesson = page.getByTestId('UnitRow.pressable').first();
  await lesson.click();
  await page.getByTestId('AITutorVoiceControls.ToggleButton').click();
  return lesson;
}

test('a lesson with the tutor: spoken lines, and a scene with one typed answer', async ({
  page,
  browser,
  baseURL,
}) => {
  const steps = course.find('th-u01')?.lesson.scene.steps ?? [];
  const lesson = await beginToTalk(page);
  const start = page.getByTestId('AITutorPracticeStartSheet.Start');
  const expectedLine = page.getByTestId('AITutorSayChip');
  for (;;) {
    await expect(expectedLine.or(start)).toBeVisible();
    if (await start.isVisible()) break;
    const line = (await expectedLine.innerText()).match(/\p{Script=Thai}+/u)?.[0] ?? '';
    const isAsked = expectedLine.filter({hasText: line});
    await sayUntil(page, line, () => expect(isAsked).toBeHidden(PATIENCE));
  }
  await start.click();

  const cue = page.getByTestId('AITutorPracticeSubtitleCard');
  const counter = page.getByTestId('AITutorPracticeStepCounter');
  await expect(cue).toContainText(steps[0]?.cue.en ?? '');
  await page.getByTestId('AITutorPracticeScreen.Mic').click();
  await sayUntil(page, steps[0]?.answer.spoken[0].th, () =>
    expect(counter).toHaveText('2/3', PATIENCE),
  );

  await page.getByTestId('AITutorPracticeScreen.Keyboard').click();
  await page.getByTestId('AITutorPracticeTextInput.Input').fill('ไม่ ใส่ ครับ');
  await page.getByTestId('AITutorPracticeTextInput.Send').click();
  await expect(counter).toHaveText('3/3');

  const finished = page.getByTestId('AITutorPracticeScreen.Continue');
  await page.getByTestId('AITutorPracticeScreen.Mic').click();
  await sayUntil(page, steps[2]?.answer.spoken[0].th, () => expect(finished).toBeVisible(PATIENCE));
  await finished.click();
  await page.getByTestId('AITutorVoiceControls.ContinueButton').click();
  await page.getByTestId('ai-tutor-result-continue-button').click();
  await expect(lesson.getByAltText('completed unit')).toBeVisible();

  const email = await page.evaluate(() => vantu.store.getState().auth.currentUser.email);
  const other = await browser.newPage({baseURL, serviceWorkers: 'block'});
  await signInAgain(other, email);
  await waitForHome(other);
  await other.evaluate(() => {
    vantu.store.dispatch({type: 'complete_onboarding', payload: true});
    vantu.navigation.navigate('ai-tutor');
  });
  await expect(other.getByAltText('completed unit')).toBeVisible();
});

test("on a slow network, the tutor's island says that its lesson is coming", async ({page}) => {
  await startWithTutorIslands(page);
  await page.evaluate(() => vantu.store.dispatch({type: 'complete_onboarding', payload: true}));
  const request = new Promise<Route>(resolve => page.route(/generateAITutorLiveKitToken/, resolve));
  await page.getByTestId('CourseProgression.Unit.1.ai_tutor').click();
  await page.getByRole('button', {name: 'Skip lessons'}).click();
  const wait = page.getByTestId('CourseProgression.TutorWait');
  await expect(wait).toBeVisible();
  await (await request).abort();
  await expect(page.getByText('Unable to generate session token')).toBeVisible();
  await expect(wait).toBeHidden();
});

test('the microphone is off outside of the lesson, and who quits can say why', async ({page}) => {
  const expectListening = (isOn: boolean) =>
    expect.poll(() => page.evaluate(() => isListening())).toBe(isOn);
  await beginToTalk(page);
  await expectListening(true);
  await page.evaluate(() =>
    vantuDevice.openLink('vantu://open?screen=settings-sound&status=active'),
  );
  await expectListening(false);
  await page.evaluate(() => vantu.navigation.goBack());
  await page.getByTestId('AITutorVoiceControls.ToggleButton').click();
  await expectListening(true);

  await page.getByTestId('GameNavigationBar.CloseButton').click();
  await page.getByRole('button', {name: 'Quit & Send feedback'}).click();
  await expectListening(false);
  await page.getByTestId('ErrorReportOptions.no_time').click();
  await page.getByTestId('ErrorReportOptions.ContinueButton').click();
  await page.getByRole('textbox').fill('My bus is here');
  await page.getByTestId('ErrorReportForm.SendFeedbackButton').click();
  await expect(page.getByTestId('AITutorRoomScreen')).toBeHidden();
  const {mails} = await (await page.request.get('/_cloud/state')).json();
  expect(mails.at(-1).text).toContain('My bus is here');
});
