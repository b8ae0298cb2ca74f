import {useEffect, useState} from 'react';
import {selectShapedContentProgress} from '@/content/selectors/unitContent';
import {toCurriculumUnitId} from '@/lib/unitIds';
import {updateAchievement} from '@/progress/achievements';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectAchievements} from '@/store/slices/achievements';
import {selectCurrentUserID} from '@/store/slices/auth';
import {profileSelectors} from '@/store/slices/profile';
import {useCurrentStreak} from '../streak/streakReaders';
import {findNewAchievements, getAchievementsByPrioritization} from './achievementRules';

type ResultAchievementsInput = {
  unit?: string;
  /** Of this activity alone. */
  bananaPoints: number;
  /** The activity counts from then on. */
  isRecorded: boolean;
  isReviewExam: boolean;
};

/** Gives the learner the badges that an activity has earned, and tells which one to celebrate. */
export function useResultAchievements({
  unit,
  bananaPoints,
  isRecorded,
  isReviewExam,
}: ResultAchievementsInput): string | undefined {
  const dispatch = useAppDispatch();
  const streak = useCurrentStreak();
  const uid = useAppSelector(selectCurrentUserID);
  const achievements = useAppSelector(selectAchievements);
  const [unitProgress, fullCrowns] = useAppSelector(selectShapedContentProgress);
  // Once the activity is recorded, the stored total has its points.
  const [bananasBefore] = useState(useAppSelector(profileSelectors.selectBananas));
  const [celebrated, setCelebrated] = useState<string>();

  const facts = {
    bananas: bananasBefore + bananaPoints,
    streak,
    unitCrowns: unit ? unitProgress[toCurriculumUnitId(unit)] : undefined,
    fullCrowns,
  };
  const isDue = isRecorded && !isReviewExam && !celebrated;
  const found = isDue ? findNewAchievements(facts, achievements, uid) : [];
  const names = found.join();
  useEffect(() => {
    if (!names) return;
    const earned = names.split(',');
    setCelebrated(getAchievementsByPrioritization(earned));
    dispatch(updateAchievement(earned, true));
  }, [names, dispatch]);
  return celebrated;
}
