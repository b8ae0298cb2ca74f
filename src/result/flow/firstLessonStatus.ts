import {useAppDispatch} from '@/store/hooks';
import type {AppThunk} from '@/store/rootReducer';
import {
  getIsFirstLessonCompleted,
  selectInAppReviewModal,
  updateInAppReviewModal,
  updateIsFirstLessonCompleted,
} from '@/store/slices/localSettings';

/** The store shows its rating dialog only a few times to one person. */
const MOST_REVIEWS = 3;

/** The end of a lesson is a good moment to ask for a review in the store: this arms the request. */
const recordFirstLessonStatus = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  const {date, numberOfShownTime} = selectInAppReviewModal(state);
  if (!getIsFirstLessonCompleted(state)) {
    dispatch(updateIsFirstLessonCompleted(true));
    dispatch(updateInAppReviewModal({isNativeModalClosed: false}));
  } else if (
    date &&
    Date.now() > date &&
    numberOfShownTime >= 1 &&
    numberOfShownTime <= MOST_REVIEWS
  ) {
    dispatch(updateInAppReviewModal({isNativeModalClosed: false}));
  }
};

export function useFirstLessonStatusEvent() {
  const dispatch = useAppDispatch();
  return () => dispatch(recordFirstLessonStatus());
}
