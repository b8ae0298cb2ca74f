import type {useText} from '@/ui/texts/useLabels';
import type {getDataBasedOnMode} from '../modes/dataBasedOnMode';
import type {ResultModeFlags} from '../modes/resultModeFlags';
import {shareMessageOnActivity} from '../shareMessageOnActivity';
import type {ResultSceneProps} from './ResultScene';
import type {StatsVariant} from './resultStatRows';

type Composed = Omit<
  ResultSceneProps,
  | keyof ReturnType<typeof getDataBasedOnMode>
  | 'buttonTitle'
  | 'secondaryButtonTitle'
  | 'onShare'
  | 'statsVariant'
  | 'isShowPoint'
  | 'isNonRewardContentCompleted'
  | 'isReviewTabGame'
  | 'isTermsToPractice'
> & {
  text: ReturnType<typeof useText>;
  copy: ReturnType<typeof getDataBasedOnMode>;
  flags: ResultModeFlags;
  hasExamReview: boolean;
};

/** What the scene says, from what the activity was and what it earned. */
export function buildSceneProps({
  text,
  copy,
  flags,
  hasExamReview,
  ...earned
}: Composed): ResultSceneProps {
  const {isTermsToPractice, isFlashCardFlip, isReviewExam, isReviewTabGame, isModeExamFail} = flags;
  const reviewTitle =
    (isTermsToPractice && 'txt_practice_exercise') ||
    (isFlashCardFlip && 'txt_flashcard_flip_results') ||
    (isReviewExam && 'txt_review_exam_results');
  return {
    ...copy,
    ...earned,
    title: reviewTitle ? text(reviewTitle) : copy.title,
    subtitle: isReviewTabGame ? text('complete_txt_earned') : copy.subtitle,
    buttonTitle: text(isModeExamFail ? 'speaking_btn_try_again' : 'btn_continue'),
    secondaryButtonTitle: text(isReviewTabGame ? 'btn_restart' : 'createAccount_txt_later'),
    statsVariant: getStatsVariant(flags, hasExamReview),
    isShowPoint: flags.isShowPoint,
    isNonRewardContentCompleted: flags.isNonRewardContentCompleted,
    isReviewTabGame,
    isTermsToPractice,
    onShare: () => void shareMessageOnActivity(text('message_on_share'), text('txt_share_copied')),
  };
}

function getStatsVariant(
  {isTermsToPractice, isModeExamFail}: ResultModeFlags,
  hasExamReview: boolean,
): StatsVariant {
  if (isTermsToPractice) return 'terms-to-practice';
  if (!hasExamReview) return 'lesson';
  return isModeExamFail ? 'exam-fail' : 'exam-pass';
}
