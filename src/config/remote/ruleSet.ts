import {isPlainRecord} from '@/lib/isPlainRecord';
import {versionSatisfies} from './versions';

/**
 * A value that depends on the running app: the first rule whose conditions hold gives it, else the
 * default. The server can so aim a value at some builds or learners without a release.
 */
export interface RuleSet {
  schema_version: 1;
  default_value: unknown;
  rules: readonly RuleSetRule[];
}

export interface RuleSetRule {
  value: unknown;
  /** Application ids, in which "*" stands for any run of characters. */
  app_ids?: readonly string[];
  platforms?: readonly string[];
  min_app_version?: string;
  max_app_version?: string;
  native_languages?: readonly string[];
  description?: string;
}

export interface EvaluationContext {
  appId: string;
  appVersion: string;
  platform: 'android' | 'ios';
  nativeLanguage?: string;
}

export const CURRENT_SCHEMA_VERSION = 1;

/** The conditions that feature flags know; a flag's rule that names a language never matches. */
export const CONDITION_KEYS = [
  'app_ids',
  'platforms',
  'min_app_version',
  'max_app_version',
] as const;
export const RULE_CONDITION_KEYS = [...CONDITION_KEYS, 'native_languages'] as const;

/** Whole-text match in which only "*" is special: it stands for any run of characters. */
export function matchesGlob(pattern: string, text: string): boolean {
  const [head = '', ...rest] = pattern.split('*');
  const tail = rest.pop();
  if (tail === undefined) return text === pattern;
  if (!text.startsWith(head) || !text.endsWith(tail)) return false;
  let position = head.length;
  for (const piece of rest) {
    const found = text.indexOf(piece, position);
    if (found < 0) return false;
    position = found + piece.length;
  }
  return position <= text.length - tail.length;
}

type Rule = Record<string, unknown> & {value: unknown};

function isRule(rule: unknown): rule is Rule {
  return isPlainRecord(rule) && 'value' in rule;
}

function hasOnlyKeys(rule: Rule, conditionKeys: readonly string[]): boolean {
  return Object.keys(rule).every(
    key => key === 'value' || key === 'description' || conditionKeys.includes(key),
  );
}

function isFilledList(value: unknown): value is unknown[] {
  return Array.isArray(value) && value.length > 0;
}

function isTextList(value: unknown): value is string[] {
  return isFilledList(value) && value.every(element => typeof element === 'string');
}

function matchesStrictly(rule: Rule, context: EvaluationContext): boolean {
  const {app_ids, platforms, min_app_version, max_app_version, native_languages} = rule;
  const {appId, appVersion, platform, nativeLanguage} = context;
  return (
    hasOnlyKeys(rule, RULE_CONDITION_KEYS) &&
    (!('app_ids' in rule) ||
      (isTextList(app_ids) && !!appId && app_ids.some(id => matchesGlob(id, appId)))) &&
    (!('platforms' in rule) || (isTextList(platforms) && platforms.includes(platform))) &&
    (!('min_app_version' in rule) || versionSatisfies(appVersion, min_app_version, 'min')) &&
    (!('max_app_version' in rule) || versionSatisfies(appVersion, max_app_version, 'max')) &&
    (!('native_languages' in rule) ||
      (isTextList(native_languages) &&
        !!nativeLanguage &&
        native_languages.includes(nativeLanguage)))
  );
}

/**
 * The evaluator that most readers of remote configuration use. Takes a rule set or its JSON text;
 * an invalid one gives the fallback, a malformed condition only makes its own rule fail.
 */
export function evaluateRuleSet(
  ruleSet: unknown,
  context: EvaluationContext,
  fallback: unknown,
): unknown {
  let set = ruleSet;
  if (typeof set === 'string') {
    try {
      set = JSON.parse(set);
    } catch {
      return fallback;
    }
  }
  if (
    !isPlainRecord(set) ||
    set.schema_version !== CURRENT_SCHEMA_VERSION ||
    !Array.isArray(set.rules) ||
    set.default_value === undefined
  ) {
    return fallback;
  }
  const match = set.rules.find(rule => isRule(rule) && matchesStrictly(rule, context));
  return match ? match.value : set.default_value;
}

/** For the lenient evaluator a condition without content is no condition. */
function isBlank(condition: unknown): boolean {
  return (
    condition === undefined ||
    condition === null ||
    (Array.isArray(condition) && condition.length === 0)
  );
}

function matchesLeniently(rule: Rule, context: EvaluationContext): boolean {
  const {app_ids, platforms, min_app_version, max_app_version} = rule;
  const {appId, appVersion, platform} = context;
  const isVersionWithin = (bound: unknown, side: 'min' | 'max') =>
    bound === undefined ||
    bound === null ||
    bound === '' ||
    versionSatisfies(appVersion, bound, side);
  const isAppId = (id: unknown) =>
    typeof id === 'string' &&
    (id === appId || (id.endsWith('*') && appId.startsWith(id.slice(0, -1))));
  return (
    (isBlank(app_ids) || (Array.isArray(app_ids) && app_ids.some(isAppId))) &&
    (isBlank(platforms) || (Array.isArray(platforms) && platforms.includes(platform))) &&
    isVersionWithin(min_app_version, 'min') &&
    isVersionWithin(max_app_version, 'max')
  );
}

/** The lenient evaluator: ignores conditions that it does not know; undefined for an invalid set. */
export function resolveRawValue(ruleSet: unknown, context: EvaluationContext): unknown {
  if (!isPlainRecord(ruleSet) || ruleSet.schema_version !== CURRENT_SCHEMA_VERSION) {
    return undefined;
  }
  const rules: unknown[] = Array.isArray(ruleSet.rules) ? ruleSet.rules : [];
  const match = rules.find((rule): rule is Rule => isRule(rule) && matchesLeniently(rule, context));
  return match ? match.value : ruleSet.default_value;
}

const ENABLED = {enabled: true};
const DISABLED = {enabled: false};

/** Whether a value selected from a rule set says {enabled: true}, and nothing looser than that. */
export function isEnabledValue(value: unknown): boolean {
  return isPlainRecord(value) && value.enabled === true;
}

export function resolveEnabledConfig(
  ruleSet: unknown,
  context: EvaluationContext,
): {enabled: boolean} {
  return isEnabledValue(resolveRawValue(ruleSet, context)) ? ENABLED : DISABLED;
}

function matchesFlag(rule: Rule, context: EvaluationContext): boolean {
  const {app_ids, platforms, min_app_version, max_app_version} = rule;
  const {appId, appVersion, platform} = context;
  return (
    hasOnlyKeys(rule, CONDITION_KEYS) &&
    (app_ids === undefined ||
      (isFilledList(app_ids) &&
        !!appId &&
        app_ids.some(id => typeof id === 'string' && matchesGlob(id, appId)))) &&
    (platforms === undefined || (isFilledList(platforms) && platforms.includes(platform))) &&
    (min_app_version === undefined || versionSatisfies(appVersion, min_app_version, 'min')) &&
    (max_app_version === undefined || versionSatisfies(appVersion, max_app_version, 'max'))
  );
}

type FlagRuleSetResult = {ok: true; value: unknown} | {ok: false; reason: string};

/** The evaluator of the feature flags: says why a set is invalid. */
export function evaluateFlagRuleSet(
  payload: unknown,
  context: EvaluationContext,
): FlagRuleSetResult {
  if (!isPlainRecord(payload)) return {ok: false, reason: 'payload is not an object'};
  if (payload.schema_version !== CURRENT_SCHEMA_VERSION) {
    return {ok: false, reason: `unsupported schema_version: ${payload.schema_version}`};
  }
  if (!Array.isArray(payload.rules)) return {ok: false, reason: '"rules" is not an array'};
  if (!('default_value' in payload)) return {ok: false, reason: 'missing "default_value"'};
  const match = payload.rules.find(rule => isRule(rule) && matchesFlag(rule, context));
  return {ok: true, value: match ? match.value : payload.default_value};
}
