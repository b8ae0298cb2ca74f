import {useEffect, useEffectEvent, useState} from 'react';
import {getAchievementsByPrioritization} from '@/motivation/achievements/achievementRules';
import {randomId} from '@/platform/device/randomId';
import {collectLessonSignals} from '@/progress/lessonSignals';
import {useAppDispatch} from '@/store/hooks';
import type {RecordedResult} from './recordResult';
import {keepResult, recordOnce} from './unrecordedResult';

type ProgressSyncInput = Omit<RecordedResult, 'attemptId' | 'signals' | 'finishedAtUtc'> & {
  attemptId?: string;
  onWordsCleared: () => void;
};

/** Records what the result shows, once it has come in. Until then the device keeps it. */
export function useResultProgressSync({attemptId, onWordsCleared, ...earned}: ProgressSyncInput) {
  const dispatch = useAppDispatch();
  const [isRecorded, setIsRecorded] = useState(false);
  /** The badge to celebrate. */
  const [newAchievement, setNewAchievement] = useState<string>();
  const [ownAttemptId] = useState(randomId);
  // The day is that of the lesson's end, also when its review stays open over midnight.
  const [finishedAtUtc] = useState(Date.now);

  const getResult = (): RecordedResult => ({
    ...earned,
    attemptId: attemptId ?? ownAttemptId,
    signals: collectLessonSignals(),
    finishedAtUtc,
  });
  const keep = useEffectEvent(() => dispatch(keepResult(getResult())));
  // biome-ignore lint/correctness/useExhaustiveDependencies: a burst may end during the review
  useEffect(() => {
    keep();
  }, [earned.bananaPoints]);

  return {
    isRecorded,
    newAchievement,
    async onEntranceComplete() {
      try {
        const badges = await dispatch(recordOnce(getResult(), onWordsCleared));
        setNewAchievement(getAchievementsByPrioritization(badges));
      } catch {
        // It has been reported, and the learner has to get on in any case.
      }
      setIsRecorded(true);
    },
  };
}
