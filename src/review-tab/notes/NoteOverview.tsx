/*
 * Lists the learnt notes of one type and opens the one that is pressed, either directly or by way
 * of the download screen. The wrappers for culture and grammar supply the notes and the checks,
 * while type selects the fetch, the target scene and the test ids. If nothing is known at first,
 * the titles are fetched on mount; if that leaves the list empty, a sheet offers another try or
 * the way back.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {
  fetchWordpressCultureCategory,
  fetchWordpressGrammarCategory,
} from '@/content/site/fetchNotes';
import {REVIEW} from '@/lib/reviewTypes';
import {useOnMount} from '@/lib/useOnMount';
import type {DownloadParams} from '@/navigation/routeParams';
import {useAppStore} from '@/store/hooks';
import {selectLanguageState} from '@/store/slices/auth';
import type {WordpressNote} from '@/store/slices/grammarAndCulture';
import {uiActions, uiSelectors} from '@/store/slices/ui';
import {LoadingSpinner} from '@/ui/feedback/LoadingSpinner';
import {RequestTimeOut} from '@/ui/sheets/RequestTimeOut';
import {HOCReviewList} from '../frame/HOCReviewList';
import {ListReviewSmall} from '../lists/ListReviewSmall';
import {ReviewRows} from '../lists/ReviewRows';
import {useReviewNavigation} from '../useReviewNavigation';

type NoteOverviewProps = {
  type: typeof REVIEW.CULTURE_NOTE | typeof REVIEW.GRAMMAR;
  notes: readonly WordpressNote[];
  /** Whether the site has said which notes there are. */
  hasTitles: boolean;
  hasUniqueCourseNotes: boolean;
  /**
   * Decides the route on a press: true opens the page at once, false leads to the download screen
   * unless the network is known to be gone.
   */
  isStored: (note: WordpressNote) => boolean;
  onOpen?: (note: WordpressNote) => void;
};

/** The notes of the learnt units. */
export function NoteOverview({
  type,
  notes,
  hasTitles,
  hasUniqueCourseNotes,
  isStored,
  onOpen,
}: NoteOverviewProps) {
  const navigation = useReviewNavigation();
  const {dispatch, getState} = useAppStore();
  const isCulture = type === REVIEW.CULTURE_NOTE;
  // All three must be lacking. Titles that are known, even with 0 notes to list, make this false
  // and keep both the fetch and the sheet away.
  const isEmpty = !hasTitles && notes.length === 0 && !hasUniqueCourseNotes;
  // Starts from isEmpty so that the first render shows the spinner. Starting from false would make
  // the retry sheet visible before the fetch on mount begins.
  const [isFetching, setIsFetching] = useState(isEmpty);

  async function fetchTitles() {
    setIsFetching(true);
    // Read from the store at the time of the call, so a retry uses the languages that are set by
    // then.
    const {nativeLanguage, targetLanguage} = selectLanguageState(getState());
    const fetchCategory = isCulture ? fetchWordpressCultureCategory : fetchWordpressGrammarCategory;
    await dispatch(fetchCategory(nativeLanguage, targetLanguage));
    // If the fetch filled in the titles, isEmpty is false by now and the sheet stays hidden;
    // otherwise this is what brings it up.
    setIsFetching(false);
  }
  useOnMount(() => {
    if (isEmpty) void fetchTitles();
  });

  // The reachability test is against false itself, so an unknown state still goes to the download.
  // For example, a note that isn't stored opens its page when the value is false, and the download
  // screen when it is null or true.
  function open(note: WordpressNote) {
    const {lesson, title: localizedTitle, unit} = note;
    const params: DownloadParams = {lesson, localizedTitle, title: type, unit};
    // Set before navigating, as the notes listed here belong to the regular units.
    dispatch(uiActions.setIsUniqueCourseSelected(false));
    // The download of a unit brings its notes. Without a network there is none, and the page itself
    // offers another try.
    if (isStored(note) || uiSelectors.selectIsInternetReachable(getState()) === false) {
      const scene = isCulture ? 'culture-note-review-scene' : 'grammar-review-scene';
      navigation.navigate(scene, {...params, isUniqueCourse: false});
    } else {
      // Carries the same params as the page, plus a flag for the one type of note that was asked
      // for.
      navigation.navigate('download-screen', {
        ...params,
        isIncomplete: true,
        ...(isCulture ? {isCulture: true} : {isGrammar: true}),
      });
    }
    // Runs on both routes, so a press is reported whether or not the note had to be downloaded.
    onOpen?.(note);
  }

  // The spinner and the sheet exclude each other, since the sheet also requires that no fetch is
  // running.
  return (
    <HOCReviewList type={type}>
      <View style={{flex: 1}}>
        <ReviewRows
          data={notes}
          renderItem={({item: note}) => (
            <ListReviewSmall
              testID={`${isCulture ? 'Culture' : 'Grammar'}ReviewList.unit.${note.unit}`}
              title={note.title}
              onPress={() => open(note)}
            />
          )}
        />
        {isFetching ? <LoadingSpinner isLoading inline backgroundColor="transparent" /> : null}
      </View>
      <RequestTimeOut
        isVisible={isEmpty && !isFetching}
        onRetry={() => void fetchTitles()}
        onGoBack={() => navigation.goBack()}
        onDismiss={() => {}}
      />
    </HOCReviewList>
  );
}
