import {useAppSelector} from '@/store/hooks';
import {selectTargetLanguageName} from '@/store/selectors/languages';

/** The course as sentences name it. They are in the learner's language, so its name is, too. */
export const usePlanCourseName = (): string => useAppSelector(selectTargetLanguageName);
