import {startTransition, useOptimistic, useState} from 'react';
import {BottomNavAnswerFeedback} from '@/exercise/answers/BottomNavAnswerFeedback';
import type {QuizGameProps} from '@/exercise/contract';
import {BottomNavAnswerFeedbackVariant} from '@/exercise/frame/bottomKinds';
import {WORD_ID} from '@/lib/constants';
import {GAME_TYPES} from '@/lib/gameTypes';
import {useOnMount} from '@/lib/useOnMount';
import {useAppSelector} from '@/store/hooks';
import {userPreferenceSelectors} from '@/store/slices/userPreference';
import {useAnswerCheck} from '../useAnswerCheck';
import {useRecording} from '../useRecording';
import {useRenderSpan} from '../useRenderSpan';
import {useTimers} from '../useTimers';
import {QuizGameLayout} from './QuizGameLayout';
import {judgeChoice} from './quizRules';
import {useQuizGameData} from './useQuizGameData';

const SKIP_MS = 1000;

/** The learner finds the word for a meaning among cards that show their picture when tapped. */
export function QuizGame(props: QuizGameProps) {
  useRenderSpan('QuizGame');
  const {currentGameData, gameIndex, selectedAnswer, onSelectAnswer, onFinish} = props;
  const later = useTimers();
  const isTranscriptOn = useAppSelector(userPreferenceSelectors.selectIsTranscriptOn);
  const recording = useRecording({currentGameData, shouldReplayCorrectAnswers: false});
  const question = useQuizGameData({gameIndex, currentGameData});
  const {data: cards, wordId, answer, transcript} = question;
  const [revealedNames, setRevealedNames] = useState<readonly string[]>([]);
  const [isSkipped, setIsSkipped] = useState(false);
  // The card answers the tap at once; the lesson around it follows.
  const [choice, showChoice] = useOptimistic(selectedAnswer);
  const {isCorrect, shownAnswer} = judgeChoice(question, choice);
  const {isChecked} = useAnswerCheck(
    {...props, selectedAnswer: choice},
    {
      gameId: GAME_TYPES.QUIZ,
      asked: {id: wordId, text: answer, wordId, position: gameIndex},
      isCorrect,
      options: {id: cards.map(({sound}) => sound), name: WORD_ID},
      recording,
    },
  );
  const isFeedbackShown = isChecked || isSkipped;
  const playWord = (id: string) => void recording.playQuietly(id);

  useOnMount(() => {
    if (!wordId) onFinish(true);
  });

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
        if (recording.isSoundAutoPlayOn) playWord(wordId);
        recording.playRightAnswerEffect();
        setIsSkipped(true);
        later(() => onFinish(true), SKIP_MS);
      }}
    >
      {isFeedbackShown ? (
        <BottomNavAnswerFeedback
          variant={BottomNavAnswerFeedbackVariant[isCorrect ? 'SUCCESS' : 'ERROR']}
          answer={shownAnswer}
          answerTranscript={isTranscriptOn ? transcript : undefined}
          onInfoIconPress={props.onFlagIconPress}
          onPressContinueButton={props.onPressContinueButton}
        />
      ) : null}
    </QuizGameLayout>
  );
}
