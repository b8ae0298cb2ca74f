import {View} from 'react-native';
import {REVIEW} from '@/lib/reviewTypes';
import type {DownloadParams} from '@/navigation/routeParams';
import {useAppStore} from '@/store/hooks';
import type {SiteCategory, WordpressNote, WordpressNotes} from '@/store/slices/grammarAndCulture';
import {offlineContentActions} from '@/store/slices/offlineContent';
import {uiActions, uiSelectors} from '@/store/slices/ui';
import {LoadingSpinner} from '@/ui/feedback/LoadingSpinner';
import {HOCReviewList} from '../frame/HOCReviewList';
import {ListReviewSmall} from '../lists/ListReviewSmall';
import {ReviewRows} from '../lists/ReviewRows';
import {useReviewNavigation} from '../useReviewNavigation';

type NoteOverviewProps = {
  type: typeof REVIEW.CULTURE_NOTE | typeof REVIEW.GRAMMAR;
  notes: readonly WordpressNote[];
  /** What is known of the site's notes; null while it was not asked. */
  site: {category: SiteCategory[] | null; titles: WordpressNotes | null};
  hasUniqueCourseNotes: boolean;
  isStored: (note: WordpressNote) => boolean;
  onOpen?: (note: WordpressNote) => void;
};

/** The notes of the learnt units. */
export function NoteOverview({
  type,
  notes,
  site: {category, titles},
  hasUniqueCourseNotes,
  isStored,
  onOpen,
}: NoteOverviewProps) {
  const navigation = useReviewNavigation();
  const {dispatch, getState} = useAppStore();
  const areTitlesComing = !category || (category.length > 0 && !titles);
  const isLoading = areTitlesComing && notes.length === 0 && !hasUniqueCourseNotes;
  const isCulture = type === REVIEW.CULTURE_NOTE;

  function open(note: WordpressNote) {
    const {lesson, title: localizedTitle, unit} = note;
    const params: DownloadParams = {lesson, localizedTitle, title: type, unit};
    dispatch(uiActions.setIsUniqueCourseSelected(false));
    // The download of a unit brings its notes. Without a network there is none, and to forget the
    // unit for it would take its lessons away; the page itself offers another try.
    if (isStored(note) || uiSelectors.selectIsInternetReachable(getState()) === false) {
      const scene = isCulture ? 'culture-note-review-scene' : 'grammar-review-scene';
      navigation.navigate(scene, {...params, isUniqueCourse: false});
    } else {
      dispatch(offlineContentActions.removeDownloadedUnit(unit));
      navigation.navigate('download-screen', {
        ...params,
        ...(isCulture ? {isCulture: true} : {isGrammar: true}),
      });
    }
    onOpen?.(note);
  }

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
        {isLoading ? <LoadingSpinner isLoading inline backgroundColor="transparent" /> : null}
      </View>
    </HOCReviewList>
  );
}
