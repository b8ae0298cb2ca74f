/** @jest-environment ./jest.browser.js */
import {aiTutorLessonCompleted} from '@/store/slices/aiTutor';
import {updateNativeLanguage} from './languages';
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
