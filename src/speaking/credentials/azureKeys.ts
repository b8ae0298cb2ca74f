import type {AzureKeys} from '@/store/slices/storage';

type Keys = AzureKeys | null | undefined;

/** A token counts as expired this long before it is. */
export const AUTHORIZATION_TOKEN_SKEW_MS = 60_000;

const isBlank = (value: string | null | undefined): boolean => !value?.trim();

/** Whether the record is complete; its token may have expired. */
export const areAzureKeysReady = (keys: Keys): keys is AzureKeys =>
  !!keys && !isBlank(keys.region) && !(isBlank(keys.apiKey) && isBlank(keys.authorizationToken));

/** Whether the speech service would let the app in now. */
export const areAzureCredentialsUsable = (keys: Keys): keys is AzureKeys =>
  areAzureKeysReady(keys) && (!isBlank(keys.apiKey) || isAzureTokenFresh(keys));

export const isAzureTokenFresh = (keys: AzureKeys): boolean =>
  !isBlank(keys.authorizationToken) && (msUntilAzureTokenRefresh(keys) ?? 1) > 0;

/** Null when there is no token, or none that is known to expire. */
export function msUntilAzureTokenRefresh(keys: Keys): number | null {
  const expiresAt = keys?.authorizationTokenExpiresAtUnixMs;
  if (isBlank(keys?.authorizationToken) || expiresAt == null) return null;
  return Math.max(0, expiresAt - Date.now() - AUTHORIZATION_TOKEN_SKEW_MS);
}

export const azureKeysEqual = (a: Keys, b: Keys): boolean =>
  a === b ||
  (!!a &&
    !!b &&
    a.apiKey === b.apiKey &&
    a.region === b.region &&
    a.authorizationToken === b.authorizationToken &&
    a.authorizationTokenExpiresAtUnixMs === b.authorizationTokenExpiresAtUnixMs);
