/** @jest-environment ./jest.browser.js */
import {aiTutorLessonCompleted} from '@/store/slices/aiTutor';
import {updateNativeLanguage, updateTargetLanguage} from './languages';
import {createLearnerStore, signedIn} from './testing';

jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: jest.fn()}}));
jest.mock('@/config/analytics/logEvent', () => ({updateUserProperties: jest.fn()}));

test.each(['en', 'es'])('the tutor and what is done with her stay for who speaks %s', language => {
  const store = createLearnerStore({auth: signedIn()});
  store.dispatch(aiTutorLessonCompleted({lessonId: 'u0101', completedAt: 1, crown: 3}));
  const {aiTutor} = store.getState();
  store.dispatch(updateNativeLanguage(language));
  expect(store.getState().aiTutor).toBe(aiTutor);
});

test('until the progress in a new course has come, that of the old one does not show', async () => {
  const store = createLearnerStore({
    auth: signedIn(),
    profileProgress: {unitCrowns: {1: {1: 3}}, unitProgress: {1: 3}},
  });
  await store.dispatch(updateTargetLanguage('es'));
  expect(store.getState().profileProgress).toMatchObject({unitCrowns: {}, unitProgress: {}});
});
