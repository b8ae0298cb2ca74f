import {flagImages} from '@/images/flagImages';

/** The flag of a language; in China mode Cantonese goes under the Chinese one. */
export function getPoliticallyCorrectFlag(
  isAppInChina: boolean,
  languageCode = '',
): number | undefined {
  return flagImages[isAppInChina && languageCode.includes('yue') ? 'zh' : languageCode];
}
