import {useEffect, useRef} from 'react';
import {logEvent, updateUserProperties} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {
  type OnboardingChecklistState,
  selectOnboardingChecklist,
} from '@/store/slices/onboardingChecklist';
import {CHECKLIST_ITEM_KEYS} from './checklist';
import {useIsOnboardingChecklistActive} from './checklistTasks';

/** Tells analytics of the first task and of the last. `fetched` is what the backend last said, if anything. */
export function useChecklistEvents(fetched: OnboardingChecklistState | undefined): void {
  const dispatch = useAppDispatch();
  const checklist = useAppSelector(selectOnboardingChecklist);
  const isActive = useIsOnboardingChecklistActive();
  const lastDone = useRef<number>(undefined);
  const tasks = Object.values(checklist);
  const total = tasks.length;
  const done = tasks.filter(Boolean).length;
  // Before both agree, tasks of another device would count as done just now.
  const isInStep = !!fetched && CHECKLIST_ITEM_KEYS.every(key => fetched[key] === checklist[key]);

  useEffect(() => {
    if (!isInStep || !isActive) return;
    const before = lastDone.current;
    lastDone.current = done;
    if (before === undefined) return;
    if (before === 0 && done > 0) dispatch(logEvent(AnalyticsEventName.CHECKLIST_STARTED));
    if (before < total && done === total) {
      dispatch(logEvent(AnalyticsEventName.CHECKLIST_COMPLETED));
    }
  }, [done, total, isInStep, isActive, dispatch]);
}

/** Analytics knows how far the learner is. */
export function useTrackOnboardingChecklistUserProperties(): void {
  const checklist = useAppSelector(selectOnboardingChecklist);
  const isActive = useIsOnboardingChecklistActive();
  const lastProperties = useRef('');

  useEffect(() => {
    if (!isActive) return;
    const properties = {
      checklist_3_day_streak: checklist.streak3Days,
      checklist_8_words_learned: checklist.learn8Words,
      checklist_flashcards_session_completed: checklist.flashcards,
      checklist_item_completion_count: Object.values(checklist).filter(Boolean).length,
      checklist_unit_exam_completed: checklist.unitExam,
      checklist_word_saved_to_favorites: checklist.saveFavorite,
      first_lesson_completed: checklist.firstLesson,
    };
    const written = JSON.stringify(properties);
    if (written === lastProperties.current) return;
    lastProperties.current = written;
    updateUserProperties(properties);
  }, [checklist, isActive]);
}
