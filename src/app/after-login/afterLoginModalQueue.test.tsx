import {
  type AfterLoginModalQueueInput,
  buildAfterLoginModalQueue,
  resolveFirstModal,
} from './afterLoginModalQueue';

const ALL_DUE: AfterLoginModalQueueInput = {
  willShowFiveStarReviews: true,
  isDeepLinkTurnDue: true,
  willShowWelcomeModal: true,
  isReopenApp: true,
  isAndroidAlarmsAndReminderModalVisible: true,
  isDeepLinkClicked: true,
  isStreakModalShown: true,
  isStreakShareShown: true,
  isStreakSaverShown: true,
  willShowChallengeReward: true,
  renderFiveStarReviews: () => <i id="reviews" />,
  renderDeepLinkTurn: () => <i id="link" />,
  renderWelcomeModal: () => <i id="welcome" />,
  renderAlarmsReminderModal: () => <i id="alarms" />,
  renderStreakModal: () => <i id="streak" />,
  renderStreakShareModal: () => <i id="share" />,
  renderStreakSaverModal: () => <i id="saver" />,
  renderChallengeReward: () => <i id="reward" />,
};

const first = (input: AfterLoginModalQueueInput) =>
  (resolveFirstModal(buildAfterLoginModalQueue(input))?.props as {id: string} | undefined)?.id;

test('modals come one after the other, each when the one before is done', () => {
  const due = {...ALL_DUE};
  const seen: unknown[] = [];
  for (const done of [
    'willShowFiveStarReviews',
    'isDeepLinkTurnDue',
    'willShowWelcomeModal',
    'isAndroidAlarmsAndReminderModalVisible',
    'isStreakModalShown',
    'isStreakShareShown',
    'isStreakSaverShown',
    'willShowChallengeReward',
  ] as const) {
    seen.push(first(due));
    due[done] = false;
  }
  expect(seen).toEqual([
    'reviews',
    'link',
    'welcome',
    'alarms',
    'streak',
    'share',
    'saver',
    'reward',
  ]);
  expect(first(due)).toBeUndefined();
});

test('streaks need a link, the prompt for alarms a second visit', () => {
  const later = {
    ...ALL_DUE,
    willShowFiveStarReviews: false,
    isDeepLinkTurnDue: false,
    willShowWelcomeModal: false,
  };
  expect(first({...later, isReopenApp: false})).toBe('streak');
  expect(first({...later, isReopenApp: false, isDeepLinkClicked: false})).toBe('reward');
});
