import type {AppThunk} from '@/store/rootReducer';

/** The app may have ended on a result. What records it is rarely needed at the start. */
export const recordWhatWasLeft = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (getState().offlineMode.unrecordedResults.length === 0) return;
  const {recordLeftResults} = await import('@/result/recording/unrecordedResult');
  await dispatch(recordLeftResults());
};
