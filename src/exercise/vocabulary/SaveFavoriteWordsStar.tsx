import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {ImageAssets} from '@/images/imageAssets';
import {GAME_TYPES} from '@/lib/gameTypes';
import {addFavoriteWord, removeFavoriteWord} from '@/review/favorites/favoriteWords';
import {REVIEW_ANALYTICS} from '@/review/reviewAnalytics';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {
  selectIsSaveWordFirstTime,
  updateIsSaveWordFirstTime,
  updateIsShowToast,
  updateLatestRemovedSavedWordId,
} from '@/store/slices/localSettings';
import {type FavoriteWord, selectFavoriteWords} from '@/store/slices/saveToFavorite';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, spacing} from '@/ui/theme/tokens';

type SaveFavoriteWordsStarProps = FavoriteWord & {
  wordId: string;
  unit?: string;
  lesson?: string;
  isDisabled?: boolean;
  /** Where the star stands, for analytics. It also decides whether a toast follows. */
  source?: string;
  /** In the list of saved words, where a removal can be undone. */
  isSavedWord?: boolean;
};

/** Saves the word beside it for later, or lets it go. */
export function SaveFavoriteWordsStar({
  wordId,
  unit,
  lesson,
  isDisabled = false,
  source,
  isSavedWord = false,
  assets,
  soundFiles,
}: SaveFavoriteWordsStarProps) {
  const dispatch = useAppDispatch();
  const {neutralsLight} = useTheme().colors;
  const isSaved = useAppSelector(state => wordId in selectFavoriteWords(state));
  const isFirstSave = useAppSelector(selectIsSaveWordFirstTime);
  const isInList = source === REVIEW_ANALYTICS.REVIEW_TYPE.VOCABULARY;
  const isOnFlashcard = source === GAME_TYPES.FLASHCARD;

  const handleStarPress = () => {
    if (isSaved) {
      dispatch(removeFavoriteWord(wordId));
      dispatch(updateLatestRemovedSavedWordId(wordId, assets, soundFiles));
    } else dispatch(addFavoriteWord(wordId, assets, soundFiles));
    if (isSaved ? isInList && isSavedWord : isOnFlashcard) dispatch(updateIsShowToast(true));
    // It may still say that the word was saved.
    else if (isOnFlashcard) dispatch(updateIsShowToast(false));
    dispatch(
      logEvent(AnalyticsEventName.TOGGLE_SAVED_WORD, {
        is_first_save: isFirstSave,
        lesson_id: Number(lesson),
        source,
        status: !isSaved,
        unit_id: Number(unit),
        word_id: wordId,
      }),
    );
    if (isFirstSave) dispatch(updateIsSaveWordFirstTime(false));
  };

  const description = isSaved ? 'saved favorite star' : 'unsaved favorite star';
  return (
    <PressableBase
      testID="SaveFavoriteWordsStar.Pressable"
      accessibilityRole="button"
      accessibilityLabel={description}
      isChosen={isSaved}
      isFullWidth={false}
      disabled={isDisabled}
      onPress={handleStarPress}
      hitSlop={spacing.sm}
      style={[
        {
          paddingTop: spacing.base,
          paddingLeft: spacing.md,
          paddingRight: isOnFlashcard ? spacing.md : spacing.none,
        },
        !isInList && {position: 'absolute', top: spacing.xs, right: spacing.xs, zIndex: 1},
      ]}
    >
      <ImageBase
        source={isSaved ? ImageAssets.IC_STAR_FILL : ImageAssets.IC_STAR_OUTLINE}
        alt={description}
        resizeMode="contain"
        tintColor={isDisabled ? neutralsLight[100] : undefined}
        style={{width: icon.md, height: icon.md, alignSelf: 'flex-end'}}
      />
    </PressableBase>
  );
}
