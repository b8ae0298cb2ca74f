import {type EvaluationContext, evaluateFlagRuleSet} from '@/config/remote/ruleSet';
import {isPlainRecord} from '@/lib/isPlainRecord';
import {
  FeatureFlagDefaults,
  type FeatureFlagDefinition,
  type FeatureFlagName,
  type FeatureFlagValue,
} from './featureFlagDefaults';

/** Called with the flag that changed, or with nothing when any of them may have changed. */
type FeatureFlagListener = (flagName?: FeatureFlagName) => void;
type RuleSetErrorListener = (flagKey: string, message: string) => void;
type SourceValues = Readonly<Record<string, unknown>>;

const FLAG_NAMES = Object.keys(FeatureFlagDefaults) as FeatureFlagName[];
const DEFINITIONS: Readonly<Record<FeatureFlagName, FeatureFlagDefinition>> = FeatureFlagDefaults;
const FLAG_NAME_BY_KEY = new Map(FLAG_NAMES.map(name => [DEFINITIONS[name].key, name]));

/** The flag that a remote-configuration key feeds, if any. */
export const getFlagKeyFromRemoteKey = (key: string): FeatureFlagName | undefined =>
  FLAG_NAME_BY_KEY.get(key);

/**
 * Serves feature flags from three layers: a local override (kept in memory only), the value that
 * remote configuration gave, and the flag's default.
 */
export class FeatureFlagServiceClass {
  private static instance: FeatureFlagServiceClass | null = null;

  private evaluationContext: EvaluationContext | null = null;
  private settled = false;
  private readonly sourceFlagValues = new Map<string, unknown>();
  private readonly localOverrides = new Map<string, unknown>();
  private readonly options: {debug: boolean; onRuleSetError?: RuleSetErrorListener} = {
    debug: false,
  };
  private readonly loggedLayers = new Map<string, string>();
  private readonly subscribers = new Set<FeatureFlagListener>();

  static getInstance(): FeatureFlagServiceClass {
    FeatureFlagServiceClass.instance ??= new FeatureFlagServiceClass();
    return FeatureFlagServiceClass.instance;
  }

  setDebugMode(debug: boolean): void {
    this.options.debug = debug;
  }

  setOnRuleSetError(listener: RuleSetErrorListener): void {
    this.options.onRuleSetError = listener;
  }

  private log(message: string, ...data: unknown[]): void {
    if (this.options.debug) console.debug(`[FeatureFlagService] ${message}`, ...data);
  }

  /** Screens read their flags whenever they are drawn; only a change is worth a line. */
  private logLayer(key: string, layer: string): void {
    if (!this.options.debug || this.loggedLayers.get(key) === layer) return;
    this.loggedLayers.set(key, layer);
    this.log(`"${key}" ${layer}`);
  }

  private warn(message: string): void {
    if (this.options.debug) console.warn(`[FeatureFlagService] ${message}`);
  }

  subscribe(listener: FeatureFlagListener): () => void {
    this.subscribers.add(listener);
    return () => {
      this.subscribers.delete(listener);
    };
  }

  private notifySubscribers(flagName?: FeatureFlagName): void {
    for (const listener of [...this.subscribers]) listener(flagName);
  }

  /** Whether values from remote configuration, stored or fresh, have been taken once. */
  isSettled(): boolean {
    return this.settled;
  }

  /** Takes remote values; with `merge`, flags that the map does not mention keep theirs. */
  initialize(
    source: SourceValues | null = {},
    {context, merge}: {context?: EvaluationContext; merge?: boolean} = {},
  ): void {
    this.log('Initializing with:', FLAG_NAMES, source);
    if (context) this.evaluationContext = context;
    if (!merge) this.sourceFlagValues.clear();
    if (source === null) {
      this.log('Initialized:', FLAG_NAMES, []);
      return;
    }
    for (const [key, value] of Object.entries(source)) {
      const flagName = getFlagKeyFromRemoteKey(key);
      if (!flagName) continue;
      if (DEFINITIONS[flagName].remoteSchema === 'ruleSet') this.resolveRuleSetFlag(key, value);
      else this.sourceFlagValues.set(key, value);
    }
    this.log('Initialized:', FLAG_NAMES, [...this.sourceFlagValues.keys()]);
    this.settled = true;
    this.notifySubscribers();
  }

  private resolveRuleSetFlag(key: string, payload: unknown): void {
    if (!this.evaluationContext) {
      this.reportRuleSetError(key, 'has no evaluation context');
      return;
    }
    const result = evaluateFlagRuleSet(payload, this.evaluationContext);
    if (!result.ok) this.reportRuleSetError(key, `is invalid (${result.reason})`);
    else if (result.value === undefined) this.reportRuleSetError(key, 'resolved to undefined');
    else this.sourceFlagValues.set(key, result.value);
  }

  private reportRuleSetError(key: string, message: string): void {
    this.warn(`Rule set for "${key}" ${message}, using default`);
    try {
      this.options.onRuleSetError?.(key, message);
    } catch {
      this.warn(`onRuleSetError listener threw for "${key}"`);
    }
  }

  private getValue({key, defaultValue}: FeatureFlagDefinition): unknown {
    if (this.localOverrides.has(key)) {
      this.logLayer(key, 'using local override');
      return this.localOverrides.get(key);
    }
    if (this.sourceFlagValues.has(key)) {
      this.logLayer(key, 'using source');
      return this.sourceFlagValues.get(key);
    }
    this.logLayer(key, 'using default value');
    return defaultValue;
  }

  /**
   * The flag's value as it stands. The type is that of the default; a remote value may break it, so
   * code that would fail on another type reads with `getBoolean` and its like.
   */
  get<Name extends FeatureFlagName>(flagName: Name): FeatureFlagValue<Name> {
    return this.getValue(DEFINITIONS[flagName]) as FeatureFlagValue<Name>;
  }

  getBoolean(flagName: FeatureFlagName): boolean {
    const value: unknown = this.get(flagName);
    if (typeof value === 'boolean') return value;
    this.warn(`Flag "${flagName}" is not a boolean, returning false`);
    return false;
  }

  getString(flagName: FeatureFlagName): string {
    const value: unknown = this.get(flagName);
    if (typeof value === 'string') return value;
    this.warn(`Flag "${flagName}" is not a string, returning empty string`);
    return '';
  }

  getNumber(flagName: FeatureFlagName): number {
    const value: unknown = this.get(flagName);
    if (typeof value === 'number') return value;
    this.warn(`Flag "${flagName}" is not a number, returning 0`);
    return 0;
  }

  getObject(flagName: FeatureFlagName): Record<string, unknown> {
    const value: unknown = this.get(flagName);
    if (isPlainRecord(value)) return value;
    this.warn(`Flag "${flagName}" is not an object, returning empty object`);
    return {};
  }

  has(flagName: string): flagName is FeatureFlagName {
    return Object.hasOwn(FeatureFlagDefaults, flagName);
  }

  getAllFlags(): Record<FeatureFlagName, unknown> {
    const entries = FLAG_NAMES.map(name => [name, this.get(name)]);
    return Object.fromEntries(entries);
  }

  setLocalOverride(flagName: FeatureFlagName, value: unknown): void {
    const {key} = DEFINITIONS[flagName];
    this.localOverrides.set(key, value);
    this.log(`Set local override: ${key} =`, value);
    this.notifySubscribers(flagName);
  }

  clearLocalOverride(flagName: FeatureFlagName): void {
    const {key} = DEFINITIONS[flagName];
    this.localOverrides.delete(key);
    this.log(`Cleared override: ${key}`);
    this.notifySubscribers(flagName);
  }

  clearAllOverrides(): void {
    this.localOverrides.clear();
    this.log('Cleared all overrides');
    this.notifySubscribers();
  }

  getFlagDefinition(flagName: FeatureFlagName): FeatureFlagDefinition {
    return DEFINITIONS[flagName];
  }

  getAllFlagDefinitions(): Record<FeatureFlagName, FeatureFlagDefinition> {
    return {...DEFINITIONS};
  }

  reset(): void {
    this.sourceFlagValues.clear();
    this.localOverrides.clear();
    this.evaluationContext = null;
    this.settled = false;
    this.log('Reset');
    this.notifySubscribers();
  }
}

export const FeatureFlagService = FeatureFlagServiceClass.getInstance();
