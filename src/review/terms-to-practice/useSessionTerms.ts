import {CommonActions, type NavigationState, useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {useFeatureFlag} from '@/config/flags/useFeatureFlag';
import {isVocabularyLesson} from '@/curriculum/lessonVocabulary';
import type {GameAnswer} from '@/exercise/contract';
import {padUnitId} from '@/lib/unitIds';
import {ReviewTabBarScreen} from '@/navigation/routeNames';
import {useAppSelector} from '@/store/hooks';
import {useText} from '@/ui/texts/useLabels';
import {groupTermsToPracticeOutcome, type TermsToPracticeOutcome} from './practiceOutcome';
import {isPractisable, selectWeakVocabToAsk} from './weakVocab';

type Session = {unit?: string; correctAnswers: GameAnswer[]; incorrectAnswers: GameAnswer[]};

const wordIdsOf = (answers: readonly GameAnswer[] = []) => answers.map(({word}) => word.wordId);

/** Judged once: clearing the words fetches the list anew, and the result must not change for that. */
function useOutcome(
  {unit, correctAnswers, incorrectAnswers}: Session,
  isJudged: boolean,
): TermsToPracticeOutcome | null {
  const weakItems = useAppSelector(state => selectWeakVocabToAsk(state, unit));
  return useState(() =>
    isJudged
      ? groupTermsToPracticeOutcome(
          correctAnswers,
          incorrectAnswers,
          new Set(weakItems.map(({wordId}) => wordId)),
        )
      : null,
  )[0];
}

export function useTermsToPracticeOutcome({
  isTermsToPractice,
  ...session
}: Session & {isTermsToPractice: boolean}) {
  const outcome = useOutcome(session, isTermsToPractice);
  return {
    outcome,
    clearedWordIds: wordIdsOf(outcome?.cleared),
    remainingWeakCount: outcome && outcome.weakTotal - outcome.cleared.length,
  };
}

/**
 * Once its last weak words are cleared, a unit has no page to return to. The backend may take its time to
 * clear them; a learner who has gone on to another page by then stays there.
 */
export function useFinishTermsToPractice(outcome: TermsToPracticeOutcome | null, unit?: string) {
  const navigation = useNavigation();
  const text = useText();
  return () => {
    if (!outcome || outcome.cleared.length < outcome.weakTotal) return;
    const parent = navigation.getParent();
    const state = parent?.getState();
    const review = state?.routes.find(({name}) => name === ReviewTabBarScreen.REVIEW_ROOT);
    const page = review?.state?.routes.at(-1);
    if (!state || page?.name !== ReviewTabBarScreen.TERMS_TO_PRACTICE_UNIT) return;
    const {unitId = ''} = (page.params ?? {}) as {unitId?: string};
    if (padUnitId(unitId) !== unit) return;
    parent?.dispatch(CommonActions.reset(openTermsList(state, text('txt_terms_to_practice'))));
  };
}

/** All other screens stay as they are, the result in front too. */
function openTermsList(state: NavigationState, title: string): NavigationState {
  const params = {
    screen: ReviewTabBarScreen.TERMS_TO_PRACTICE_LIST,
    params: {title, type: 'terms_to_practice'},
  };
  return {
    ...state,
    routes: state.routes.map(route =>
      route.name === ReviewTabBarScreen.REVIEW_ROOT
        ? {key: `${route.key}-terms`, name: route.name, params}
        : route,
    ),
  } as NavigationState;
}

/** The weak words of its unit that an exam answered cleanly. */
export function useUnitExamTermsCleared({isEnabled, ...session}: Session & {isEnabled: boolean}) {
  const outcome = useOutcome(session, isEnabled);
  return {
    clearedWordIds: wordIdsOf(outcome?.cleared),
    weakBeforeCount: outcome?.weakTotal ?? 0,
  };
}

type LessonTerms = {
  missedWordIds: readonly string[];
  /** Null while they were not known. */
  preLessonTermWordIds: readonly string[] | null;
  lesson?: string;
  mode: string;
  isReviewTabGame: boolean;
  isUnitExam?: boolean;
};

/** How many words a lesson added to the words to practise; null where that has no meaning. */
export function useLessonTermsToPracticeCount({
  missedWordIds,
  preLessonTermWordIds,
  isUnitExam = false,
  ...ended
}: LessonTerms): number | null {
  const isEnabled = useFeatureFlag('termsToPracticeEnabled') === true;
  if (!isEnabled || !(isUnitExam || isVocabularyLesson(ended))) return null;
  const missed = new Set(missedWordIds.filter(id => id && isPractisable(id)));
  for (const known of preLessonTermWordIds ?? []) missed.delete(known);
  return missed.size;
}
