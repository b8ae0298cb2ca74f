import {useEffect, useImperativeHandle} from 'react';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import type {CurrentGameData, FlashcardGameProps as LessonProps} from '@/exercise/contract';
import {SENTENCE_ID, WORD_ID} from '@/lib/constants';
import {useOnMount} from '@/lib/useOnMount';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {uiActions, uiSelectors} from '@/store/slices/ui';
import {userPreferenceSelectors} from '@/store/slices/userPreference';
import {useRenderSpan} from '../useRenderSpan';
import {useTimers} from '../useTimers';
import {FlashcardGameBody} from './FlashcardGameBody';
import {useFlashcardData} from './useFlashcardData';
import {useFlashcardSounds} from './useFlashcardSounds';

/** Long enough to see the card before it can be left. */
const CONTINUE_AFTER_MS = 500;

export type FlashcardGameProps = Pick<LessonProps, 'gameIndex' | 'onFlagIconPress'> &
  Partial<
    Pick<
      LessonProps,
      | 'ref'
      | 'hasTipMessage'
      | 'onFinish'
      | 'onFinishCurrentGame'
      | 'soundPlaying'
      | 'setSoundPlaying'
    >
  > & {
    currentGameData: Pick<CurrentGameData, 'unit' | 'lesson'>;
    /** In a review the card is silent until it is tapped. */
    isVocabularyReviewed?: boolean;
    isReviewUniqueCourse?: boolean;
    /** Draws the rows of a list in place of the lesson's card. */
    isVocabularyReviewTab?: boolean;
    /** The list's row of the word alone. */
    isFlashCardFlip?: boolean;
    isSavedWord?: boolean;
  };

/** Introduces a word: its picture, its sound, its meaning and a sentence with it. */
export function FlashcardGame({
  gameIndex,
  currentGameData,
  ref,
  hasTipMessage = false,
  onFinish,
  onFinishCurrentGame,
  soundPlaying = null,
  setSoundPlaying,
  onFlagIconPress,
  isVocabularyReviewed = false,
  isReviewUniqueCourse = false,
  isVocabularyReviewTab = false,
  isFlashCardFlip = false,
  isSavedWord = false,
}: FlashcardGameProps) {
  useRenderSpan('FlashcardGame');
  const dispatch = useAppDispatch();
  const later = useTimers();
  const isInUniqueCourse = useAppSelector(uiSelectors.selectIsUniqueCourse);
  const isSoundAutoPlayOn = useAppSelector(userPreferenceSelectors.selectIsSoundAutoPlayOn);
  const isUniqueCourse = isVocabularyReviewed ? isReviewUniqueCourse : isInUniqueCourse;
  const card = useFlashcardData({currentGameData, gameIndex, isUniqueCourse});
  const wordId = card.word.id;
  const sentenceId = card.sentence.id;
  const {playSound, playAllSounds} = useFlashcardSounds({
    wordId,
    sentenceId,
    setSoundPlaying,
    onHeard() {
      if (!isVocabularyReviewed) return;
      const {unit, lesson} = currentGameData;
      dispatch(
        logEvent(AnalyticsEventName.REVIEW, {
          content: 'vocab',
          lesson_id: Number(lesson),
          unit_id: Number(unit),
        }),
      );
    },
  });

  useOnMount(() => {
    if (!card.hasLesson) onFinishCurrentGame?.();
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each word
  useEffect(() => {
    if (wordId && isSoundAutoPlayOn && !hasTipMessage && !isVocabularyReviewed) {
      void playAllSounds();
    }
    return later(() => onFinish?.(true), CONTINUE_AFTER_MS);
  }, [wordId]);

  useImperativeHandle(ref, () => ({
    onContinueHandler: () => onFinishCurrentGame?.(),
    onErrorIconPress() {
      const phrases = [
        {id: [wordId], name: WORD_ID},
        {id: [sentenceId], name: SENTENCE_ID},
      ];
      dispatch(uiActions.updateErrorReportPhrases(phrases.filter(({id: [id]}) => id)));
    },
    onStartHandler: () => void playAllSounds(),
  }));

  return (
    <FlashcardGameBody
      card={card}
      currentGameData={currentGameData}
      isUniqueCourse={isUniqueCourse}
      soundPlaying={soundPlaying}
      playSound={playSound}
      playAllSounds={playAllSounds}
      onFlagIconPress={onFlagIconPress}
      onSkip={() => onFinishCurrentGame?.()}
      isVocabularyReviewTab={isVocabularyReviewTab}
      isFlashCardFlip={isFlashCardFlip}
      isSavedWord={isSavedWord}
    />
  );
}
