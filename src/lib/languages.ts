const CHINESE_CODES = ['zh-TW', 'zh', 'yue'];

export function getIsNativeLangIsChinese(languageCode: string): boolean {
  return CHINESE_CODES.includes(languageCode);
}
