import {bundleId} from '@/platform/deviceInfo';
import {isIOS} from '@/platform/platformConstant';
import {settings} from '@/platform/settings';

/**
 * One code base is built into several editions; the last part of the bundle id tells them apart. The code of a
 * single-language edition is the target language of its course.
 */
const UNIVERSAL = 'universal';
const CHINA = 'china';
const THAI = 'th';
const SCREENSHOTS = 'screenshots';

const EDITION_OF_SEGMENT: Readonly<Record<string, string>> = {
  vantu: THAI,
  thai: THAI,
  [SCREENSHOTS]: UNIVERSAL,
};

export const getCorrectedAppLanguage = (segment: string): string =>
  EDITION_OF_SEGMENT[segment] ?? segment;

/** The edition's code, such as "universal", "china" or "th"; empty without a bundle id. */
export const getAppLanguage = (): string =>
  getCorrectedAppLanguage(bundleId.split('.').at(-1) ?? '');

export const isAppLanguageThai = (): boolean => getAppLanguage() === THAI;
export const isAppUniversal = (): boolean => [UNIVERSAL, CHINA].includes(getAppLanguage());
export const isInternationalUniversalApp = (): boolean => getAppLanguage() === UNIVERSAL;

/** The build with which the pictures for the app stores are taken. */
export const isScreenshotsApp = (): boolean =>
  isIOS ? String(settings.releaseStage) === SCREENSHOTS : bundleId.includes(SCREENSHOTS);
