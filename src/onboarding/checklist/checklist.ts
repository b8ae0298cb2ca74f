import type {OnboardingChecklistState} from '@/store/slices/onboardingChecklist';
import {getLabel} from '@/ui/texts/getLabel';
import type {LabelKey, Labels} from '@/ui/texts/labels';

export const OnboardingChecklistItemId = {
  FIRST_LESSON: 'firstLesson',
  FLASHCARDS: 'flashcards',
  LEARN_8_WORDS: 'learn8Words',
  SAVE_FAVORITE: 'saveFavorite',
  STREAK_3_DAYS: 'streak3Days',
  UNIT_EXAM: 'unitExam',
} as const satisfies Record<string, keyof OnboardingChecklistState>;
export type OnboardingChecklistItemId = keyof OnboardingChecklistState;

export const CHECKLIST_ITEM_KEYS = Object.values(OnboardingChecklistItemId);

export const ONBOARDING_CHECKLIST_STREAK_SAVER_COUNT = 1;
const OFFERED_FOR_MS = 2_592_000_000; // 30 days

type ItemDefinition = {
  id: OnboardingChecklistItemId;
  title: string;
  description: string;
  buttonText: string;
};
export type ChecklistItem = ItemDefinition & {completed: boolean; isLocked: boolean};

const ITEMS: [id: OnboardingChecklistItemId, title: LabelKey, buttonText: LabelKey][] = [
  ['firstLesson', 'txt_checklist_first_lesson', 'btn_view_lessons'],
  ['learn8Words', 'txt_checklist_new_words', 'btn_view_lessons'],
  ['saveFavorite', 'txt_checklist_save_word', 'btn_view_vocabulary'],
  ['streak3Days', 'txt_checklist_streak', 'btn_view_lessons'],
  ['unitExam', 'txt_checklist_exam_1', 'btn_view_lessons'],
  ['flashcards', 'txt_checklist_flashcards', 'btn_view_flashcards'],
];
/** There is nothing to save or to review before the first words are learnt. */
const NEEDS_WORDS: readonly OnboardingChecklistItemId[] = ['saveFavorite', 'flashcards'];

/** All tasks, in the order of the list. */
export const getOnboardingChecklistItems = (labels: Labels): ItemDefinition[] =>
  ITEMS.map(([id, title, buttonText]) => ({
    id,
    title: getLabel(labels, title),
    description: getLabel(labels, `${title}_desc` as LabelKey),
    buttonText: getLabel(labels, buttonText),
  }));

/** Those that the learner's record knows, and how far the learner is. */
export const checkItems = (
  items: readonly ItemDefinition[],
  checklist: Partial<OnboardingChecklistState>,
  hasLearntWords: boolean,
): ChecklistItem[] =>
  items
    .filter(({id}) => id in checklist)
    .map(item => ({
      ...item,
      completed: checklist[item.id] === true,
      isLocked: !hasLearntWords && NEEDS_WORDS.includes(item.id),
    }));

export function isEveryTaskDone(checklist: Partial<OnboardingChecklistState>): boolean {
  const tasks = Object.values(checklist);
  return tasks.length > 0 && tasks.every(Boolean);
}

/** A finished list stays until its reward is collected, an unfinished one for 30 days. */
export function isChecklistOffered(
  list: {createdAt: number; isRewardClaimed: boolean; isEveryTaskDone: boolean},
  now: number,
): boolean {
  if (list.createdAt <= 0 || list.isRewardClaimed) return false;
  return list.isEveryTaskDone || now - list.createdAt <= OFFERED_FOR_MS;
}
