import {useState} from 'react';
import {AchievementsModal} from '@/motivation/achievements/AchievementsModal';
import {ChallengeInviteScreen} from '@/motivation/challenges/ChallengeInviteScreen';
import {ChallengeRewardScreen} from '@/motivation/challenges/ChallengeRewardScreen';
import {
  useChallengeInviteFlow,
  useChallengeRewardFlow,
} from '@/motivation/challenges/challengeFlows';
import {StreakMilestoneRewardScreen} from '@/motivation/rewards/StreakMilestoneRewardScreen';
import {StreakMilestonesProgressScreen} from '@/motivation/streak/after-lesson/StreakMilestonesProgressScreen';
import {StreakSaverEarned} from '@/motivation/streak/after-lesson/StreakSaverEarned';
import type {useResultStreakFlow} from '@/motivation/streak/after-lesson/useResultStreakFlow';
import {PushAskPrompt} from '@/notifications/ask/PushAskPrompt';
import type {PushPromptKind} from '@/notifications/permission/pushAskMarks';
import {ResultRating} from './ResultRating';
import type {useWayOut} from './useWayOut';

export type ResultScreenModalsProps = {
  wayOut: ReturnType<typeof useWayOut>;
  streak: ReturnType<typeof useResultStreakFlow>;
  hasEarnedSaver: boolean;
  pushAskKind: PushPromptKind;
  newAchievement?: string;
  unit?: string;
  lesson?: string;
};

/** The screens of the places on the way out that come over a result. */
export function ResultScreenModals({
  wayOut: {place, shown, goOn},
  streak,
  hasEarnedSaver,
  pushAskKind,
  newAchievement,
  unit,
  lesson,
}: ResultScreenModalsProps) {
  const {onChallengeInviteAccept, onChallengeInviteDismiss} = useChallengeInviteFlow({
    isShown: place === 'invite',
    onDone: goOn,
  });
  const {onChallengeRewardContinue} = useChallengeRewardFlow(goOn);
  const [isShowAchievementsModal, setIsShowAchievementsModal] = useState(true);
  return (
    <>
      {newAchievement && isShowAchievementsModal ? (
        <AchievementsModal
          newAchievement={newAchievement}
          setIsShowAchievementsModal={setIsShowAchievementsModal}
        />
      ) : null}
      {streak.isStreakIncreased ? (
        <StreakMilestonesProgressScreen isOpen={place === 'streak'} onContinue={goOn} />
      ) : null}
      {place === 'reward' && streak.milestoneHit ? (
        <StreakMilestoneRewardScreen
          key={streak.milestoneHit.day}
          milestoneHit={streak.milestoneHit}
          onContinue={goOn}
        />
      ) : null}
      {hasEarnedSaver ? (
        <StreakSaverEarned
          isOpen={place === 'saver'}
          currentStreak={streak.currentStreak}
          onMainButtonPress={goOn}
        />
      ) : null}
      <ChallengeInviteScreen
        isOpen={place === 'invite'}
        onAccept={onChallengeInviteAccept}
        onDismiss={onChallengeInviteDismiss}
      />
      <ChallengeRewardScreen isOpen={place === 'prize'} onContinue={onChallengeRewardContinue} />
      {shown === 'rating' ? <ResultRating unit={unit} lesson={lesson} onDone={goOn} /> : null}
      {shown === 'pushAsk' ? (
        <PushAskPrompt
          isOpen={place === 'pushAsk'}
          kind={pushAskKind}
          streakDay={streak.currentStreak}
          onDone={goOn}
        />
      ) : null}
    </>
  );
}
