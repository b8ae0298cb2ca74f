import {startSpan} from '@/backend/performanceSpans';
import type {OnProgress} from '@/content/files/downloadFiles';
import {failDownload} from '@/content/files/reportDownloadError';
import {fetchGlobalLabels} from '@/content/globalLabels';
import {VANTU_SCREENS} from '@/navigation/vantuScreens';
import type {AppThunk} from '@/store/rootReducer';
import {selectNativeLanguageCode} from '@/store/slices/auth';

/** Fetches the interface texts of the learner's language; tells whether they have come. */
export const downloadLabels =
  (onProgress: OnProgress): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const endSpan = startSpan(`${VANTU_SCREENS.DownloadScreen}.GlobalLabelDownload`);
    const nativeLanguage = selectNativeLanguageCode(getState());
    try {
      await dispatch(fetchGlobalLabels(nativeLanguage, {onProgress}));
      return true;
    } catch (error) {
      dispatch(failDownload(error));
      return false;
    } finally {
      endSpan();
    }
  };
