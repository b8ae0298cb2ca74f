import {formatUniqueCourseUnitID} from '@/lib/contentIds';
import type {AppThunk} from '@/store/rootReducer';
import {shapeDownloadedChatbots} from '@/store/slices/chatbot';
import {type UnitCategory, updateUnitStatus} from '@/store/slices/offlineMode';
import {fetchChatbotModule} from '../dialogue-trainer/fetchChatbot';
import {fetchUnitContent} from '../download/fetchUnitContent';
import {downloadSpecificUnitContent} from '../unique-course/downloadSpecificUnitContent';

const ignoreProgress = () => {};

/**
 * Downloads a unit of any kind and keeps its status. "completed" only means that the download has
 * ended: what is on the device stands in the lists of downloaded units.
 */
export const downloadUnit =
  (
    category: UnitCategory,
    unit: string,
    nativeLanguage: string,
    targetLanguage: string,
  ): AppThunk<Promise<void>> =>
  async dispatch => {
    dispatch(updateUnitStatus(category, unit, 'downloading'));
    try {
      if (category === 'normal') {
        await dispatch(fetchUnitContent(unit, ignoreProgress));
      } else if (category === 'chatbot') {
        await dispatch(fetchChatbotModule(unit, ignoreProgress));
        dispatch(shapeDownloadedChatbots());
      } else if (category === 'unique' && nativeLanguage && targetLanguage) {
        const unitId = formatUniqueCourseUnitID(unit, nativeLanguage, targetLanguage);
        await dispatch(downloadSpecificUnitContent(unitId, ignoreProgress));
      }
      dispatch(updateUnitStatus(category, unit, 'completed'));
    } catch (error) {
      const message = error instanceof Error ? error.message : 'Unknown error occurred';
      dispatch(updateUnitStatus(category, unit, 'failed', message));
    }
  };
