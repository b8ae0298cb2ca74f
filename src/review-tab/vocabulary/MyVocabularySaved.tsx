import {FlashList} from '@shopify/flash-list';
import {useEffect, useState} from 'react';
import {showOfflineAlertIfNeeded} from '@/backend/offlineAlert';
import {logScreenViewEvent} from '@/config/analytics/logEvent';
import {ScreenNames} from '@/config/analytics/vocabulary';
import {GameType} from '@/exercise/frame/bottomKinds';
import {GamesBottomContainer} from '@/exercise/frame/GamesBottomContainer';
import {ImageAssets} from '@/images/imageAssets';
import {parseContentId} from '@/lib/contentIds';
import {loadMoreFavoriteWords} from '@/review/favorites/loadMoreFavoriteWords';
import {
  getAssetsFromFavorites,
  getDownloadStatusForCoursesAndUnits,
} from '@/review/favorites/savedWordLists';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectFavoriteWords} from '@/store/slices/saveToFavorite';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useText} from '@/ui/texts/useLabels';
import {spacing} from '@/ui/theme/tokens';
import {SavedWordsView} from './SavedWordsView';

const ALL_SHOWN_MS = 2500;

/** The saved words of the course. Those whose unit is not on the device can be loaded. */
export function MyVocabularySaved() {
  const dispatch = useAppDispatch();
  const text = useText();
  const favorites = useAppSelector(selectFavoriteWords);
  const [isLoading, setIsLoading] = useState(false);
  const words = getAssetsFromFavorites(favorites);
  const waiting = getDownloadStatusForCoursesAndUnits(favorites);
  const isAllLoaded =
    waiting.unitsNeedToDownload.length + waiting.coursesNeedToDownload.length === 0;
  const savedCount = Object.keys(favorites).length;

  useEffect(() => {
    dispatch(logScreenViewEvent(ScreenNames.SAVED_VOCABS));
  }, [dispatch]);

  async function loadMore() {
    setIsLoading(true);
    await dispatch(loadMoreFavoriteWords(waiting));
    setIsLoading(false);
  }

  return (
    <>
      <FlashList
        data={words}
        keyExtractor={({one}) => one.name ?? ''}
        contentContainerStyle={{paddingBottom: spacing.lg}}
        ListEmptyComponent={
          <ImageBase
            source={ImageAssets.VANTU_HUGS_STAR}
            alt=""
            resizeMode="contain"
            style={{alignSelf: 'center', width: 240, height: 180, marginTop: spacing.xxxl}}
          />
        }
        renderItem={({item}) => {
          const id = parseContentId(item.one.name ?? '');
          return <SavedWordsView word={item} unit={id?.unit ?? ''} lesson={id?.lesson ?? ''} />;
        }}
      />
      {isAllLoaded ? (
        <AllShown count={savedCount} />
      ) : (
        <GamesBottomContainer
          testID="MyVocabularySaved.LoadMore"
          gameType={GameType.SAVED_LOADING}
          label={text('txt_showing_amount', Math.min(1, words.length), words.length, savedCount)}
          buttonText={text(isLoading ? 'btn_loading' : 'btn_load_more')}
          isDisabled={isLoading}
          onPress={() =>
            void showOfflineAlertIfNeeded(loadMore, text('modal_txt_internet_offline'))
          }
        />
      )}
    </>
  );
}

/** Says so for a moment, then leaves the room to the words. */
function AllShown({count}: {count: number}) {
  const text = useText();
  const [isShown, setIsShown] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsShown(false), ALL_SHOWN_MS);
    return () => clearTimeout(timer);
  }, []);
  return isShown ? (
    <GamesBottomContainer
      gameType={GameType.SAVED_ALL_LOADED}
      label={text('txt_showing_all', count, count)}
    />
  ) : null;
}
