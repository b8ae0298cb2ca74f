import {createSelector} from '@reduxjs/toolkit';
import {evaluationContext} from '@/config/remote/evaluationContext';
import {type EvaluationContext, resolveRawValue} from '@/config/remote/ruleSet';
import {selectOnboardingDatedPlanEnabled} from '@/config/remote/selectors';
import {isPlainRecord} from '@/lib/isPlainRecord';
import {isIOS} from '@/platform/platformConstant';
import type {RootState} from '@/store/rootReducer';
import {DATED_PLAN_2636_INITIAL_STATE, type DatedPlan2636State} from '@/store/slices/datedPlan2636';
import {addCalendarDays, parseIsoDay} from './isoDay';

/** The variant's learning plan names the day by which the learner reaches the goal. */
type DatedPlanArm = 'variant' | 'control';

/** The only languages, of the device and of the texts, in which the variant is worded. */
export const DATED_PLAN_LANGUAGES: readonly string[] = ['en', 'de'];

/** The arm that the remote rule set gives; null outside the experiment. */
export function resolveDatedPlanSwitch(
  remoteValue: unknown,
  context: EvaluationContext,
): DatedPlanArm | null {
  const value = resolveRawValue(remoteValue, context);
  if (!isPlainRecord(value) || typeof value.enabled !== 'boolean') return null;
  return value.enabled ? 'variant' : 'control';
}

export function isDatedPlanVariantLive(plan: {
  isIOS: boolean;
  saved: DatedPlan2636State;
  switchArm: DatedPlanArm | null;
}): boolean {
  return (
    plan.isIOS &&
    plan.saved.arm === 'variant' &&
    plan.switchArm === 'variant' &&
    parseIsoDay(plan.saved.firstRevealDay) !== null
  );
}

/** What showing a screen means for the experiment: nothing, no exposure, or the arm to record. */
export function datedPlanExposureFor(exposure: {
  isIOS: boolean;
  isMainApp: boolean;
  switchArm: DatedPlanArm | null;
  saved: DatedPlan2636State;
  screen: string;
  deviceLanguage: string;
  labelLanguage: string;
}): 'skip' | 'not_exposed' | DatedPlanArm {
  const {switchArm, saved, screen, deviceLanguage, labelLanguage} = exposure;
  if (!exposure.isIOS || !exposure.isMainApp || !switchArm || saved.arm) return 'skip';
  const isExposed =
    screen === 'personalized_plan' &&
    DATED_PLAN_LANGUAGES.includes(deviceLanguage) &&
    DATED_PLAN_LANGUAGES.includes(labelLanguage);
  return isExposed ? switchArm : 'not_exposed';
}

/** The day of the goal, counted from the first time the plan was shown, or from today if later. */
export function goalDateFor(
  firstRevealDay: string | null | undefined,
  weeks: number | null | undefined,
  now = new Date(),
): Date | null {
  const revealDay = parseIsoDay(firstRevealDay);
  if (!revealDay || typeof weeks !== 'number' || !Number.isFinite(weeks)) return null;
  const today = addCalendarDays(now, 0);
  const start = new Date(Math.max(today.getTime(), revealDay.getTime()));
  return addCalendarDays(start, Math.round(weeks) * 7);
}

export const selectDatedPlan2636 = (state: RootState) =>
  state.datedPlan2636 ?? DATED_PLAN_2636_INITIAL_STATE;

export const selectDatedPlanFirstRevealDay = (state: RootState) =>
  selectDatedPlan2636(state).firstRevealDay;

/** The arm as a user property; nothing while none is stored. */
export function selectDatedPlanLabelDefault(state: RootState): Record<string, string> {
  const {arm} = selectDatedPlan2636(state);
  return arm ? {'2636_ios_dated_plan_variant': arm} : {};
}

export const selectDatedPlanSwitch = createSelector(selectOnboardingDatedPlanEnabled, remoteValue =>
  resolveDatedPlanSwitch(remoteValue, evaluationContext()),
);

export const selectIsDatedPlanVariantLive = (state: RootState) =>
  isDatedPlanVariantLive({
    isIOS,
    saved: selectDatedPlan2636(state),
    switchArm: selectDatedPlanSwitch(state),
  });
