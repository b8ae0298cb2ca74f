import {startSpan} from '@/backend/performanceSpans';
import {fetchChinaGlobalLabels} from '@/content/china/globalAssets';
import type {OnProgress} from '@/content/download/fetchUnitContent';
import {failDownload} from '@/content/files/reportDownloadError';
import {fetchGlobalLabels} from '@/content/globalLabels';
import {VANTU_SCREENS} from '@/navigation/vantuScreens';
import type {AppThunk} from '@/store/rootReducer';
import {selectNativeLanguageCode} from '@/store/slices/auth';
import {getIsAppInChina} from '@/store/slices/localSettings';

/** Fetches the interface texts of the learner's language; tells whether they have come. */
export const downloadLabels =
  (onProgress: OnProgress): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const endSpan = startSpan(`${VANTU_SCREENS.DownloadScreen}.GlobalLabelDownload`);
    const fetchLabels = getIsAppInChina(getState()) ? fetchChinaGlobalLabels : fetchGlobalLabels;
    const deliver = (type: string, payload: unknown) => void dispatch({type, payload});
    try {
      await fetchLabels(selectNativeLanguageCode(getState()), deliver, onProgress);
      return true;
    } catch (error) {
      dispatch(failDownload(error));
      return false;
    } finally {
      endSpan();
    }
  };
