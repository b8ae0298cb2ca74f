import {useEffect} from 'react';
import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import {errorReporter} from '@/backend/errors/errorReporter';
import {useAppSelector} from '@/store/hooks';
import {uiSelectors} from '@/store/slices/ui';
import {getVocabularySize, selectOpenUnitWords} from './vocabularySize';

/** Notes for error reports what the unit has on the device. */
export function useContentTrail(formattedUnit: string) {
  const isUniqueCourse = useAppSelector(uiSelectors.selectIsUniqueCourse);
  const lessons = useAppSelector(state => selectOpenUnitWords(state, formattedUnit).length);
  const firstLessonVocabularySize = useAppSelector(state =>
    getVocabularySize(state, formattedUnit, 1),
  );
  useEffect(() => {
    errorReporter.leaveBreadcrumb(
      `CONTENT_CHECK_LESSON_OVERVIEW: unit=${formattedUnit}, isUniqueCourse=${isUniqueCourse}, lessons=${lessons}, firstLessonVocabularySize=${firstLessonVocabularySize}`,
    );
    leaveBreadcrumb(
      'Content: unit vocabulary check',
      {formattedUnit, isUniqueCourse, lessons, firstLessonVocabularySize},
      'process',
    );
  }, [formattedUnit, isUniqueCourse, lessons, firstLessonVocabularySize]);
}
