import {
  getUserPropertiesFromDeepLinkData,
  getUserPropertiesFromInstallConversionData,
  mergeGcdInstallIntoDeferredUdlUserProperties,
  normalizeAppsFlyerDeepLinkData,
} from './attributionProperties';

const linkWith = (data: Record<string, unknown>, isDeferred = false) => {
  const payload = normalizeAppsFlyerDeepLinkData({
    status: 'success',
    deepLinkStatus: 'FOUND',
    isDeferred,
    data,
  });
  if (!payload) throw new Error('The link was not found');
  return payload;
};

it('finds the campaign under the short names of partners', () => {
  expect(
    getUserPropertiesFromInstallConversionData({pid: 'tiktokglobal_int', c: 'spring'}),
  ).toEqual({
    af_campaign: 'spring',
    af_is_deferred: false,
    af_media_source: 'tiktokglobal_int',
    c: 'spring',
    campaign_name: 'spring',
    pid: 'tiktokglobal_int',
  });
});

it.each([
  [{'[AppsFlyer] Media Source': 'facebook'}, 'facebook'],
  [{'[AppsFlyer] Media Source': 'facebook', media_source: 'google'}, 'google'],
  [{click_event: {media_source: 'meta'}, media_source: 'google'}, 'meta'],
  [{click_event: ['meta'], media_source: 'google'}, 'google'],
])('takes the media source of %j', (data, af_media_source) => {
  const properties = getUserPropertiesFromDeepLinkData(linkWith(data));
  expect(properties).toEqual({af_is_deferred: false, af_media_source});
});

it('copies no parameter that the app owns or that could be a secret', () => {
  const payload = linkWith({
    ad: 'banner',
    email: 'someone@example.org',
    password: 'secret',
    current_streak: 900,
    app_id: 'other',
    has_widget: true,
    screen_param_unit: '4',
    empty: '',
    list: [1],
    text: 'x'.repeat(401),
  });
  expect(getUserPropertiesFromDeepLinkData(payload)).toEqual({
    ad: 'banner',
    af_is_deferred: false,
    text: `${'x'.repeat(400)}…`,
  });
});

it('sends at most forty further parameters, besides the fixed ones', () => {
  const data = Object.fromEntries(Array.from({length: 50}, (_, i) => [`p${10 + i}`, i]));
  const properties = getUserPropertiesFromDeepLinkData(linkWith({...data, campaign: 'spring'}));
  expect(Object.keys(properties)).toHaveLength(43);
  expect(properties).not.toHaveProperty('p50');
});

it('adds what the install knew to a deferred link only, below its own values', () => {
  const stored = {status: 'success', data: {media_source: 'google', ad: 'banner'}};
  const merged = (isDeferred: boolean) => {
    const payload = linkWith({media_source: 'meta'}, isDeferred);
    const properties = getUserPropertiesFromDeepLinkData(payload);
    return mergeGcdInstallIntoDeferredUdlUserProperties(payload, properties, stored);
  };
  expect(merged(true)).toMatchObject({af_media_source: 'meta', ad: 'banner'});
  expect(merged(false)).not.toHaveProperty('ad');
});
