import {createSelector} from '@reduxjs/toolkit';
import {updateUserProperties} from '@/config/analytics/logEvent';
import {FeatureFlagService} from '@/config/flags/featureFlagService';
import {evaluationContext} from '@/config/remote/evaluationContext';
import {evaluateRuleSet, isEnabledValue} from '@/config/remote/ruleSet';
import {selectRemoteConfig} from '@/config/remote/selectors';
import {isPlainRecord} from '@/lib/isPlainRecord';
import type {AppThunk, RootState} from '@/store/rootReducer';
import {
  getLocalState,
  updatePushAskBucket,
  updatePushAskVariant,
} from '@/store/slices/localSettings';

/** When an installation is asked for push permission: after a lesson, or in onboarding's survey. */
type PushAskVariant = 'new_after_lesson' | 'old_survey';

export const PUSH_ASK_VARIANT_PROPERTY = '12960_push_ask_variant';

/**
 * Places the installation in an arm. Its bucket is drawn once; the arm follows the percentage, so a
 * change of the remote value moves installations between the arms.
 */
export function resolvePushAskVariant(): AppThunk<PushAskVariant> {
  return (dispatch, getState) => {
    let bucket = getLocalState(getState()).pushAskBucket ?? null;
    if (bucket === null) {
      bucket = Math.floor(Math.random() * 100);
      dispatch(updatePushAskBucket(bucket));
    }
    const pct = FeatureFlagService.getNumber('pushAskAfterLessonPct');
    const variant = bucket < pct ? 'new_after_lesson' : 'old_survey';
    dispatch(updatePushAskVariant(variant));
    updateUserProperties({[PUSH_ASK_VARIANT_PROPERTY]: variant});
    return variant;
  };
}

/** An arm that is not resolved yet counts as the ask after a lesson. */
export function isNewPushAskFlow(variant: string | null | undefined): boolean {
  return variant !== 'old_survey' && FeatureFlagService.getNumber('pushAskAfterLessonPct') > 0;
}

export const selectPushAskVariant = (state: RootState) => getLocalState(state).pushAskVariant;
export const selectPushAskBucket = (state: RootState) => getLocalState(state).pushAskBucket;
export const selectPushAskPickerGroup = (state: RootState) =>
  getLocalState(state).pushAskPickerGroup;
export const selectPushAskDismissCount = (state: RootState) =>
  getLocalState(state).pushAskDismissCount;
export const selectPushAskLastShownDate = (state: RootState) =>
  getLocalState(state).pushAskLastShownDate;
export const selectIsPushAskSettingsVariantShown = (state: RootState) =>
  getLocalState(state).isPushAskSettingsVariantShown;
export const selectIsPushAskOsBlocked = (state: RootState) =>
  getLocalState(state).isPushAskOsBlocked;
export const selectIsPushAskSettingsPending = (state: RootState) =>
  getLocalState(state).isPushAskSettingsPending;
export const selectPushAskPending = (state: RootState) => getLocalState(state).pushAskPending;

const selectValue = (key: 'pushReaskAfterLessonEnabled' | 'pushAskNoPickerPct') =>
  createSelector(
    (state: RootState) => selectRemoteConfig(state)[key],
    ruleSet => evaluateRuleSet(ruleSet, evaluationContext(), null),
  );
const selectReaskValue = selectValue('pushReaskAfterLessonEnabled');
const selectNoPickerValue = selectValue('pushAskNoPickerPct');

export const selectIsPushReaskEnabled = (state: RootState) =>
  isEnabledValue(selectReaskValue(state));

/** The percentage that places learners in the picker groups. */
export function selectPushAskNoPickerPct(state: RootState): number {
  const value = selectNoPickerValue(state);
  const pct = isPlainRecord(value) ? value.pct : undefined;
  return typeof pct === 'number' && Number.isFinite(pct) ? Math.min(100, Math.max(0, pct)) : 0;
}

/** The same, or null while the stored configuration is older than this value. */
export function selectKnownPushAskNoPickerPct(state: RootState): number | null {
  return 'pushAskNoPickerPct' in selectRemoteConfig(state) ? selectPushAskNoPickerPct(state) : null;
}
