import {SCREENSHOTS, THAI_LANGUAGE, THAI_LANGUAGE_CODE, UNIVERSAL, VANTU} from '@/lib/appConstants';
import {bundleId} from '@/platform/device/deviceInfo';
import {isIOS} from '@/platform/platformConstant';
import {settings} from '@/platform/settings';

const CHINA = 'china';

/**
 * One code base is built into several editions; the last part of the bundle id tells them apart. The code of a
 * single-language edition is the target language of its course.
 */
const EDITION_OF_SEGMENT: Readonly<Record<string, string>> = {
  [VANTU]: THAI_LANGUAGE_CODE,
  [THAI_LANGUAGE]: THAI_LANGUAGE_CODE,
  [SCREENSHOTS]: UNIVERSAL,
};

export const getCorrectedAppLanguage = (segment: string): string =>
  EDITION_OF_SEGMENT[segment] ?? segment;

/** The edition's code, such as "universal", "china" or "th"; empty without a bundle id. */
export const getAppLanguage = (): string =>
  getCorrectedAppLanguage(bundleId.split('.').at(-1) ?? '');

export const isAppLanguageThai = (): boolean => getAppLanguage() === THAI_LANGUAGE_CODE;
export const isAppUniversal = (): boolean => [UNIVERSAL, CHINA].includes(getAppLanguage());
export const isInternationalUniversalApp = (): boolean => getAppLanguage() === UNIVERSAL;

/** The build with which the pictures for the app stores are taken. */
export const isScreenshotsApp = (): boolean =>
  isIOS ? String(settings.releaseStage) === SCREENSHOTS : bundleId.includes(SCREENSHOTS);
