import {updateUserProperties} from '@/config/analytics/logEvent';
import {resetCourseData} from '@/store/resetCourseData';
import type {AppThunk} from '@/store/rootReducer';
import {contentDataActions} from '@/store/slices/contentData';
import {removeCourseContent} from '@/store/slices/course';
import {offlineContentActions} from '@/store/slices/offlineContent';
import {resetAllDownloadedUnits} from '@/store/slices/offlineMode';
import {removeCourseFiles} from './removeCourseFiles';

/** Takes all content of the course off the device. What was learned stays, and the sounds of the alphabet. */
export const removeDownloadedCourse = (): AppThunk<Promise<void>> => async dispatch => {
  await removeCourseFiles();
  dispatch(resetCourseData({isSameCourse: true}));
  dispatch(contentDataActions.resetContentData());
  dispatch(offlineContentActions.setDownloadedUnits([]));
  dispatch(offlineContentActions.setDownloadedReviewVocab([]));
  dispatch(offlineContentActions.setIsCharacterSoundsDownloaded(false));
  dispatch(removeCourseContent());
  dispatch(resetAllDownloadedUnits());
  updateUserProperties({enable_offline_learning: false, target_language_downloaded: 'none'});
};
