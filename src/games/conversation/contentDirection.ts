import type {TextStyle, ViewStyle} from 'react-native';
import {useAppSelector} from '@/store/hooks';
import {selectNativeLanguageData, selectTargetLanguageData} from '@/store/selectors/languages';

type ContentDirection = {
  isRTL: boolean;
  /** Of a row of words. */
  row: NonNullable<ViewStyle['flexDirection']>;
  text: Pick<TextStyle, 'textAlign' | 'writingDirection'>;
};

export const LTR_DIRECTION: ContentDirection = {
  isRTL: false,
  row: 'row',
  text: {textAlign: 'left', writingDirection: 'ltr'},
};
const RTL_DIRECTION: ContentDirection = {
  isRTL: true,
  row: 'row-reverse',
  text: {textAlign: 'right', writingDirection: 'rtl'},
};

export const resolveDirection = (isRTL: boolean) => (isRTL ? RTL_DIRECTION : LTR_DIRECTION);

/** How texts of one of the learner's languages run. Transcripts always run left to right. */
export function useContentDirection(
  side: 'target' | 'native' = 'target',
  {isRomanized = false} = {},
): ContentDirection {
  const language = useAppSelector(
    side === 'target' ? selectTargetLanguageData : selectNativeLanguageData,
  );
  return resolveDirection(!!language?.rtlLanguage && !isRomanized);
}
