import {selectAITutorLessonUnitNumber} from '@/ai-tutor/lessons/selectors';
import {getAITutorAnalyticsUnit} from '@/ai-tutor/lessons/unitValues';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {getAITutorLessonStartProperties} from '@/config/experiments/aiTutorEntryPoint';
import {aiTutorLessonProperties} from '@/curriculum/lessonEvents';
import type {AppThunk} from '@/store/rootReducer';

/** The event of a lesson whose room opens. */
export const logAITutorLessonStart =
  (lessonId: string, isCoursePathActive: boolean): AppThunk =>
  (dispatch, getState) => {
    const unitNumber = selectAITutorLessonUnitNumber(lessonId)(getState());
    dispatch(
      logEvent(AnalyticsEventName.LESSON_START, {
        ...aiTutorLessonProperties(lessonId),
        level: 'a1',
        ...getAITutorAnalyticsUnit(lessonId, unitNumber),
        ...getAITutorLessonStartProperties(isCoursePathActive),
      }),
    );
  };
