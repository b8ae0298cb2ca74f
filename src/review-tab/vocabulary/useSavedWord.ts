import {getDownloadStatusForCoursesAndUnits} from '@/review/favorites/savedWordLists';
import {useAppStore} from '@/store/hooks';
import {selectFavoriteWords} from '@/store/slices/saveToFavorite';
import {uiActions} from '@/store/slices/ui';
import {useReviewNavigation} from '../useReviewNavigation';

export function useSavedWord() {
  const navigation = useReviewNavigation();
  const {dispatch, getState} = useAppStore();
  return {
    /** Opens the saved words. If all of them wait for their texts, units of theirs are fetched first. */
    navigateToWord(title: string) {
      const words = getDownloadStatusForCoursesAndUnits(selectFavoriteWords(getState()));
      const isAnyWaiting =
        words.unitsNeedToDownload.length + words.coursesNeedToDownload.length > 0;
      const hasTexts =
        words.unitsAlreadyDownloaded.length + words.coursesAlreadyDownloaded.length > 0;
      dispatch(uiActions.setIsUniqueCourseSelected(false));
      if (hasTexts || !isAnyWaiting) {
        navigation.navigate('vocabulary-review-scene', {
          isSavedWord: true,
          isUniqueCourse: false,
          title,
        });
      } else {
        navigation.navigate('download-screen', {
          favoriteWordsCourses: words.coursesNeedToDownload,
          favoriteWordsUnits: words.unitsNeedToDownload,
          isSavedWord: true,
          title,
        });
      }
    },
  };
}
