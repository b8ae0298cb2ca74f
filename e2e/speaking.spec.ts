import {writeFile} from 'node:fs/promises';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import {expect} from '@playwright/test';
import {toWav} from '@/lib/wav';
import {CourseContent} from '../local-cloud/content/courseContent';
import {SAMPLE_RATE} from '../local-cloud/speech/ears/findSpeech';
import {SoundDecoder} from '../local-cloud/speech/ears/soundDecoder';
import {reportError} from './learner';
import {openLesson} from './lessonPlayer';
import {test} from './test';

/** The browser's microphone hears this file, from its beginning each time that it opens. */
const SPOKEN = join(tmpdir(), `vantu-spoken-${process.pid}.wav`);

test.use({
  permissions: ['microphone'],
  launchOptions: async ({launchOptions}, use) => {
    const microphone = [
      '--use-fake-ui-for-media-stream',
      '--use-fake-device-for-media-stream',
      `--use-file-for-fake-audio-capture=${SPOKEN}%noloop`,
    ];
    await use({...launchOptions, args: [...(launchOptions.args ?? []), ...microphone]});
  },
});

const lines = new CourseContent('sample-course/content').recordedLines('th');

/** Says a text of the course between two silences, or nothing. */
async function say(text?: string) {
  const line = lines.find(line => line.text === text);
  const samples = line ? await new SoundDecoder().decode(line.mp3) : new Float32Array();
  const sound = new Int16Array(samples.length + 7 * SAMPLE_RATE);
  sound.set(
    samples.map(sample => sample * 32_767),
    SAMPLE_RATE,
  );
  await writeFile(SPOKEN, toWav([new Uint8Array(sound.buffer)], SAMPLE_RATE));
}

test('silence gets another try, and who says the right words goes on', async ({page}) => {
  await say();
  await openLesson(page, {gameType: 'speaking'});
  const card = page.getByTestId(/^SpeakingGame\.VocabularyTextRow\..+\.pressable$/);
  const asked = (await card.innerText()).split('\n')[0];
  const askedCard = page.getByTestId((await card.getAttribute('data-testid')) ?? '');
  const microphone = page.getByTestId('IconButtonLargePulsing.MicrophoneButton');

  // Who taps again before the service listens has only changed their mind.
  await expect(async () => {
    await microphone.click();
    await expect(page.getByTestId('MicLevelBars')).toBeVisible();
    await microphone.click();
    await page.getByText("We didn't catch that").waitFor({timeout: 10_000});
  }).toPass();
  await page.getByTestId('SpeakingErrorModal.PrimaryButton').click();

  await say(asked);
  await microphone.click();
  await expect(page.getByTestId('BottomNavAnswerFeedback')).toContainText('100%');
  const flag = page.getByTestId('BottomNavAnswerFeedback.InfoIcon');
  await reportError(page, flag);
  await page.getByTestId('GameContinueBtn').click();
  await expect(microphone).toHaveAccessibleName('inactive microphone');
  // The next phrase may contain this one.
  await expect(askedCard).toBeHidden();
});

test('without a microphone the lesson says what it needs', async ({page}) => {
  await page.addInitScript(() => {
    navigator.mediaDevices.enumerateDevices = async () => [];
  });
  await openLesson(page, {gameType: 'speaking'});
  await page.getByTestId('IconButtonLargePulsing.MicrophoneButton').click();
  await expect(page.getByText('Quick setup needed')).toBeVisible();
});
