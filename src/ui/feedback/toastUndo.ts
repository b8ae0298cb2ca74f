import type {AppThunk} from '@/store/rootReducer';
import type {RemovedWord} from '@/store/slices/localSettings';

type AddWord = (
  wordId: string,
  assets: RemovedWord['assets'],
  soundFiles: RemovedWord['soundFiles'],
) => AppThunk<unknown>;

let addWord: AddWord | undefined;

/** Saved words stand above this folder: what adds one again is handed in at start. */
export function configureToastUndo(addFavoriteWord: AddWord) {
  addWord = addFavoriteWord;
}

export const saveRemovedWordAgain =
  ({wordId, assets, soundFiles}: Partial<RemovedWord>): AppThunk =>
  dispatch => {
    if (wordId && addWord) {
      dispatch(
        addWord(wordId, assets as RemovedWord['assets'], soundFiles as RemovedWord['soundFiles']),
      );
    }
  };
