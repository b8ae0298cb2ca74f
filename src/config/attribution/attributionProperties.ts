import {
  DEFAULT_USER_PROPERTIES,
  FURTHER_USER_PROPERTY_KEYS,
  ONESIGNAL_TAG_KEYS,
} from '@/config/analytics/vocabulary';
import {isPlainRecord} from '@/lib/isPlainRecord';
import type {DeepLinkPayload} from '@/store/slices/ui';
import {
  isAppsFlyerBracketLabelSourceKey,
  mergeAppsFlyerPayloadForAttribution,
} from './flattenAttribution';

type Data = Readonly<Record<string, unknown>>;
type Scalar = string | number | boolean;
type UserProperties = Record<string, Scalar>;

/** A unified deep link, as the attribution client delivers it. */
export interface UnifiedDeepLinkResult {
  status?: string;
  deepLinkStatus?: string;
  isDeferred?: boolean;
  data?: Data;
}

export interface AttributionProperties {
  af_campaign?: string;
  af_deep_link_value?: string;
  af_is_deferred: boolean;
  af_media_source?: string;
  af_sub1?: string;
  campaign_name?: string;
}

const MAX_DYNAMIC_KEYS = 40;
const MAX_TEXT_LENGTH = 400;

const DEEP_LINK_KEYS = [
  'af_campaign',
  'af_sub1',
  'campaign',
  'deep_link_value',
  'deepLinkValue',
  'isDeferred',
  'media_source',
];
const INSTALL_DATA_KEYS = [...DEEP_LINK_KEYS, 'is_first_launch'];

/**
 * Keys that are never copied from a link: whoever builds a link could otherwise overwrite what the
 * app itself knows about the learner, or have secrets stored with the analytics services.
 */
const NEVER_COPIED = new Set<string>([
  'click_event',
  'sub_screen_params',
  'access_token',
  'client_secret',
  'email',
  'password',
  'refresh_token',
  'user_id',
  ...Object.keys(DEFAULT_USER_PROPERTIES),
  ...FURTHER_USER_PROPERTY_KEYS,
  ...ONESIGNAL_TAG_KEYS,
]);

/** The first of the values that is a text with content. */
function firstText(...values: unknown[]): string | undefined {
  return values.find((value): value is string => typeof value === 'string' && value !== '');
}

export function getDeepLinkStatus(result: UnifiedDeepLinkResult): string | undefined {
  return result.deepLinkStatus;
}

/** The record that the deep-link router reads; null for a link that was not found. */
export function normalizeAppsFlyerDeepLinkData(
  result: UnifiedDeepLinkResult,
): DeepLinkPayload | null {
  if (result.status !== 'success' || getDeepLinkStatus(result) !== 'FOUND') return null;
  const data = result.data ?? {};
  const flat = mergeAppsFlyerPayloadForAttribution(data);
  const deepLinkValue = firstText(flat.deep_link_value, flat.deepLinkValue);
  return {
    ...data,
    af_sub1: firstText(flat.af_sub1),
    campaign: firstText(flat.campaign),
    deep_link_value: deepLinkValue,
    deepLinkValue,
    isDeferred: result.isDeferred,
    media_source: firstText(flat.media_source),
  };
}

function withCampaignName(properties: AttributionProperties): AttributionProperties {
  const {af_campaign} = properties;
  return af_campaign ? {...properties, campaign_name: af_campaign} : properties;
}

export function getAttributionPropertiesFromDeepLink(
  payload: DeepLinkPayload,
): AttributionProperties {
  return withCampaignName({
    af_campaign: firstText(payload.campaign, payload.af_campaign),
    af_deep_link_value: firstText(payload.deepLinkValue, payload.deep_link_value),
    af_is_deferred: payload.isDeferred === true,
    af_media_source: firstText(payload.media_source),
    af_sub1: firstText(payload.af_sub1),
  });
}

export function isFirstLaunch(installData: Data): boolean {
  return installData.is_first_launch === true || installData.is_first_launch === 'true';
}

export function getAttributionPropertiesFromInstallConversionData(
  installData: Data,
): AttributionProperties {
  const flat = mergeAppsFlyerPayloadForAttribution(installData);
  return withCampaignName({
    af_campaign: firstText(flat.campaign, flat.af_campaign),
    af_deep_link_value: firstText(flat.deep_link_value, flat.deepLinkValue),
    af_is_deferred: isFirstLaunch(flat),
    af_media_source: firstText(flat.media_source),
    af_sub1: firstText(flat.af_sub1),
  });
}

function scalarForDynamicParam(value: unknown): Scalar | undefined {
  if (typeof value === 'boolean') return value;
  if (typeof value === 'number') return Number.isFinite(value) ? value : undefined;
  if (typeof value !== 'string' || !value) return undefined;
  return value.length > MAX_TEXT_LENGTH ? `${value.slice(0, MAX_TEXT_LENGTH)}…` : value;
}

function isDynamicKey(key: string, coveredKeys: readonly string[]): boolean {
  return !(
    NEVER_COPIED.has(key) ||
    coveredKeys.includes(key) ||
    isAppsFlyerBracketLabelSourceKey(key) ||
    key.startsWith('screen_param_') ||
    key.startsWith('sub_screen_param_')
  );
}

const pickDefinedAttributionScalars = (properties: AttributionProperties): UserProperties =>
  Object.fromEntries(Object.entries(properties).filter(([, value]) => value !== undefined));

/** The fixed properties, with further simple values of the source beside them. */
function mergeDynamicScalarUserProperties(
  source: Data,
  properties: AttributionProperties,
  coveredKeys: readonly string[],
  maxDynamicKeys = MAX_DYNAMIC_KEYS,
): UserProperties {
  const fixed = pickDefinedAttributionScalars(properties);
  const dynamic = Object.entries(source)
    .filter(([key]) => !Object.hasOwn(fixed, key) && isDynamicKey(key, coveredKeys))
    .map(([key, value]) => [key, scalarForDynamicParam(value)] as const)
    .filter((entry): entry is [string, Scalar] => entry[1] !== undefined)
    .sort(([a], [b]) => a.localeCompare(b))
    .slice(0, maxDynamicKeys);
  return {...Object.fromEntries(dynamic), ...fixed};
}

export function getUserPropertiesFromDeepLinkData(
  payload: DeepLinkPayload,
  options: {maxDynamicKeys?: number} = {},
): UserProperties {
  return mergeDynamicScalarUserProperties(
    payload,
    getAttributionPropertiesFromDeepLink(payload),
    DEEP_LINK_KEYS,
    options.maxDynamicKeys,
  );
}

export function getUserPropertiesFromInstallConversionData(
  installData: Data,
  options: {maxDynamicKeys?: number} = {},
): UserProperties {
  return mergeDynamicScalarUserProperties(
    mergeAppsFlyerPayloadForAttribution(installData),
    getAttributionPropertiesFromInstallConversionData(installData),
    INSTALL_DATA_KEYS,
    options.maxDynamicKeys,
  );
}

/** A deferred link belongs to the install: what the install knew is added below the link's values. */
export function mergeGcdInstallIntoDeferredUdlUserProperties(
  payload: DeepLinkPayload,
  properties: UserProperties,
  storedInstallData: unknown,
): UserProperties {
  if (payload.isDeferred !== true || !isPlainRecord(storedInstallData)) return properties;
  const installData = isPlainRecord(storedInstallData.data)
    ? storedInstallData.data
    : storedInstallData;
  return {...getUserPropertiesFromInstallConversionData(installData), ...properties};
}

export function mergeAppsFlyerIdIntoUserProperties(
  appsFlyerID: unknown,
  properties: UserProperties,
): UserProperties {
  return typeof appsFlyerID === 'string' && appsFlyerID ? {...properties, appsFlyerID} : properties;
}
