import type {NativeStackScreenProps} from '@react-navigation/native-stack';
import {View} from 'react-native';
import {useShownSpan} from '@/backend/useShownSpan';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {isCourseProgressionUnitContentComplete} from '@/content/selectors/contentChecks';
import {getDownloadedUnits} from '@/content/selectors/unitContent';
import {useUnitAnalytics} from '@/curriculum/lessonStart';
import {WordSentenceListItem} from '@/exercise/vocabulary/WordSentenceListItem';
import {ImageAssets} from '@/images/imageAssets';
import {parseContentId} from '@/lib/contentIds';
import {GAME_TYPES} from '@/lib/gameTypes';
import {padUnitId} from '@/lib/unitIds';
import type {HomeRoutes, ReviewRoutes} from '@/navigation/routeParams';
import {VANTU_SCREENS} from '@/navigation/vantuScreens';
import {WidgetStatsList} from '@/result/scene/WidgetStatsList';
import {termsToPracticeSessionProperties} from '@/review/terms-to-practice/termsAnalytics';
import {useWeakVocabForUnit} from '@/review/terms-to-practice/weakVocab';
import {useAppDispatch, useAppStore} from '@/store/hooks';
import {selectHasWriting} from '@/store/selectors/languages';
import {uiActions} from '@/store/slices/ui';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {Toast} from '@/ui/feedback/Toast';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {useText} from '@/ui/texts/useLabels';
import {spacing} from '@/ui/theme/tokens';
import {ReviewNavigationBar} from '../frame/ReviewNavigationBar';
import {ReviewRows} from '../lists/ReviewRows';

/** The weak words of one unit, and the exercise that clears them. */
export function TermsToPracticeUnit({
  navigation,
  route,
}: NativeStackScreenProps<ReviewRoutes & HomeRoutes, 'terms-to-practice-unit'>) {
  useShownSpan(VANTU_SCREENS.TermsToPracticeUnit);
  const {unitId = '', title} = route.params ?? {};
  const dispatch = useAppDispatch();
  const {getState} = useAppStore();
  const text = useText();
  const words = useWeakVocabForUnit(unitId);
  const {unit_id} = useUnitAnalytics(unitId);

  function startExercise() {
    // The lesson looks for its unit in the course that was opened last.
    dispatch(uiActions.setIsUniqueCourseSelected(false));
    dispatch(logEvent(AnalyticsEventName.START_REVIEW, termsToPracticeSessionProperties(unit_id)));
    const state = getState();
    const exercise = {gameType: GAME_TYPES.TERMS_TO_PRACTICE, unit: padUnitId(unitId)};
    const isOnDevice =
      getDownloadedUnits(state).includes(exercise.unit) &&
      isCourseProgressionUnitContentComplete(
        state.contentData,
        exercise.unit,
        selectHasWriting(state),
      );
    if (isOnDevice) navigation.navigate('games', {screen: 'games', params: exercise});
    else navigation.navigate('download-screen', exercise);
  }

  return (
    <VUSafeContainerView testID="TermsToPracticeUnit">
      <ReviewNavigationBar title={title} />
      <ReviewRows
        data={words}
        keyExtractor={({wordId}) => wordId}
        ItemSeparatorComponent={null}
        contentContainerStyle={{paddingBottom: spacing.md}}
        ListHeaderComponent={
          <View style={{paddingHorizontal: spacing.md, paddingVertical: spacing.sm}}>
            <WidgetStatsList
              testID="TermsToPracticeUnit.total"
              image={ImageAssets.IC_MISTAKES}
              value={String(words.length)}
              label={text('txt_terms_to_practice')}
            />
          </View>
        }
        renderItem={({item: {wordId, word = '', transcript = '', gloss = ''}}) => {
          const id = parseContentId(wordId);
          return (
            <WordSentenceListItem
              answer={{word: {name: word, transcript, translate: gloss, wordId}, sentence: null}}
              unit={id?.unit}
              lesson={id?.lesson}
              isShowOnlyWords
              isHideTypeIcon
            />
          );
        }}
      />
      <View style={{paddingHorizontal: spacing.md, paddingTop: spacing.sm}}>
        <ButtonLarge
          testID="TermsToPracticeUnit.startExercise"
          disabled={words.length === 0}
          onPress={startExercise}
        >
          {text('btn_start_exercise')}
        </ButtonLarge>
      </View>
      <Toast />
    </VUSafeContainerView>
  );
}
