import {useEffect, useEffectEvent, useState} from 'react';
import {getAchievementsByPrioritization} from '@/motivation/achievements/achievementRules';
import {randomId} from '@/platform/device/randomId';
import {collectLessonSignals, type GameSignals, readLessonSignals} from '@/progress/lessonSignals';
import {useAppDispatch, useAppStore} from '@/store/hooks';
import {uiSelectors} from '@/store/slices/ui';
import type {RecordedResult} from './recordResult';
import {keepResult, recordOnce, selectFirstEnd} from './unrecordedResult';

type ProgressSyncInput = Omit<
  RecordedResult,
  'attemptId' | 'signals' | 'finishedAtUtc' | 'isUniqueCourse'
> & {
  attemptId?: string;
  onWordsCleared: () => void;
};

/** Records what the result shows, once it has come in. Until then the device keeps it. */
export function useResultProgressSync({attemptId, onWordsCleared, ...earned}: ProgressSyncInput) {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const [isRecorded, setIsRecorded] = useState(false);
  /** The badge to celebrate. */
  const [newAchievement, setNewAchievement] = useState<string>();
  const [ownAttemptId] = useState(randomId);
  // The day is that of the lesson's end, also when its review or its mistakes last over midnight.
  const [finishedAtUtc] = useState(() => selectFirstEnd(store.getState(), attemptId) ?? Date.now());
  // A link may open the other course while this is still to be recorded.
  const [isUniqueCourse] = useState(() => uiSelectors.selectIsUniqueCourse(store.getState()));

  const resultWith = (signals?: GameSignals[] | null): RecordedResult => ({
    ...earned,
    // What is kept and what is sent have the same, so that a result counts once.
    attemptId: attemptId ?? ownAttemptId,
    signals,
    finishedAtUtc,
    isUniqueCourse,
  });
  const keep = useEffectEvent(() => dispatch(keepResult(resultWith(readLessonSignals()))));
  // biome-ignore lint/correctness/useExhaustiveDependencies: a burst may end during the review
  useEffect(() => {
    keep();
  }, [earned.bananaPoints]);

  return {
    isRecorded,
    newAchievement,
    async onEntranceComplete() {
      try {
        const result = resultWith(collectLessonSignals()?.results);
        const badges = await dispatch(recordOnce(result, onWordsCleared));
        setNewAchievement(getAchievementsByPrioritization(badges));
      } catch {
        // It has been reported, and the learner has to get on in any case.
      }
      setIsRecorded(true);
    },
  };
}
