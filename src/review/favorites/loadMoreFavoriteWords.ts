import {fetchChinaUnitContent} from '@/content/china/fetchChinaUnitContent';
import {fetchUnitContent} from '@/content/download/fetchUnitContent';
import {getDownloadedUnits} from '@/content/selectors/unitContent';
import {downloadSpecificUnitContent} from '@/content/unique-course/downloadSpecificUnitContent';
import {MAX_FAVORITE_UNITS_TO_SHOW} from '@/lib/reviewTypes';
import type {AppThunk} from '@/store/rootReducer';
import {getIsAppInChina} from '@/store/slices/localSettings';
import type {FavoriteDownloadStatus} from './savedWordLists';

/**
 * Downloads units whose saved words wait for their texts: all of unique courses, and a few of the
 * general one. Each unit gives its words their texts when it has come.
 */
export const loadMoreFavoriteWords =
  ({
    unitsNeedToDownload,
    coursesNeedToDownload,
  }: Pick<FavoriteDownloadStatus, 'unitsNeedToDownload' | 'coursesNeedToDownload'>): AppThunk<
    Promise<void>
  > =>
  async (dispatch, getState) => {
    // A word that its unit no longer has waits for ever; it must not keep the others from their turn.
    const onDevice = new Set(getDownloadedUnits(getState()));
    const units = [
      ...unitsNeedToDownload.filter(unit => !onDevice.has(unit)),
      ...unitsNeedToDownload.filter(unit => onDevice.has(unit)),
    ];
    const quota = Math.max(0, MAX_FAVORITE_UNITS_TO_SHOW - coursesNeedToDownload.length);
    const fetchUnit = getIsAppInChina(getState()) ? fetchChinaUnitContent : fetchUnitContent;
    await Promise.all([
      ...units.slice(0, quota).map(unit => dispatch(fetchUnit(unit))),
      ...coursesNeedToDownload.map(unit => dispatch(downloadSpecificUnitContent(unit))),
    ]);
  };
