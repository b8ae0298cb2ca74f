import {useLayoutEffect} from 'react';
import {
  datedPlanExposureFor,
  goalDateFor,
  selectDatedPlan2636,
  selectDatedPlanFirstRevealDay,
  selectDatedPlanSwitch,
  selectIsDatedPlanVariantLive,
} from '@/config/experiments/datedPlan';
import {toIsoDay} from '@/config/experiments/isoDay';
import {fillPositionalLabel} from '@/lib/fillPositionalLabel';
import {preferredLocales} from '@/platform/device/locale';
import {isIOS} from '@/platform/platformConstant';
import {isAppUniversal} from '@/store/edition';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {AppThunk} from '@/store/rootReducer';
import {selectNativeLanguageCode} from '@/store/slices/auth';
import {datedPlanRevealRecorded} from '@/store/slices/datedPlan2636';
import {getLabel} from '@/ui/texts/getLabel';
import type {Labels} from '@/ui/texts/labels';
import {formatPlanDate} from './personalizedPlan';

/** On iPhones some learners' plans name the day of the goal. Who sees one for the first time is noted. */
export const recordDatedPlanReveal =
  (screen: 'learning_plan' | 'personalized_plan'): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const arm = datedPlanExposureFor({
      isIOS,
      isMainApp: isAppUniversal(),
      switchArm: selectDatedPlanSwitch(state),
      saved: selectDatedPlan2636(state),
      screen,
      deviceLanguage: preferredLocales()[0]?.languageCode ?? '',
      labelLanguage: selectNativeLanguageCode(state),
    });
    if (arm === 'skip' || arm === 'not_exposed') return;
    dispatch(datedPlanRevealRecorded({arm, firstRevealDay: toIsoDay(new Date())}));
  };

/** What the learner can do by which day, and the day alone; both empty when the plan has no date. */
export function useDatedPlanGoal(bullets: readonly string[], labels: Labels, weeks: number) {
  const dispatch = useAppDispatch();
  const native = useAppSelector(selectNativeLanguageCode);
  const isLive = useAppSelector(selectIsDatedPlanVariantLive);
  const firstRevealDay = useAppSelector(selectDatedPlanFirstRevealDay);
  // Before the screen is seen, for it must not change under the learner's eyes.
  useLayoutEffect(() => {
    dispatch(recordDatedPlanReveal('personalized_plan'));
  }, [dispatch]);

  const [goal] = bullets;
  const date = isLive ? goalDateFor(firstRevealDay, weeks) : null;
  if (!date || !goal) return {line: '', tag: ''};
  const country = preferredLocales()[0]?.countryCode ?? '';
  return {
    line: fillPositionalLabel(
      getLabel(labels, 'txt_personalized_plan_goal_by'),
      goal,
      formatPlanDate(date, 'full', native, country),
    ),
    tag: formatPlanDate(date, 'short', native, country),
  };
}
