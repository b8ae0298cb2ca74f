import {isContentValid, isUnitContentComplete} from '@/content/selectors/contentChecks';
import type {RootState} from '@/store/rootReducer';
import {selectHasWriting} from '@/store/selectors/languages';
import {uiSelectors} from '@/store/slices/ui';

/** Whether the lessons of the open unit have all that they need on the device. */
export function isOpenUnitComplete(state: RootState, unit: string): boolean {
  const {contentData, course} = state;
  if (uiSelectors.selectIsUniqueCourse(state)) {
    return [course.nativeWords, course.targetWords].every(words =>
      isContentValid(words[unit]?.content),
    );
  }
  return isUnitContentComplete(contentData, unit, selectHasWriting(state));
}
