import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useEffect, useRef, useState} from 'react';
import type {LessonId} from '@/curriculum/lessonPosition';
import {useAppDispatch} from '@/store/hooks';
import {type CurriculumLevel, curriculumActions} from '@/store/slices/curriculum';
import {resumeOnFocus, startLevelResume, watchProgress} from './levelResume';

/** Stores the recommended level as the learner's own when the path has to move on to it. */
export function useLevelResumeSync({
  curriculumLevels,
  isHydrating: isBusy,
  isGlobalRecommendation,
  languageKey,
  recommendedLessonId,
  recommendedLevelIndex,
  storedLevelIndex,
}: {
  curriculumLevels: readonly CurriculumLevel[];
  isHydrating: boolean;
  isGlobalRecommendation: boolean;
  languageKey: string;
  recommendedLessonId: LessonId | null;
  recommendedLevelIndex: number;
  storedLevelIndex: number;
}): {justFinishedLevelIndex: number | null} {
  const dispatch = useAppDispatch();
  const resume = useRef(startLevelResume({recommendedLessonId, recommendedLevelIndex}));
  const resumedKey = useRef(languageKey);
  const [justFinishedLevelIndex, setJustFinishedLevelIndex] = useState<number | null>(null);

  const unit = recommendedLessonId?.unit;
  const lesson = recommendedLessonId?.lesson;
  useEffect(() => {
    const progress = {
      isBusy,
      recommendedLevelIndex,
      recommendedLessonId: unit && lesson ? {unit, lesson} : null,
      storedLevelIndex,
    };
    if (resumedKey.current === languageKey) {
      resume.current = watchProgress(resume.current, progress);
    } else {
      resumedKey.current = languageKey;
      resume.current = startLevelResume(progress);
    }
    setJustFinishedLevelIndex(resume.current.justFinishedLevelIndex);
  }, [isBusy, languageKey, recommendedLevelIndex, unit, lesson, storedLevelIndex]);

  const recommendedLevelId = curriculumLevels[recommendedLevelIndex]?.id;
  useFocusEffect(
    useCallback(() => {
      if (isBusy || !isGlobalRecommendation || !recommendedLevelId) return;
      const next = resumeOnFocus(resume.current, {recommendedLevelIndex, storedLevelIndex});
      resume.current = next.resume;
      if (next.isSwitching) {
        dispatch(curriculumActions.setSelectedLevelId({languageKey, levelId: recommendedLevelId}));
      }
    }, [
      dispatch,
      isBusy,
      isGlobalRecommendation,
      languageKey,
      recommendedLevelId,
      recommendedLevelIndex,
      storedLevelIndex,
    ]),
  );
  return {justFinishedLevelIndex};
}
