import {deviceUnitIdAt} from '@/lib/unitIds';

type Params = Readonly<Record<string, unknown>>;

/** The entries whose key begins with the prefix, keyed without it. */
export function extractPrefixedParams(params: Params, prefix: string): Record<string, unknown> {
  return Object.fromEntries(
    Object.entries(params)
      .filter(([key]) => key.startsWith(prefix))
      .map(([key, value]) => [key.slice(prefix.length), value]),
  );
}

/** Route parameters of a link. Links count units from 0, routes from "01". */
export function getFormattedScreenParams(params: Params): Record<string, unknown> {
  const screenParams = extractPrefixedParams(params, 'screen_param_');
  if ('unit' in screenParams) {
    screenParams.unit = deviceUnitIdAt(Number(screenParams.unit));
  }
  return screenParams;
}
