import type {RootState} from '@/store/rootReducer';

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

export const selectHasUnseenTermsToPractice = ({termsToPractice}: RootState): boolean =>
  !!termsToPractice.items?.length && !termsToPractice.isDotDismissed;
