import {aiTutorLessonCompleted} from '@/store/slices/aiTutor';
import {fetchCourseCrowns} from '@/store/slices/course';
import {store} from '@/store/store';
import {removeDownloadedCourse} from './removeDownloadedCourse';

jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: jest.fn()}}));
jest.mock('@/config/analytics/logEvent', () => ({updateUserProperties: jest.fn()}));
jest.mock('@/platform/storage/files', () => ({exists: async () => false, list: async () => []}));

test('what was earned stays', async () => {
  store.dispatch(aiTutorLessonCompleted({lessonId: 'u0101', completedAt: 1, crown: 1}));
  store.dispatch(fetchCourseCrowns({1: {1: 3}}));
  await store.dispatch(removeDownloadedCourse());
  expect(store.getState()).toMatchObject({
    aiTutor: {completedLessons: ['u0101']},
    course: {courseCrowns: {1: {1: 3}}},
  });
});
