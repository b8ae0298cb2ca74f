import type {LessonContentList} from '@/content/selectors/contentItems';
import {
  selectSpecificNativeWords,
  selectSpecificTargetSentences,
} from '@/content/selectors/unitContent';
import {useAppSelector} from '@/store/hooks';
import {uiSelectors} from '@/store/slices/ui';
import type {ContentCounts} from '../recipes/chooseRecipe';

const USUAL_COUNT = 4;

const countIn = (lessons: LessonContentList, lesson: string) => {
  const items = lessons[Number(lesson || 1) - 1];
  return items ? Object.keys(items).length : USUAL_COUNT;
};

/** A unique course, too, takes the number of its words from the normal course. */
export function useContentCounts(unit: string, lesson: string): ContentCounts {
  const isUniqueCourse = useAppSelector(uiSelectors.selectIsUniqueCourse);
  const words = useAppSelector(state => selectSpecificNativeWords(state, unit));
  const sentences = useAppSelector(state =>
    selectSpecificTargetSentences(state, unit, isUniqueCourse),
  );
  return {words: countIn(words, lesson), sentences: countIn(sentences, lesson)};
}
