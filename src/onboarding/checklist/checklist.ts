import type {OnboardingChecklistState} from '@/store/slices/onboardingChecklist';
import type {LabelKey} from '@/ui/texts/labels';

export type OnboardingChecklistItemId = keyof OnboardingChecklistState;

export const ONBOARDING_CHECKLIST_STREAK_SAVER_COUNT = 1;
export const STREAK_TASK_DAYS = 3;
const OFFERED_FOR_MS = 2_592_000_000; // 30 days

type ItemTexts = {title: string; description: string; buttonText: string};
export type ChecklistItem = ItemTexts & {
  id: OnboardingChecklistItemId;
  completed: boolean;
  isLocked: boolean;
};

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

/** The tasks that the learner's record knows, in the order of the list. */
export function getOnboardingChecklistItems(
  checklist: Partial<OnboardingChecklistState>,
  hasLearntWords: boolean,
  text: (key: LabelKey) => string,
): ChecklistItem[] {
  return ITEMS.filter(([id]) => id in checklist).map(([id, title, buttonText]) => ({
    id,
    title: text(title),
    description: text(`${title}_desc` as LabelKey),
    buttonText: text(buttonText),
    completed: checklist[id] === true,
    isLocked: !hasLearntWords && NEEDS_WORDS.includes(id),
  }));
}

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
