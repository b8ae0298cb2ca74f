import {useQuery} from '@tanstack/react-query';
import {useEffect} from 'react';
import {useIsSdkReady} from '@/backend/sdk/useIsSdkReady';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {lessonRecipesActions} from '@/store/slices/lessonRecipes';
import {selectIsLessonRecipesEnabled} from './assignment';
import {fetchLessonRecipes} from './fetchLessonRecipes';

/** Fetches the recipes once while the learner is on the course path; lessons read the stored ones. */
export function useLessonRecipesQuery(): void {
  const dispatch = useAppDispatch();
  const isReady = useIsSdkReady();
  const isEnabled = useAppSelector(selectIsLessonRecipesEnabled);
  const {data} = useQuery({
    queryKey: ['learn', 'lessonRecipes'],
    queryFn: fetchLessonRecipes,
    enabled: isEnabled && isReady,
    retry: false,
    staleTime: Number.POSITIVE_INFINITY,
  });
  useEffect(() => {
    if (data) dispatch(lessonRecipesActions.setRecipes(data));
  }, [data, dispatch]);
}
