/** @jest-environment ./jest.browser.js */

import {QueryClient, QueryClientProvider} from '@tanstack/react-query';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {createRef} from 'react';
import {Provider} from 'react-redux';
import type {GameHandle, SpeakingGameProps} from '@/exercise/contract';
import {FakeRunner, type RunnerCall} from '@/lesson/testing/fakeRunner';
import {setAway} from '@/platform/app/appState.web';
import {AZURE_KEYS_QUERY_KEY} from '@/speaking/credentials/azureKeysQuery';
import type {SessionOutcome} from '@/speaking/take/take';
import type {SessionCallbacks, SessionOpener} from '@/speaking/take/takeController';
import {REMOTE_CONFIG_DEFAULTS} from '@/store/defaults/remoteConfigDefaults';
import {updateRemoteConfig} from '@/store/slices/configs';
import {contentDataActions} from '@/store/slices/contentData';
import {forceResetSpeakingGameUsage} from '@/store/slices/storage';
import {userPreferenceActions} from '@/store/slices/userPreference';
import {store} from '@/store/store';
import {WindowHost} from '@/ui/sheets/Window';
import {SpeakingGameWithAzureUnifiedRefactored as SpeakingGame} from './SpeakingGameWithAzureUnifiedRefactored';

const mockSessions: SessionCallbacks[] = [];
const mockGoBack = jest.fn();

jest.mock('@/speaking/recognition/azureSessions', () => ({
  azureSessions: (): SessionOpener => (_, callbacks) => {
    mockSessions.push(callbacks);
    return {close() {}, finalize() {}};
  },
}));
jest.mock('@/platform/system/permissions', () => ({
  checkPermission: async () => 'granted',
  requestPermission: async () => 'granted',
}));
jest.mock('@/exercise/sounds/playFile', () => ({
  playFile: async () => true,
  playGameAnswerSound() {},
  silenceSounds() {},
}));
jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({top: 0, bottom: 0}),
}));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({canGoBack: () => true, goBack: mockGoBack}),
}));

const scored = (score: number): SessionOutcome => ({
  kind: 'scored',
  scored: {
    isCorrect: score > 50,
    score: {score, correctParts: [], recognizedComparedClean: ''},
    spokenText: 'hola',
  },
});

function play(changes: Partial<SpeakingGameProps> = {}) {
  store.dispatch(
    contentDataActions.setTargetWords({
      content: [{}, {a0102000: {original: 'hola'}}],
      hash: '',
      unit: '01',
    }),
  );
  const queryClient = new QueryClient();
  queryClient.setQueryData(AZURE_KEYS_QUERY_KEY, {apiKey: 'key', region: 'north'});
  const calls: RunnerCall[] = [];
  render(
    <QueryClientProvider client={queryClient}>
      <Provider store={store}>
        <WindowHost>
          <FakeRunner calls={calls} gameType="speaking" lesson="02">
            {props => (
              <SpeakingGame
                {...props}
                azureMode="pa"
                gameIndex={0}
                phrase={0}
                slot={{unit: '01', lesson: '02', wordId: 'a0102000', itemIndex: 0}}
                reads="word"
                currentGameIndex={0}
                {...changes}
              />
            )}
          </FakeRunner>
        </WindowHost>
      </Provider>
    </QueryClientProvider>,
  );
  const press = (testID: string) =>
    act(async () => void fireEvent.click(screen.getByTestId(testID)));
  return {
    calls,
    press,
    /** Says the word, and gives what the service makes of it. */
    async say(outcome: SessionOutcome) {
      await press('IconButtonLargePulsing.MicrophoneButton');
      const session = mockSessions.at(-1) as SessionCallbacks;
      await act(async () => session.opened());
      await act(async () => session.wentQuiet());
      await act(async () => session.ended(outcome));
      await act(() => jest.advanceTimersByTimeAsync(1000));
    },
  };
}

beforeEach(() => {
  jest.useFakeTimers();
  mockSessions.length = 0;
});

const counted = (calls: RunnerCall[]) =>
  calls.filter(([name]) => name !== 'onFinish').map(([name, value]) => `${name} ${value}`);

test('each bad result is a mistake, and a good one counts once', async () => {
  const {calls, press, say} = play();
  await say(scored(50));
  await act(async () => void store.dispatch(userPreferenceActions.setIsEffectEnabled(false)));
  await press('HiddenButton');
  await say(scored(51));
  await press('HiddenButton');
  await say(scored(100));
  expect(counted(calls)).toEqual([
    'setIsCorrectAnswer false',
    'setNumberOfMistakes 1',
    'setIsCorrectAnswer false',
    'setIsCorrectAnswer true',
    'setIsCorrectAnswer false',
  ]);
  await press('GameContinueBtn');
  expect(calls.at(-1)?.[0]).toBe('onPressContinueButton');
});

test('after an error the learner tries again, or gives the word up by closing the sheet', async () => {
  const {calls, press, say} = play();
  await say({kind: 'unrecoverable'});
  await press('SpeakingErrorModal.PrimaryButton');
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(counted(calls)).toEqual([]);

  await say({kind: 'unrecoverable'});
  await press('Sheet.Backdrop');
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(counted(calls)).toEqual(['setIsCorrectAnswer false', 'setNumberOfMistakes 1']);
  expect(screen.getByTestId('BottomNavAnswerFeedback').textContent).toContain('0%');
});

const ref = createRef<GameHandle>();
test.each([
  ['what opens above the exercise', () => ref.current?.onCovered?.()],
  ['leaving the app', () => [true, false].forEach(setAway)],
])('%s ends the take without a result', async (_, interrupt) => {
  const {calls, press} = play({ref});
  await press('IconButtonLargePulsing.MicrophoneButton');
  const session = mockSessions.at(-1) as SessionCallbacks;
  await act(async () => session.opened());
  await act(async () => interrupt());
  await act(async () => session.ended({kind: 'unrecoverable'}));
  expect(screen.queryByTestId('MicLevelBars')).toBeNull();
  expect(screen.queryByTestId('SpeakingErrorModal.PrimaryButton')).toBeNull();
  expect(counted(calls)).toEqual([]);
});

test('who leaves the app before the microphone opens is not listened to', async () => {
  const {press} = play();
  const pressed = press('IconButtonLargePulsing.MicrophoneButton');
  setAway(true);
  await pressed;
  setAway(false);
  expect(mockSessions).toHaveLength(0);
});

test.each([
  [0, undefined],
  [2, 'setResultMode lesson-completed'],
])('after the last take of the day step %d leads out of the lesson', async (place, expected) => {
  store.dispatch(forceResetSpeakingGameUsage());
  store.dispatch(updateRemoteConfig({...REMOTE_CONFIG_DEFAULTS, speakingGameAzureRateLimit: 1}));
  const {calls, press, say} = play({currentGameIndex: place});
  await say(scored(100));
  await press('HiddenButton');
  await press('IconButtonLargePulsing.MicrophoneButton');
  expect(mockSessions).toHaveLength(1);
  await press('SpeakingErrorModal.PrimaryButton');
  expect(counted(calls)[2]).toBe(expected);
  expect(mockGoBack).toHaveBeenCalledTimes(1);
});
