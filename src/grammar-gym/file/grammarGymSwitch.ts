import {createSelector} from '@reduxjs/toolkit';
import {evaluationContext} from '@/config/remote/evaluationContext';
import {evaluateRuleSet, isEnabledValue} from '@/config/remote/ruleSet';
import {selectRemoteConfig} from '@/config/remote/selectors';
import type {RootState} from '@/store/rootReducer';
import {selectNativeLanguageCode} from '@/store/slices/auth';

/** What the remote configuration says to this learner. */
export const selectGymSetting = (key: 'grammarGymEnabled' | 'grammarGymTimer') =>
  createSelector(
    [(state: RootState) => selectRemoteConfig(state)[key], selectNativeLanguageCode],
    (ruleSet, nativeLanguage) => evaluateRuleSet(ruleSet, evaluationContext(nativeLanguage), null),
  );

const selectSwitch = selectGymSetting('grammarGymEnabled');

/** Whether the gym is offered at all. */
export const selectIsGrammarGymEnabled = (state: RootState): boolean =>
  isEnabledValue(selectSwitch(state));
