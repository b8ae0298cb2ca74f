import {startTransition, useEffect, useImperativeHandle, useOptimistic, useState} from 'react';
import {rejectEmptySelection} from '@/lesson/answers/answerState';
import {BottomNavAnswerFeedback} from '@/lesson/answers/BottomNavAnswerFeedback';
import {useAnswerAudioReplay} from '@/lesson/answers/useAnswerAudioReplay';
import {useReviewExamAnswerData} from '@/lesson/answers/useReviewExamAnswerData';
import {BottomNavAnswerFeedbackVariant} from '@/lesson/chrome/bottomKinds';
import type {QuizGameProps} from '@/lesson/contract';
import {playGameAnswerSound} from '@/lesson/sounds/playFile';
import {useSoundPlayer} from '@/lesson/sounds/useSoundPlayer';
import {WORD_ID} from '@/lib/constants';
import {GAME_TYPES} from '@/lib/gameTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {uiActions} from '@/store/slices/ui';
import {userPreferenceSelectors} from '@/store/slices/userPreference';
import {useRenderSpan} from '../useRenderSpan';
import {useTimers} from '../useTimers';
import {QuizGameLayout} from './QuizGameLayout';
import {judgeChoice} from './quizRules';
import {useQuizGameData} from './useQuizGameData';

const SKIP_MS = 1000;

/** The learner finds the word for a meaning among cards that show their picture when tapped. */
export function QuizGame({
  currentGameData,
  gameIndex,
  ref,
  selectedAnswer,
  onSelectAnswer,
  onClearAnswer,
  onFinish,
  setIsCorrectAnswer,
  onFlagIconPress,
  onPressContinueButton,
}: QuizGameProps) {
  useRenderSpan('QuizGame');
  const dispatch = useAppDispatch();
  const later = useTimers();
  const voiceSpeed = useAppSelector(userPreferenceSelectors.selectVoiceSpeed);
  const isEffectEnabled = useAppSelector(userPreferenceSelectors.selectIsEffectEnabled);
  const isSoundAutoPlayOn = useAppSelector(userPreferenceSelectors.selectIsSoundAutoPlayOn);
  const isTranscriptOn = useAppSelector(userPreferenceSelectors.selectIsTranscriptOn);

  const question = useQuizGameData({gameIndex, currentGameData});
  const {data: cards, wordId, answer, transcript} = question;
  const {correctAnswerWord, correctAnswerSentence} = useReviewExamAnswerData({
    currentGameData,
    gameIndex,
    wordId,
  });
  const [isChecked, setIsChecked] = useState(false);
  const [isFeedbackShown, setIsFeedbackShown] = useState(false);
  const [revealedNames, setRevealedNames] = useState<readonly string[]>([]);
  // The card answers the tap at once; the lesson around it follows.
  const [choice, showChoice] = useOptimistic(selectedAnswer);
  const {isCorrect, shownAnswer} = judgeChoice(question, choice);

  const {playAnswerFeedback, cancelAnswerReplay, play} = useAnswerAudioReplay({
    gameType: currentGameData.gameType,
    isEffectEnabled,
    isSoundAutoPlayOn,
    play: useSoundPlayer().play,
    shouldReplayCorrectAnswers: false,
    voiceSpeed,
  });
  // The player reports what it can't play; the game goes on in silence.
  const playWord = (id: string) => void play(id, true, voiceSpeed).catch(() => {});

  // biome-ignore lint/correctness/useExhaustiveDependencies: a step without a word ends once
  useEffect(() => {
    if (!wordId) onFinish(true);
  }, []);

  function check() {
    const {lesson, unit} = currentGameData;
    const step = {gameId: GAME_TYPES.QUIZ, gameIndex, lesson, unit};
    if (rejectEmptySelection(choice, step, onClearAnswer)) return;
    setRevealedNames(cards.map(({name}) => name));
    setIsChecked(true);
    playAnswerFeedback(isCorrect, wordId);
    if (!isCorrect) onFinish(false);
    setIsFeedbackShown(true);
    setIsCorrectAnswer(isCorrect, {word: correctAnswerWord, sentence: correctAnswerSentence});
  }

  useImperativeHandle(ref, () => ({
    onContinueHandler() {
      if (!isChecked) {
        check();
        return;
      }
      cancelAnswerReplay();
      onFinish(true);
    },
    onErrorIconPress() {
      const id = cards.map(({sound}) => sound);
      dispatch(uiActions.updateErrorReportPhrases([{id, name: WORD_ID}]));
    },
  }));

  return (
    <QuizGameLayout
      question={question}
      choice={choice}
      verdict={isChecked ? isCorrect : null}
      revealedNames={revealedNames}
      isTranscriptOn={isTranscriptOn}
      onPromptPress={() => playWord(wordId)}
      onCardPress={({name, sound}) => {
        if (isFeedbackShown) return;
        startTransition(() => {
          showChoice(name);
          onSelectAnswer(name);
        });
        setRevealedNames(names => [...names, name]);
        playWord(sound);
      }}
      onSkip={() => {
        onSelectAnswer(answer);
        if (isSoundAutoPlayOn) playWord(wordId);
        playGameAnswerSound(true, isEffectEnabled);
        setIsFeedbackShown(true);
        later(() => onFinish(true), SKIP_MS);
      }}
    >
      {isFeedbackShown ? (
        <BottomNavAnswerFeedback
          variant={BottomNavAnswerFeedbackVariant[isCorrect ? 'SUCCESS' : 'ERROR']}
          answer={shownAnswer}
          answerTranscript={isTranscriptOn ? transcript : undefined}
          onInfoIconPress={onFlagIconPress}
          onPressContinueButton={onPressContinueButton}
        />
      ) : null}
    </QuizGameLayout>
  );
}
