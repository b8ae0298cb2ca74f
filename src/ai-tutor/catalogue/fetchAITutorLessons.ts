import {
  selectAITutorLesson,
  selectAITutorLessonList,
  selectAITutorLessonUnitNumber,
} from '@/ai-tutor/lessons/selectors';
import {reportAITutorError} from '@/ai-tutor/reporting/reportAITutorError';
import type {AppThunk, RootState} from '@/store/rootReducer';
import {
  type AITutorLesson,
  aiTutorLessonsFetched,
  aiTutorLessonsFetchFailed,
  aiTutorLessonsFetchStarted,
} from '@/store/slices/aiTutor';
import {selectTargetLanguage} from '@/store/slices/auth';
import {fetchAITutorLessonList} from './fetchAITutorLessonList';

type FetchRun = {
  language: string;
  /** Resolves with what a learner who sees no lessons should read, if something failed. */
  end: Promise<string | undefined>;
  firstLessonReady: Promise<void>;
};

/** All callers share the run of the learner's language. */
let currentRun: FetchRun | null = null;

/** Brings the tutor's lessons up to date. Never fails. */
export const fetchAITutorLessons = (): AppThunk<FetchRun['end']> => dispatch =>
  dispatch(joinRun()).end;

const joinRun = (): AppThunk<FetchRun> => (dispatch, getState) => {
  const language = selectTargetLanguage(getState());
  if (currentRun?.language === language) return currentRun;
  let onFirstLessonStored = () => {};
  const firstLessonReady = new Promise<void>(resolve => {
    onFirstLessonStored = resolve;
  });
  const end = dispatch(fetchLanguage(language, onFirstLessonStored)).finally(() => {
    onFirstLessonStored();
    if (currentRun === run) currentRun = null;
  });
  const run: FetchRun = {language, end, firstLessonReady};
  currentRun = run;
  return run;
};

const fetchLanguage =
  (language: string, onFirstLessonStored: () => void): AppThunk<FetchRun['end']> =>
  async dispatch => {
    dispatch(aiTutorLessonsFetchStarted());
    try {
      if (!language) {
        throw new Error('Missing required parameter: language - targetLanguage is undefined');
      }
      const failure = await dispatch(fetchAITutorLessonList(language, onFirstLessonStored));
      dispatch(aiTutorLessonsFetched());
      return failure;
    } catch (error) {
      reportAITutorError(error, 'fetchLessons', {targetLanguage: language || 'unknown'});
      dispatch(aiTutorLessonsFetchFailed(error));
      return language
        ? 'Failed to fetch AI Tutor lessons'
        : 'Language not selected. Please update your profile.';
    }
  };

type FirstLesson = {lesson: AITutorLesson | null; unitNumber?: number};

/** The first lesson of the list, as soon as it is on the device. */
export const loadFirstAITutorLesson =
  (): AppThunk<Promise<FirstLesson>> => async (dispatch, getState) => {
    const run = dispatch(joinRun());
    await run.firstLessonReady;
    const early = selectFirstLesson(getState());
    if (early.lesson) return early;
    await run.end;
    return selectFirstLesson(getState());
  };

function selectFirstLesson(state: RootState): FirstLesson {
  const [lessonId] = selectAITutorLessonList(state);
  if (!lessonId) return {lesson: null};
  return {
    lesson: selectAITutorLesson(lessonId)(state),
    unitNumber: selectAITutorLessonUnitNumber(lessonId)(state),
  };
}
