import {createSelector} from '@reduxjs/toolkit';
import {evaluationContext} from '@/config/remote/evaluationContext';
import {evaluateRuleSet, isEnabledValue} from '@/config/remote/ruleSet';
import {selectRemoteConfig} from '@/config/remote/selectors';
import {selectNativeLanguageCode} from '@/store/slices/auth';

/** Whether learners of this app see the alphabet at all. */
export const selectIsScriptContentEnabled = createSelector(
  [selectRemoteConfig, selectNativeLanguageCode],
  ({alphabetLearningScriptContentEnabled: ruleSet}, nativeLanguage): boolean =>
    isEnabledValue(evaluateRuleSet(ruleSet, {...evaluationContext(), nativeLanguage}, null)),
);
