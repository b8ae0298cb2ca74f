import {createSelector} from '@reduxjs/toolkit';
import {z} from 'zod';
import {evaluationContext} from '@/config/remote/evaluationContext';
import {type EvaluationContext, evaluateRuleSet} from '@/config/remote/ruleSet';
import {selectRemoteConfig} from '@/config/remote/selectors';
import {fillPlaceholder} from '@/ui/texts/formatLabel';
import type {LabelKey, Labels} from '@/ui/texts/labels';

const AliasSchema = z.object({
  /** Of the interface text that holds the alias. */
  labelKey: z.string().min(1),
  display: z.enum(['shown', 'searchOnly']),
});

/** Other names under which a language is known, by its code. */
export const LanguageAliasesSchema = z.record(z.string(), z.array(AliasSchema));

type Alias = z.infer<typeof AliasSchema>;
type LanguageAliases = z.infer<typeof LanguageAliasesSchema>;

export function resolveLanguageAliases(
  ruleSet: unknown,
  context: EvaluationContext,
  fallback: LanguageAliases,
): LanguageAliases {
  const parsed = LanguageAliasesSchema.safeParse(evaluateRuleSet(ruleSet, context, undefined));
  return parsed.success ? parsed.data : fallback;
}

export const selectLanguageAliases = createSelector(selectRemoteConfig, ({languageAliases}) =>
  resolveLanguageAliases(languageAliases, evaluationContext(), {}),
);

/** An alias without a text in the learner's language does not exist. */
export function resolveAliases(
  aliases: readonly Alias[] | undefined,
  display: Alias['display'],
  labels: Labels,
): string[] {
  return (aliases ?? [])
    .filter(alias => alias.display === display)
    .map(({labelKey}) => labels[labelKey as LabelKey])
    .filter(text => !!text) as string[];
}

export const DEFAULT_LANGUAGE_ALIAS_FORMAT = '%1$s (%2$s)';

/** "Hiligaynon (Ilonggo)". */
export function getLanguageDisplayName(
  name: string,
  aliases: readonly string[],
  format: string | undefined,
): string {
  if (aliases.length === 0) return name;
  const isComplete = format?.includes('%1$s') && format.includes('%2$s');
  const named = fillPlaceholder(
    isComplete ? (format as string) : DEFAULT_LANGUAGE_ALIAS_FORMAT,
    '%1$s',
    name,
  );
  return fillPlaceholder(named, '%2$s', aliases.join(', '));
}

/** How a language is shown, and what finds it without being shown. */
export function getLanguageAliasFields(
  langCode: string,
  aliases: LanguageAliases,
  labels: Labels,
): {displayName: string; searchOnly: string[]} {
  const name = labels[`target_txt_${langCode}`] ?? '';
  const shown = resolveAliases(aliases[langCode], 'shown', labels);
  return {
    displayName: getLanguageDisplayName(name, shown, labels.languageAlias_txt_format),
    searchOnly: resolveAliases(aliases[langCode], 'searchOnly', labels),
  };
}
