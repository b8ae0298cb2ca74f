import type {ReactElement} from 'react';

type Render = () => ReactElement;
export type AfterLoginModalQueueInput = {
  willShowFiveStarReviews: boolean;
  isDeepLinkTurnDue: boolean;
  willShowWelcomeModal: boolean;
  isReopenApp: boolean;
  isAndroidAlarmsAndReminderModalVisible: boolean;
  isDeepLinkClicked: boolean;
  isStreakModalShown: boolean;
  isStreakShareShown: boolean;
  isStreakSaverShown: boolean;
  willShowChallengeReward: boolean;
  renderFiveStarReviews: Render;
  renderDeepLinkTurn: Render;
  renderWelcomeModal: Render;
  renderAlarmsReminderModal: Render;
  renderStreakModal: Render;
  renderStreakShareModal: Render;
  renderStreakSaverModal: Render;
  renderChallengeReward: Render;
};

/** What wants the learner's attention at home, the most important first. */
export function buildAfterLoginModalQueue(
  due: AfterLoginModalQueueInput,
): (ReactElement | false)[] {
  return [
    due.willShowFiveStarReviews && due.renderFiveStarReviews(),
    due.isDeepLinkTurnDue && due.renderDeepLinkTurn(),
    due.willShowWelcomeModal && due.renderWelcomeModal(),
    due.isReopenApp &&
      due.isAndroidAlarmsAndReminderModalVisible &&
      due.renderAlarmsReminderModal(),
    due.isDeepLinkClicked && due.isStreakModalShown && due.renderStreakModal(),
    due.isDeepLinkClicked && due.isStreakShareShown && due.renderStreakShareModal(),
    due.isDeepLinkClicked && due.isStreakSaverShown && due.renderStreakSaverModal(),
    due.willShowChallengeReward && due.renderChallengeReward(),
  ];
}

export const resolveFirstModal = (queue: readonly (ReactElement | false)[]): ReactElement | null =>
  queue.find(entry => entry !== false) || null;
