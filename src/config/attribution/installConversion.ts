import {isPlainRecord} from '@/lib/isPlainRecord';
import {stringifyUnknown} from '@/lib/stringifyUnknown';

/** What the attribution client delivers when it could not read the service's answer. */
export interface AppsFlyerJsonParseException {
  name: 'AFParseJSONException';
  message?: string;
  data?: unknown;
}

export function isAppsFlyerJsonParseException(
  value: unknown,
): value is AppsFlyerJsonParseException {
  return isPlainRecord(value) && value.name === 'AFParseJSONException';
}

export function extractReferrerAndClickIdFromGcdData(data: Readonly<Record<string, unknown>>) {
  const {referrer, gclid, clickid} = data;
  const clickID = typeof gclid === 'string' && gclid ? gclid : clickid;
  return {
    clickID: typeof clickID === 'string' ? clickID : '',
    referrer: typeof referrer === 'string' ? referrer : '',
  };
}

export function formatInstallConversionFailureDetail(failure?: {data?: unknown}): string {
  const detail = failure?.data;
  if (typeof detail === 'string') return detail;
  try {
    return JSON.stringify(detail) ?? '';
  } catch {
    return stringifyUnknown(detail);
  }
}

const EMPTY_DETAILS = ['', '{}', 'null', 'undefined'];
const NETWORK_WORDS = [
  'timeout',
  'timed out',
  'network',
  'connection',
  'unreachable',
  'internet',
  'offline',
  'dns',
  'socket',
  'econnreset',
  'enetunreach',
  'nsurl',
  'failed to fetch',
  'no host',
  'host not found',
  'cancelled',
  'canceled',
  '1001',
  '1009',
  '1100',
];

/** Whether a failure says nothing, or only that the network was bad; such ones are not reported. */
export function isLikelyTransientInstallConversionFailureDetail(detail: string): boolean {
  const text = detail.trim().toLowerCase();
  return EMPTY_DETAILS.includes(text) || NETWORK_WORDS.some(word => text.includes(word));
}
