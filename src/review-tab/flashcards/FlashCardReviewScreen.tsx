import {type RouteProp, useNavigation, useRoute} from '@react-navigation/native';
import {useState} from 'react';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {flashcardSessionProperties} from '@/curriculum/flashcardSession';
import {useUnitAnalytics} from '@/curriculum/lessonStart';
import {readDownloadParams} from '@/downloads/downloadParams';
import {GameNavigationBar} from '@/exercise/frame/GameNavigationBar';
import {QuitGameModal} from '@/exercise/frame/QuitGameModal';
import {SettingInGameModal} from '@/exercise/settings/SettingInGameModal';
import {RESULT_MODE} from '@/lib/constants';
import {parseContentId} from '@/lib/contentIds';
import {GAME_TYPES} from '@/lib/gameTypes';
import type {ReviewRoutes} from '@/navigation/routeParams';
import {ResultScreen} from '@/result/ResultScreen';
import type {ReviewedCard} from '@/result/resultInput';
import {useAppDispatch} from '@/store/hooks';
import {updateIsShowQuitModal} from '@/store/slices/localSettings';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import type {FlashcardCard} from './flashcardDeck';
import {GamesFlashcardFlip} from './GamesFlashcardFlip';
import {useFlashcardDeck} from './useFlashcardDeck';
import {
  useCompleteFlashcardsChecklist,
  useFlashcardNodeCompletion,
} from './useFlashcardNodeCompletion';

/** Shows the words of some units as cards to turn, one after the other. */
export function FlashCardReviewScreen() {
  const {params} = useRoute<RouteProp<ReviewRoutes, 'flash-card-review-scene'>>();
  const {
    unit,
    learntLessonIDs,
    pathUnitId,
    isShuffleEnabled: isShuffled,
    isUniqueCourse,
  } = readDownloadParams(params);
  const entries = params?.units ?? [{unit, learntLessonIDs}];

  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const {deck, dealAgain} = useFlashcardDeck(entries, {isShuffled, isUniqueCourse});
  const {markFlashcardsComplete} = useCompleteFlashcardsChecklist();
  const {markFlashcardNodeComplete} = useFlashcardNodeCompletion(pathUnitId);
  const {unit_id} = useUnitAnalytics(entries[0]?.unit ?? unit);
  const [index, setIndex] = useState(0);
  const [isCompleted, setIsCompleted] = useState(false);
  const [isSettingsOpen, setIsSettingsOpen] = useState(false);
  const card = deck[index];

  const session = (isInUniqueCourse: boolean) => ({
    ...flashcardSessionProperties(
      entries.map(entry => entry.unit),
      isShuffled,
      unit_id,
    ),
    is_unique_course: isInUniqueCourse,
    total_card_count: index + 1,
  });

  function advance() {
    if (index < deck.length - 1) {
      setIndex(index + 1);
      return;
    }
    markFlashcardsComplete();
    markFlashcardNodeComplete();
    setIsCompleted(true);
    dispatch(logEvent(AnalyticsEventName.COMPLETE_REVIEW, session(false)));
  }

  function endReview() {
    dispatch(updateIsShowQuitModal(false));
    dispatch(logEvent(AnalyticsEventName.QUIT_REVIEW, session(isUniqueCourse)));
  }

  if (isCompleted && card) {
    return (
      <ResultScreen
        gameType={GAME_TYPES.FLASHCARD_FLIP}
        mode={RESULT_MODE.NONE}
        unit={card.unit}
        lesson={parseContentId(card.id)?.lesson}
        mistakes={0}
        correctAnswers={[]}
        incorrectAnswers={[]}
        setOfWords={deck.map(toReviewedCard)}
        onPressContinue={() => navigation.goBack()}
        onRetry={() => {
          dealAgain();
          setIndex(0);
          setIsCompleted(false);
        }}
      />
    );
  }
  return (
    <VUSafeContainerView testID="FlashCardReviewScreen">
      <GameNavigationBar
        completedPercentage={deck.length ? (100 * index) / deck.length : 0}
        onBackButtonPress={() => dispatch(updateIsShowQuitModal(true))}
        setIsSettingModalVisible={setIsSettingsOpen}
      />
      {card ? (
        <GamesFlashcardFlip
          key={index}
          wordAsset={card}
          unit={card.unit}
          isUniqueCourse={isUniqueCourse}
          onPressNext={advance}
        />
      ) : null}
      <QuitGameModal
        isFlashFlip
        testID="GameQuitModal"
        onCancel={() => dispatch(updateIsShowQuitModal(false))}
        onConfirm={endReview}
        onQuit={navigation.goBack}
      />
      <SettingInGameModal
        isVisible={isSettingsOpen}
        setIsSettingModalVisible={setIsSettingsOpen}
        isShowSoundEffect={false}
        isShowAutoPlay={false}
      />
    </VUSafeContainerView>
  );
}

const toReviewedCard = ({
  id,
  original = '',
  transcript,
  translatedAsset,
}: FlashcardCard): ReviewedCard => ({
  word: {name: original, transcript: transcript ?? '', translate: translatedAsset, wordId: id},
});
