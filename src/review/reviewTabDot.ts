import type {RootState} from '@/store/rootReducer';
import {selectHasTermsToPractice} from './terms-to-practice/weakVocab';

/** What the dot on the Review tab stands for. */
export function getReviewTabDotState(due: {
  isShowReviewExamsBadge: boolean;
  haveLearntMultiExams: boolean;
  isTermsToPracticeEnabled: boolean;
  hasUnseenTermsToPractice: boolean;
}) {
  const isShowReviewExamDot = due.isShowReviewExamsBadge && due.haveLearntMultiExams;
  const isShowTermsToPracticeDot = due.isTermsToPracticeEnabled && due.hasUnseenTermsToPractice;
  return {
    isShowReviewExamDot,
    isShowTermsToPracticeDot,
    isShowBadge: isShowReviewExamDot || isShowTermsToPracticeDot,
  };
}

export const selectHasUnseenTermsToPractice = (state: RootState): boolean =>
  selectHasTermsToPractice(state) && !state.termsToPractice.isDotDismissed;
