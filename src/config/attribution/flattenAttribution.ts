import {isPlainRecord} from '@/lib/isPlainRecord';

type Data = Record<string, unknown>;

export const isBlank = (value: unknown) => value === undefined || value === null || value === '';

const BRACKET_LABEL = /^\[\s*appsflyer\s*\]\s*([\s\S]+)$/i;

/** Keys such as "[AppsFlyer] Media Source", which some partners' links carry. */
export function isAppsFlyerBracketLabelSourceKey(key: string): boolean {
  return BRACKET_LABEL.test(key);
}

function appsFlyerBracketLabelToSnakeCase(label: string): string {
  return label
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '_')
    .replace(/^_|_$/g, '');
}

/** Fills "media_source" and "af_media_source" from "[AppsFlyer] Media Source" where blank. */
export function expandAppsFlyerBracketLabeledKeys(data: Data): void {
  for (const [key, value] of Object.entries(data)) {
    const plainKey = appsFlyerBracketLabelToSnakeCase(BRACKET_LABEL.exec(key)?.[1] ?? '');
    if (!plainKey || value === undefined || value === null || !isBlank(data[plainKey])) continue;
    if (isBlank(data[`af_${plainKey}`])) data[`af_${plainKey}`] = value;
    data[plainKey] = value;
  }
}

/** Short and long names of one thing: the second is filled from the first where it is blank. */
const ALIASES = [
  ['campaign', 'af_campaign'],
  ['media_source', 'af_media_source'],
  ['deep_link_value', 'af_deep_link_value'],
  ['deepLinkValue', 'af_deep_link_value'],
] as const;

/** A copy of a link's or an install's data in which every attribution field stands under its name. */
export function mergeAppsFlyerPayloadForAttribution(payload: Readonly<Data>): Data {
  const data = {...payload};
  if (isPlainRecord(data.click_event)) Object.assign(data, data.click_event);
  expandAppsFlyerBracketLabeledKeys(data);
  for (const [short, long] of [
    ['pid', 'media_source'],
    ['c', 'campaign'],
  ] as const) {
    if (isBlank(data[long]) && typeof data[short] === 'string' && data[short]) {
      data[long] = data[short];
    }
  }
  for (const [plain, prefixed] of ALIASES) {
    if (isBlank(data[prefixed]) && !isBlank(data[plain])) data[prefixed] = data[plain];
  }
  return data;
}
