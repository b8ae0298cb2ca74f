import {createSelector} from '@reduxjs/toolkit';
import {z} from 'zod';
import {DateKeySchema} from '@/config/remote/challengeConfig';
import {evaluationContext} from '@/config/remote/evaluationContext';
import {type EvaluationContext, evaluateRuleSet} from '@/config/remote/ruleSet';
import {selectRemoteConfig} from '@/config/remote/selectors';
import type {RootState} from '@/store/rootReducer';
import {selectNativeLanguageCode} from '@/store/slices/auth';

/** The days on which the story is offered, the first and the last included. */
export type VantuWrappedWindow = {startDate: string; endDate: string};

const WindowSchema = z
  .object({enabled: z.literal(true), startDate: DateKeySchema, endDate: DateKeySchema})
  .refine(({startDate, endDate}) => startDate <= endDate);

export function resolveVantuWrappedWindow(
  ruleSet: unknown,
  context: EvaluationContext,
): VantuWrappedWindow | undefined {
  const {data} = WindowSchema.safeParse(evaluateRuleSet(ruleSet, context, undefined));
  return data && {startDate: data.startDate, endDate: data.endDate};
}

export const selectVantuWrappedWindow = createSelector(
  [(state: RootState) => selectRemoteConfig(state).vantuWrappedConfig, selectNativeLanguageCode],
  (ruleSet, nativeLanguage) =>
    resolveVantuWrappedWindow(ruleSet, evaluationContext(nativeLanguage)),
);

export const isWithinVantuWrappedWindow = (
  window: VantuWrappedWindow | undefined,
  day: string,
): boolean => !!window && window.startDate <= day && day <= window.endDate;
