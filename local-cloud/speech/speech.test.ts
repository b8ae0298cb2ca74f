import {join} from 'node:path';
import {connectFunctionsEmulator, getFunctions, httpsCallable} from 'firebase/functions';
import {
  AudioConfig,
  AudioInputStream,
  OutputFormat,
  PhraseListGrammar,
  PronunciationAssessmentConfig,
  PronunciationAssessmentGradingSystem,
  PropertyId,
  ResultReason,
  SpeechConfig,
  type SpeechRecognitionResult,
  SpeechRecognizer,
} from 'microsoft-cognitiveservices-speech-sdk';
import type {AzureKeys} from '@/store/slices/storage';
import {type RunningCloud, startCloud} from '../cloud';
import {CourseContent} from '../content/courseContent';
import {createDevice, type Device, temporaryFolder} from '../testClient';
import {SAMPLE_RATE} from './ears/findSpeech';
import {SoundDecoder} from './ears/soundDecoder';

const decoder = new SoundDecoder();
const lines = new CourseContent(join(__dirname, '../../sample-course/content')).recordedLines('en');
let cloud: RunningCloud;
let device: Device;

beforeAll(async () => {
  cloud = await startCloud({port: 0, dataFolder: temporaryFolder()});
  device = createDevice(cloud);
  await device.signUp('ann@example.org');
});
afterAll(async () => {
  await device.close();
  await cloud.close();
});

/** A recording of the course, said a little faster and higher, between silences. */
async function say(text: string): Promise<ArrayBuffer> {
  const line = lines.find(line => line.text === text);
  const samples = line ? await decoder.decode(line.mp3) : new Float32Array();
  const pcm = new Int16Array(samples.length / 1.1 + 2 * SAMPLE_RATE);
  for (let place = 0; place < samples.length / 1.1; place++) {
    pcm[SAMPLE_RATE + place] = (samples[Math.floor(place * 1.1)] ?? 0) * 32_767;
  }
  return pcm.buffer;
}

/** What the service answers when `spoken` is said where `expected` is asked for. */
async function take(mode: 'pa' | 'stt', expected: string, spoken: string) {
  const functions = getFunctions(device.app);
  connectFunctionsEmulator(functions, '127.0.0.1', device.port);
  const {data} = await httpsCallable<object, AzureKeys>(functions, 'fetchAzureKeys')({});
  const config = SpeechConfig.fromAuthorizationToken(data.authorizationToken ?? '', 'local');
  config.setProperty(PropertyId.SpeechServiceConnection_Host, cloud.url.replace('http', 'ws'));
  config.outputFormat = OutputFormat.Detailed;
  const stream = AudioInputStream.createPushStream();
  const recognizer = new SpeechRecognizer(config, AudioConfig.fromStreamInput(stream));
  if (mode === 'pa') {
    const {HundredMark} = PronunciationAssessmentGradingSystem;
    new PronunciationAssessmentConfig(expected, HundredMark).applyTo(recognizer);
  } else {
    PhraseListGrammar.fromRecognizer(recognizer).addPhrase(expected);
  }
  const result = new Promise<SpeechRecognitionResult>(resolve => {
    recognizer.recognized = (_, event) => resolve(event.result);
  });
  await new Promise<void>((resolve, reject) =>
    recognizer.startContinuousRecognitionAsync(resolve, reject),
  );
  stream.write(await say(spoken));
  stream.close();
  const {reason, text, json} = await result;
  recognizer.close();
  const assessment = JSON.parse(json).NBest?.[0]?.PronunciationAssessment;
  return {reason: ResultReason[reason], text, score: assessment?.PronScore};
}

test('tells the expected text from another one and from silence', async () => {
  const heard = {reason: 'RecognizedSpeech'};
  expect(await take('pa', 'coffee', 'coffee')).toEqual({...heard, text: 'coffee', score: 95});
  expect(await take('pa', 'coffee', 'mother')).toEqual({...heard, text: 'coffee', score: 10});
  expect(await take('stt', 'This is my mother.', 'This is my mother.')).toMatchObject({
    ...heard,
    text: 'This is my mother.',
  });
  expect(await take('stt', 'coffee', 'mother')).toMatchObject({...heard, text: '…'});
  expect(await take('pa', 'coffee', '')).toMatchObject({reason: 'NoMatch'});
});
