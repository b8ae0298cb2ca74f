import {createSelector} from '@reduxjs/toolkit';
import {evaluationContext} from '@/config/remote/evaluationContext';
import {evaluateRuleSet} from '@/config/remote/ruleSet';
import {selectRemoteConfig} from '@/config/remote/selectors';

const DEFAULT_TIMEOUT_MS = 8000;

/** How long the content site may take to answer. */
export const selectWordpressRequestTimeoutMs = createSelector(
  [selectRemoteConfig],
  ({wordpressRequestTimeout}): number => {
    const value = evaluateRuleSet(wordpressRequestTimeout, evaluationContext(), null) as {
      timeoutMs?: unknown;
    } | null;
    const timeoutMs = value?.timeoutMs;
    return typeof timeoutMs === 'number' && Number.isFinite(timeoutMs) && timeoutMs > 0
      ? timeoutMs
      : DEFAULT_TIMEOUT_MS;
  },
);
