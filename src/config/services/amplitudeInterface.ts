export interface UserPropertyChanges {
  set?: Readonly<Record<string, string | unknown[]>>;
  /** Kept by the service only where the property has no value yet. */
  setOnce?: Readonly<Record<string, string>>;
  unset?: readonly string[];
}

/** What the app uses of the vendor's libraries, one for phones and one for browsers. */
export interface AmplitudeSdk {
  init(apiKey: string): Promise<void>;
  startSessionReplay(): Promise<void>;
  track(eventName: string, properties: Record<string, unknown>): unknown;
  identify(changes: UserPropertyChanges): unknown;
  setUserId(userId: string): void;
  reset(): void;
}

/** The vendor's record of changes, which both of its libraries bring in a class of their own. */
interface Identify {
  // biome-ignore lint/suspicious/noExplicitAny: the libraries name the type of values differently
  set(key: string, value: any): unknown;
  setOnce(key: string, value: string): unknown;
  unset(key: string): unknown;
}

export function fillIdentify<Changes extends Identify>(
  identify: Changes,
  {set = {}, setOnce = {}, unset = []}: UserPropertyChanges,
): Changes {
  for (const [key, value] of Object.entries(set)) identify.set(key, value);
  for (const [key, value] of Object.entries(setOnce)) identify.setOnce(key, value);
  for (const key of unset) identify.unset(key);
  return identify;
}
