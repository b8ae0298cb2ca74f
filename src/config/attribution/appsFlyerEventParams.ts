/** Our names and those that the attribution service knows for the same thing. */
const SERVICE_NAMES = [
  ['utm_source', 'media_source'],
  ['utm_campaign', 'campaign'],
  ['gclid', 'af_sub1'],
  ['deepLinkValue', 'deep_link_value'],
] as const;

export function normalizeAppsFlyerEventParams(
  parameters: Readonly<Record<string, unknown>>,
): Record<string, unknown> {
  const normalized = {...parameters};
  for (const [ours, theirs] of SERVICE_NAMES) {
    const value = parameters[ours];
    if (typeof value === 'string' && value) normalized[theirs] = value;
  }
  return normalized;
}
