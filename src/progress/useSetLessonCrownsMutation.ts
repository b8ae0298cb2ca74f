import {useMutation} from '@tanstack/react-query';
import {BugTracker} from '@/backend/errors/bugTracker';
import {sdk} from '@/backend/sdk/lifecycle';
import {useAppSelector, useAppStore} from '@/store/hooks';
import {selectTargetLanguage} from '@/store/slices/auth';
import {crownCount} from '@/store/slices/crownCount';
import {getIsAppInChina} from '@/store/slices/localSettings';
import {profileProgressActions, profileProgressSelectors} from '@/store/slices/profileProgress';

type LessonCrowns = {unit: number; lesson: number; crowns: number};

/**
 * Gives the crowns of an activity beside the lessons. The path shows them at once, and takes them
 * back if the backend refuses them.
 */
export function useSetLessonCrownsMutation() {
  const {dispatch, getState} = useAppStore();
  const targetLanguage = useAppSelector(selectTargetLanguage);
  const show = (crowns: LessonCrowns) => dispatch(profileProgressActions.setLessonCrowns(crowns));
  return useMutation({
    // The client has a queue of its own for the time without a network.
    networkMode: 'always',
    onMutate(given: LessonCrowns) {
      const {unit, lesson} = given;
      const known = profileProgressSelectors.selectUnitCrowns(getState())[unit]?.[lesson];
      show(given);
      return {unit, lesson, crowns: crownCount(known)};
    },
    async mutationFn({unit, lesson, crowns}) {
      // In China the device alone keeps the progress.
      if (getIsAppInChina(getState())) return;
      if (!sdk) throw new Error('No client to send crowns with');
      await sdk.progress.updateUserLessonCrowns(targetLanguage, unit, lesson, crowns, false);
    },
    onError(error, _given, before) {
      BugTracker.notify(error);
      if (before) show(before);
    },
  });
}
