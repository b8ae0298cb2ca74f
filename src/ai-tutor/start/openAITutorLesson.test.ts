import {isConnectionLost} from '@/backend/connectivity';
import {getHttpsCallableFunctionName} from '@/backend/firebase/callables';
import {logEvent} from '@/config/analytics/logEvent';
import {checkPermission} from '@/platform/system/permissions';
import {showToast} from '@/platform/system/toast';
import {createLearnerStore, signedIn} from '@/progress/testing';
import {openAITutorLesson} from './openAITutorLesson';

jest.mock('@/ai-tutor/reporting/reportAITutorError', () => ({reportAITutorError() {}}));
jest.mock('@/backend/connectivity', () => ({isConnectionLost: jest.fn(async () => false)}));
jest.mock('@/backend/errors/breadcrumbs', () => ({leaveBreadcrumb() {}}));
jest.mock('@/backend/firebase/callables', () => ({getHttpsCallableFunctionName: jest.fn()}));
jest.mock('@/config/analytics/logEvent', () => ({
  logEvent: jest.fn(() => () => {}),
  updateUserProperties() {},
}));
jest.mock('@/platform/system/permissions', () => ({checkPermission: jest.fn()}));
jest.mock('@/platform/system/toast', () => ({showToast: jest.fn()}));
jest.mock('./preloadRoom', () => ({preloadRoom() {}}));

const lesson = {
  content: {title: 'Coffee'},
  lessonId: 'th-u01',
  metadata: {language: 'th', lessonId: 'th-u01'},
};
const ROOM = {token: 'secret', serverUrl: 'wss://room'};
const navigate = jest.fn();

/** `answer` is what the backend says, before which the learner may leave the screen. */
async function press(
  answer: unknown,
  {isCoursePath = false, leaves = false, hasLeft = false} = {},
) {
  let isFocused = !hasLeft;
  const request = jest.fn(async () => {
    isFocused = !leaves;
    return {data: answer};
  });
  jest.mocked(getHttpsCallableFunctionName).mockReturnValue(request as never);
  const {dispatch} = createLearnerStore({auth: signedIn()});
  await dispatch(openAITutorLesson(lesson, {isFocused: () => isFocused, navigate}, isCoursePath));
  return request;
}

beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(checkPermission).mockResolvedValue('granted');
});

test('a lesson opens in the room that the backend gives', async () => {
  const request = await press(ROOM);
  expect(request).toHaveBeenCalledWith({
    lessonId: 'th-u01',
    lessonMetadata: {
      micStaysOn: true,
      nativeLanguage: 'en',
      showsSttError: true,
      targetLanguage: 'th',
    },
    userId: 'u1',
  });
  const params = {lesson_id: 'th-u01', lesson_type: 'ai_tutor', level: 'a1'};
  expect(logEvent).toHaveBeenCalledWith('lesson_start', params);
  expect(navigate.mock.calls).toEqual([
    ['ai-tutor-room', {lessonId: 'th-u01', token: 'secret', url: 'wss://room'}],
  ]);
});

test.each([undefined, {token: ''}, {token: 'secret'}])(
  'the learner hears that %j opens no room',
  async answer => {
    await press(answer);
    expect(showToast).toHaveBeenCalledWith(
      'Unable to generate session token. Please try again.',
      'long',
    );
    expect(navigate).not.toHaveBeenCalled();
  },
);

test('without a connection that is the reason', async () => {
  jest.mocked(isConnectionLost).mockResolvedValueOnce(true);
  await press(undefined);
  expect(showToast).toHaveBeenCalledWith(expect.stringMatching(/^You're offline!/), 'long');
});

test.each([ROOM, undefined])(
  'whoever has left is neither told nor led anywhere by %j',
  async answer => {
    await press(answer, {leaves: true});
    expect(logEvent).not.toHaveBeenCalled();
    expect(showToast).not.toHaveBeenCalled();
    expect(navigate).not.toHaveBeenCalled();
  },
);

test('whoever has left before this code came stays where they are', async () => {
  await press(ROOM, {isCoursePath: true, hasLeft: true});
  expect(navigate).not.toHaveBeenCalled();
});

test('first comes what the learner has to do', async () => {
  jest.mocked(checkPermission).mockRejectedValue(new Error('gone'));
  expect(await press(ROOM)).not.toHaveBeenCalled();
  expect(await press(ROOM, {isCoursePath: true})).not.toHaveBeenCalled();
  expect(navigate.mock.calls).toEqual([
    ['ai-tutor-onboarding', {lesson: 'th-u01', skipToPermission: true}],
    ['ai-tutor-onboarding', {lesson: 'th-u01'}],
  ]);
});
