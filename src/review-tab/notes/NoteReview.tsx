/*
 * Shows one note under a navigation bar, or a spinner or retry sheet while its html is lacking.
 * The two review screens read the html from the store and pass it in, so a note stored later
 * appears through a new prop, and useEmptyWordpressLesson supplies the retry and its state.
 */
import {useNavigation} from '@react-navigation/native';
import {View} from 'react-native';
import {NotePage} from '@/games/notes/NotePage';
import {useEmptyWordpressLesson} from '@/games/notes/useEmptyWordpressLesson';
import {GAME_TYPES} from '@/lib/gameTypes';
import {LoadingSpinner} from '@/ui/feedback/LoadingSpinner';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {RequestTimeOut} from '@/ui/sheets/RequestTimeOut';
import {ReviewNavigationBar} from '../frame/ReviewNavigationBar';

const LONGEST_TITLE = 26;
/**
 * Appended to grammar pages only, to leave space below the last lines; culture notes are shown as
 * they come.
 */
const ROOM_AT_END = '<style>body{padding-bottom:100px}</style>';

/**
 * A title of 26 characters stays whole. One of 30 is cut to its first 22 and gets the 4 characters
 * of "... ", which makes 26 again.
 */
const shorten = (title: string) =>
  title.length > LONGEST_TITLE ? `${title.slice(0, LONGEST_TITLE - 4)}... ` : title;

type NoteReviewProps = {
  gameType: typeof GAME_TYPES.CULTURE_NOTE | typeof GAME_TYPES.GRAMMAR;
  unit: string;
  title?: string;
  /** Nothing while the note is not on the device: it is fetched then. */
  html?: string;
};

/** A note to read again. */
export function NoteReview({gameType, unit, title = '', html}: NoteReviewProps) {
  const navigation = useNavigation();
  // The hook gets a count, 1 or 0, in place of the html. An empty string counts as no note, in
  // line with the check that draws the page.
  const {isEmpty, isRetrying, retry} = useEmptyWordpressLesson(gameType, html ? 1 : 0, unit);
  return (
    <VUSafeContainerView testID="NoteReview" ignoreBottomPadding>
      <ReviewNavigationBar testID="NoteReview.NavigationBar" title={shorten(title)} hasBottomLine />
      <View style={{flex: 1}}>
        {html ? (
          <NotePage html={gameType === GAME_TYPES.GRAMMAR ? html + ROOM_AT_END : html} />
        ) : isRetrying ? (
          <LoadingSpinner isLoading inline backgroundColor="transparent" />
        ) : null}
      </View>
      <RequestTimeOut
        isVisible={isEmpty && !isRetrying}
        onRetry={() => void retry()}
        onGoBack={() => navigation.goBack()}
        onDismiss={() => {}}
      />
    </VUSafeContainerView>
  );
}
