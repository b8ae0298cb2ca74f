import {ONBOARDING_CHECKLIST_INITIAL_STATE as NOTHING_DONE} from '@/store/slices/onboardingChecklist';
import {
  checkItems,
  getOnboardingChecklistItems,
  isChecklistOffered,
  isEveryTaskDone,
} from './checklist';

const ITEMS = getOnboardingChecklistItems({});

const MONTH = 30 * 86_400_000;

test.each([
  ['not started', {createdAt: 0}, 0, false],
  ['on its last day', {}, MONTH, true],
  ['unfinished after a month', {}, MONTH + 1, false],
  ['finished, with a reward to collect', {isEveryTaskDone: true}, MONTH + 1, true],
  ['rewarded', {isEveryTaskDone: true, isRewardClaimed: true}, 1, false],
])('a list that is %s', (_, list, age, isOffered) => {
  const fresh = {createdAt: 1000, isRewardClaimed: false, isEveryTaskDone: false};
  expect(isChecklistOffered({...fresh, ...list}, 1000 + age)).toBe(isOffered);
});

test('words can be saved and reviewed once there are some', () => {
  const locked = (hasLearntWords: boolean) =>
    checkItems(ITEMS, NOTHING_DONE, hasLearntWords)
      .filter(({isLocked}) => isLocked)
      .map(({id}) => id);
  expect(locked(false)).toEqual(['saveFavorite', 'flashcards']);
  expect(locked(true)).toEqual([]);
});

test('a task that the learner’s record lacks is neither listed nor waited for', () => {
  const {flashcards: _, ...known} = NOTHING_DONE;
  expect(checkItems(ITEMS, known, true)).toHaveLength(5);
  expect(isEveryTaskDone({firstLesson: true, unitExam: true})).toBe(true);
  expect(isEveryTaskDone({})).toBe(false);
});
