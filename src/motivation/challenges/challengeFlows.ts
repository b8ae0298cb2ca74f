import {useEffect} from 'react';
import {selectLearnALanguageChallengeConfig} from '@/config/remote/challengeConfig';
import {useTodayDateKey} from '@/lib/useTodayDateKey';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {markInviteShown, markRewardRevealShown} from '@/store/slices/challenge';
import {logChallengeScreenView} from './challengeAnalytics';
import {
  selectCanAcceptChallenge,
  selectChallengeInviteShown,
  selectShouldShowRewardReveal,
} from './challengeSelectors';
import {useAcceptChallenge} from './useAcceptChallenge';

/** What a challenge has to say to a learner who leaves a result. */
export function useChallengePostLessonGate(isEnabled: boolean) {
  const today = useTodayDateKey();
  const canJoin = useAppSelector(state => selectCanAcceptChallenge(state, today));
  const wasInvited = useAppSelector(selectChallengeInviteShown);
  const hasWonPrize = useAppSelector(selectShouldShowRewardReveal);
  return {
    isInviteDue: isEnabled && canJoin && !wasInvited,
    isPrizeDue: isEnabled && hasWonPrize,
  };
}

type ChallengeFlow = {isShown: boolean; onDone: () => void};

/** Invites the learner to the challenge that is on: once, whatever they answer. */
export function useChallengeInviteFlow({isShown, onDone}: ChallengeFlow) {
  const dispatch = useAppDispatch();
  const accept = useAcceptChallenge('post_lesson');
  const {id: challengeId} = useAppSelector(selectLearnALanguageChallengeConfig);
  useEffect(() => {
    if (!isShown) return;
    dispatch(markInviteShown({challengeId}));
    dispatch(logChallengeScreenView(challengeId));
  }, [isShown, challengeId, dispatch]);
  return {
    onChallengeInviteAccept() {
      accept();
      onDone();
    },
    onChallengeInviteDismiss: onDone,
  };
}

/** Once the learner has seen their prize, it is not shown again. */
export function useChallengeRewardFlow(onDone?: () => void) {
  const dispatch = useAppDispatch();
  return {
    onChallengeRewardContinue() {
      dispatch(markRewardRevealShown());
      onDone?.();
    },
  };
}
