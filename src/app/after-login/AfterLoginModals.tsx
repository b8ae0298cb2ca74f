import {memo, type ReactElement} from 'react';
import {selectIsEnableReviewScreen} from '@/config/remote/selectors';
import {ChallengeRewardScreen} from '@/motivation/challenges/ChallengeRewardScreen';
import {useChallengeRewardFlow} from '@/motivation/challenges/challengeFlows';
import {selectShouldShowRewardReveal} from '@/motivation/challenges/challengeSelectors';
import {StreakSaverEarned} from '@/motivation/streak/after-lesson/StreakSaverEarned';
import {Streak} from '@/motivation/streak/page/Streak';
import {StreakShare} from '@/motivation/streak/share/StreakShare';
import {getCorrectVariantAndLabel} from '@/motivation/streak/streakCard';
import {selectIsAlarmPromptDue} from '@/notifications/schedule/exactAlarms';
import {
  useCurrentStreak,
  useHasUserLearnedToday,
  useStreakSaver,
} from '@/progress/streak/streakReaders';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {RootState} from '@/store/rootReducer';
import {selectIsFiveStarReviewsModalShown, selectIsReopenApp} from '@/store/slices/localSettings';
import {uiActions, uiSelectors} from '@/store/slices/ui';
import {useLabels} from '@/ui/texts/useLabels';
import {PendingDeepLinkTurn} from '../deep-links/PendingDeepLinkTurn';
import {AlarmsAndReminderModal} from './AlarmsAndReminderModal';
import {buildAfterLoginModalQueue, resolveFirstModal} from './afterLoginModalQueue';
import {FiveStarsReviewModal} from './FiveStarsReviewModal';
import {useIsWelcomeDue} from './useIsWelcomeDue';
import {Welcome} from './Welcome';

const selectWillShowFiveStarReviews = (state: RootState) =>
  selectIsFiveStarReviewsModalShown(state) && selectIsEnableReviewScreen(state) === true;

const selectIsDeepLinkTurnDue = (state: RootState) =>
  !!uiSelectors.selectPendingDeepLink(state) || uiSelectors.selectIsWelcomeHeldForDeepLink(state);

const selectWillShowChallengeReward = (state: RootState) =>
  selectShouldShowRewardReveal(state) &&
  !uiSelectors.selectIsAITutorActive(state) &&
  !uiSelectors.selectIsResultFlowActive(state);

/** Shows what wants the learner's attention after signing in, one thing at a time. */
export const AfterLoginModals = memo(function AfterLoginModals() {
  const dispatch = useAppDispatch();
  const labels = useLabels();
  const streak = useCurrentStreak();
  const hasLearnedToday = useHasUserLearnedToday();
  const {earnedStreakSaver} = useStreakSaver();
  const isStreakModalShown = useAppSelector(uiSelectors.selectIsStreakModalShown);
  const isStreakShareShown = useAppSelector(uiSelectors.selectIsStreakShareShown);
  const isStreakSaverShown = useAppSelector(uiSelectors.selectIsStreakSaverShown);

  const {onChallengeRewardContinue} = useChallengeRewardFlow();
  const finishDeepLink = () => dispatch(uiActions.setIsDeepLinkClicked(false));

  const queue = buildAfterLoginModalQueue({
    willShowFiveStarReviews: useAppSelector(selectWillShowFiveStarReviews),
    isDeepLinkTurnDue: useAppSelector(selectIsDeepLinkTurnDue),
    willShowWelcomeModal: useIsWelcomeDue(),
    isReopenApp: useAppSelector(selectIsReopenApp),
    isAndroidAlarmsAndReminderModalVisible: useAppSelector(selectIsAlarmPromptDue),
    isDeepLinkClicked: useAppSelector(uiSelectors.selectIsDeepLinkClicked),
    isStreakModalShown,
    isStreakShareShown,
    isStreakSaverShown,
    willShowChallengeReward: useAppSelector(selectWillShowChallengeReward),
    renderFiveStarReviews: () => <FiveStarsReviewModal />,
    renderDeepLinkTurn: () => <PendingDeepLinkTurn />,
    renderWelcomeModal: () => <Welcome />,
    renderAlarmsReminderModal: () => <AlarmsAndReminderModal testID="AlarmsAndReminderModal" />,
    renderStreakModal: () => (
      <Streak
        key={streak}
        visible={isStreakModalShown}
        streak={streak}
        earnedStreakSaver={earnedStreakSaver}
        correctVariantAndLabel={getCorrectVariantAndLabel(streak, hasLearnedToday, labels)}
        onClose={() => {
          dispatch(uiActions.updateShowStreakModal(false));
          finishDeepLink();
        }}
      />
    ),
    renderStreakShareModal: () => (
      <StreakShare
        isOpen={isStreakShareShown}
        onClose={() => {
          dispatch(uiActions.updateShowStreakShareModal(false));
          finishDeepLink();
        }}
      />
    ),
    renderStreakSaverModal: () => (
      <StreakSaverEarned
        isOpen={isStreakSaverShown}
        currentStreak={streak}
        onMainButtonPress={() => {
          dispatch(uiActions.updateShowStreakSaverModal(false));
          finishDeepLink();
        }}
      />
    ),
    renderChallengeReward: () => (
      <ChallengeRewardScreen isOpen onContinue={onChallengeRewardContinue} />
    ),
  });

  return <PublishedAfterLoginModal modal={resolveFirstModal(queue)} />;
});

export const PublishedAfterLoginModal = ({modal}: {modal: ReactElement | null}) => modal;
