import {spawn} from 'node:child_process';
import {once} from 'node:events';
import type {ComponentType} from 'react';
import {act, create, type ReactTestRenderer} from 'react-test-renderer';
import type {AppConsoleHandle} from './start/connectModules';

// The only test that runs what phones run in place of the browser's twins: any fault at their start
// shows here. `jest.phone.js` stands for the native libraries.

declare const vantu: AppConsoleHandle;
declare const phoneFolder: string;
declare const switchPhoneOff: () => void;

const mockSettings = {releaseStage: 'staging', cloudUrl: ''};
jest.mock('expo-constants', () => ({
  __esModule: true,
  default: {expoConfig: {extra: mockSettings}, getWebViewUserAgentAsync: async () => ''},
}));

/** For each step. The first ones load the whole app. */
const PATIENCE_MS = 60_000;
jest.setTimeout(6 * PATIENCE_MS);

const ann = {email: 'ann@example.org', password: 'secret-of-ann'};
const cloud = spawn(process.execPath, ['--import=tsx', 'local-cloud/main.ts'], {
  env: {...process.env, PORT: '0', VANTU_DATA: `${phoneFolder}/cloud`},
  stdio: ['ignore', 'pipe', 'inherit'],
});
let app: ReactTestRenderer;

// What the app tells developers; errors are still shown.
for (const level of ['debug', 'log', 'warn'] as const) jest.spyOn(console, level).mockReturnValue();

beforeAll(async () => {
  while (!mockSettings.cloudUrl) {
    const [output] = await once(cloud.stdout, 'data');
    mockSettings.cloudUrl = String(output).match(/http:\S+/)?.[0] ?? '';
  }
  await fetch(`${mockSettings.cloudUrl}/_cloud/seed`, {
    method: 'POST',
    body: JSON.stringify({
      learners: [{...ann, profile: {nativeLanguage: 'en', targetLanguage: 'th'}}],
    }),
  });
});

afterAll(async () => {
  try {
    await act(async () => app.unmount());
  } finally {
    cloud.kill();
    await once(cloud, 'exit');
    // The app hears of it by its open connections.
    await new Promise(resolve => setTimeout(resolve, 300));
    switchPhoneOff();
  }
});

const pause = (ms: number) => act(() => new Promise<void>(resolve => setTimeout(resolve, ms)));

/** The first view with this id that can do it, as soon as it is there. */
async function find(testID: string, ability = 'children') {
  const end = Date.now() + PATIENCE_MS;
  for (;;) {
    const [view] = app.root.findAll(({props}) => props.testID === testID && props[ability]);
    if (view) return view;
    if (Date.now() > end) throw new Error(`There is no ${testID}`);
    await pause(50);
  }
}

async function press(testID: string) {
  const {props} = await find(testID, 'onPress');
  await act(async () => props.onPress());
}

async function enter(testID: string, text: string) {
  const {props} = await find(testID, 'onChangeText');
  await act(async () => props.onChangeText(text));
}

test('the app starts on a phone, signs a learner in and plays a lesson', async () => {
  // Named apart, or else every change in the app would call for this test, which takes its time.
  const file = './App';
  const {App} = require(file) as {App: ComponentType};
  await act(async () => {
    app = create(<App />);
  });
  await press('IntroScreen.haveAccountText');
  await press('AuthScene.EmailSignupButton');
  await enter('AuthScene.EmailInput', ann.email);
  await enter('AuthScene.PasswordInput', ann.password);
  await press('AuthScene.LoginButton');
  await find('CourseProgression.Unit.1.Lesson.1');

  await act(async () =>
    vantu.navigation.navigate('download-screen', {
      isLessonRelated: true,
      gameType: 'lesson',
      unit: '01',
      lesson: '01',
    }),
  );
  await find('FlashCard.TextRow.1.a0101000');
  // A step takes no answer while it slides in.
  await pause(500);
  await press('GameContinueButton');
  await find('FlashCard.TextRow.1.a0101001');
});
