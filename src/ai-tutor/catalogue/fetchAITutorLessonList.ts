import {leaveAITutorLessonListKept} from '@/ai-tutor/reporting/breadcrumbs';
import {reportAITutorError} from '@/ai-tutor/reporting/reportAITutorError';
import {isDeepEqual} from '@/lib/isDeepEqual';
import type {AppThunk} from '@/store/rootReducer';
import {
  type AITutorLessonListEntry,
  setAITutorLessonList,
  updateMultipleAITutorLessons,
} from '@/store/slices/aiTutor';
import {aiTutorIndexPath, aiTutorLessonPath, readAITutorIndexLessons} from './catalogueFiles';
import {downloadAITutorContentFile} from './downloadContentFile';
import {loadLesson} from './loadLesson';

/**
 * Brings the lessons of a language up to date. Fails only when the device is left without any list.
 * The answer tells the learner of a lesson that has not come.
 */
export const fetchAITutorLessonList =
  (language: string, onFirstLessonStored?: () => void): AppThunk<Promise<string | undefined>> =>
  async (dispatch, getState) => {
    const {contentHashes, lessonListByLanguage, lessons} = getState().aiTutor;
    const storedList = lessonListByLanguage[language] ?? [];
    const isFirstFetch = storedList.length === 0;
    const index = await downloadAITutorContentFile(aiTutorIndexPath(language)).catch(() => null);
    if (!index) {
      if (isFirstFetch) {
        throw new Error(`AI Tutor lesson list could not be loaded for ${language}`);
      }
      leaveAITutorLessonListKept({language, reason: 'unreachable'});
      return;
    }
    const entries =
      index.status === 'downloaded' ? readAITutorIndexLessons(index.json, language) : [];
    if (entries.length === 0) {
      const error = new Error(`AI Tutor lesson list missing for ${language}`);
      if (isFirstFetch) throw error;
      reportAITutorError(error, 'fetchLessons', {language});
      return;
    }

    const setList = (lessonList: AITutorLessonListEntry[], hashes: Record<string, string> = {}) =>
      dispatch(setAITutorLessonList({contentHashes: hashes, language, lessonList}));
    if (isFirstFetch) setList(entries);

    const load = async ({id}: AITutorLessonListEntry) => {
      const stored = lessons.find(
        ({lessonId, metadata}) => lessonId === id && metadata.language === language,
      );
      const hash = contentHashes[aiTutorLessonPath(language, id)];
      const loaded = await loadLesson(id, language, stored, hash);
      const {downloadURL, lesson} = loaded;
      if (lesson && downloadURL) {
        dispatch(updateMultipleAITutorLessons({lessons: [{downloadURL, lesson}]}));
      }
      if (lesson && id === entries[0]?.id) onFirstLessonStored?.();
      return {...loaded, id};
    };
    // A learner may be waiting for the first lesson, so on a first fetch it has the line to itself.
    const [first, ...others] = entries;
    const firstLoading = first && load(first);
    if (isFirstFetch) await firstLoading;
    const loaded = await Promise.all([firstLoading, ...others.map(load)]);

    const hashes: Record<string, string> = {};
    const kept = entries.filter((_, place) => loaded[place]?.lesson);
    for (const file of loaded) {
      if (file?.hashKey) hashes[aiTutorLessonPath(language, file.id)] = file.hashKey;
    }
    if (kept.length === 0 && !isFirstFetch) {
      reportAITutorError(
        new Error(
          `AI Tutor lesson list: none of the ${entries.length} listed lessons could be loaded`,
        ),
        'fetchLessons',
        {language, storedCount: storedList.length},
      );
    } else if (isFirstFetch || Object.keys(hashes).length > 0 || !isDeepEqual(kept, storedList)) {
      setList(kept, hashes);
    }
    return loaded.find(file => file?.errorMessage)?.errorMessage;
  };
